import type { GraphQLError } from 'graphql';
import type { Hono } from 'hono';
import type { Child, Person, Relation } from '../family';

/** The whole world of the backend, one JSON document. `/_control/data` shows and changes it. */
export interface Data {
  school: { ID: number; name: string; code: string };
  people: Record<string, Person>;
  children: Record<string, Child>;
  checkIns: Record<string, any>;
  posts: Record<string, any>;
  /** Issued bearer tokens; taking one out ends it. */
  tokens: Record<string, { person: number; expiresAt?: string; omnigateUID?: string }>;
  schoolConfig: Record<string, string>;
  flags: Record<string, string>;
  /** Configured codes: {category: {label: description}}. */
  categories: Record<string, Record<string, string>>;
  /** What else a domain keeps, under a name of its own. */
  [more: string]: any;
}

export interface RecordedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  operation: string | null;
  variables: unknown;
  body: unknown;
  headers: Record<string, string>;
  status: number | null;
}

/** What becomes of the next `times` calls that `match` an operation's name or a whole part of the path. */
export interface Fault {
  match: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** The backend does what it was asked, and the connection breaks before the app has read the answer. */
  loseReply?: boolean;
  times: number;
}

export interface Backend {
  data: Data;
  requests: RecordedRequest[];
  faults: Fault[];
}

/** What a call knows of its surroundings. `me` is there unless the call is open to everybody. */
export interface Caller {
  data: Data;
  me: Person;
  /** Why nobody is signed in. */
  refused?: GraphQLError;
  /** Where the app reached this backend, for the addresses in its answers. */
  origin: string;
}

export type Resolver = (parent: any, args: any, caller: Caller) => unknown;
export type App = Hono<{ Variables: { caller: Caller } }>;

/** One folder in `domains/`. Give what the domain has; types of the schema may be extended by several. */
export interface Domain {
  typeDefs?: string;
  resolvers?: Record<string, any>;
  /** Root fields that answer without a bearer token. All others refuse. */
  open?: string[];
  routes?(app: App, backend: Backend): void;
  /** Fills its part of a fresh world. Domains are seeded in the order of their names. */
  seed?(data: Data): void;
}

export type { Child, Person, Relation };
