import type { GraphQLError } from 'graphql';
import type { Hono } from 'hono';
import type { Child, Person, Relation } from '../family';
import type { Nulls } from './nulls';
import type { Line } from './socket';

/** The whole world of the backend, one JSON document. `/_control/data` shows and changes it. */
export interface Data {
  /** How late every answer comes. */
  delayMs: number;
  /**
   * Whether answers carry the time, by which the app corrects its own. Not unless said: in a journey hours and days pass
   * by the browser's clock alone.
   */
  tellsTime?: boolean;
  /** How long the addresses of stored files hold; an hour or two, unless said. */
  presignedSeconds?: number;
  /** What answers lack. Nothing, unless said. */
  nulls?: Nulls;
  school: { ID: number; name: string; code: string };
  people: Record<string, Person>;
  children: Record<string, Child>;
  /** Issued bearer tokens; taking one out ends it. */
  tokens: Record<string, { person: number; expiresAt?: string; omnigateUID?: string }>;
  schoolConfig: Record<string, string>;
  flags: Record<string, string>;
  /** Configured codes: {category: {label: description}}. */
  categories: Record<string, Record<string, string>>;
  /** What a domain keeps, under a name of its own; it declares the type itself (see `Domain`). */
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
  /** A new world, as at the start. */
  fresh(): Data;
  requests: RecordedRequest[];
  faults: Fault[];
  /** The apps that are open, each at its end of a socket. */
  lines: Set<Line>;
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

/**
 * One folder in `domains/`: `index.ts` exports it as the default, and it is part of the backend. No list to add it to.
 *
 * - `typeDefs`: `type Query { … }`, `type Child { … }` and the like add fields to a type that others have begun.
 *   `!` says what is never null; everything else is null when the world is told so (`nulls`). In `core/graphql.ts`
 *   stand the scalars, `UploadInfo` and `Pagination`.
 * - Who asks is the `Caller`: `ownChildren(caller, ids)` of `domains/children` keeps to the caller's own children.
 * - Stored files: save the key, answer `presignedURL(origin, key)`, which makes up a picture, PDF or video that fits the
 *   key's ending. For an upload answer `uploadInfo(origin, 'folder', filename)`; the file then stands under its `Key`.
 * - What it keeps goes into `data` under a name of its own, records by id, so that a test can change one:
 *   `declare module '../../core/types' { interface Data { events: Record<string, Event> } }`
 * - Flags, school settings and codes are entries in `data.flags`, `data.schoolConfig` and `data.categories`.
 */
export interface Domain {
  typeDefs?: string;
  resolvers?: Record<string, any>;
  /** Root fields that answer without a bearer token. All others refuse. */
  open?: string[];
  routes?(app: App, backend: Backend): void;
  /** What it does with what an open app says on the socket, by topic; `line.send` answers. */
  hears?: Record<string, (body: any, line: Line, backend: Backend) => void>;
  /** Runs after the control door has changed the world: open apps hear of it as if it had happened. */
  changed?(backend: Backend): void;
  /** Fills its part of a fresh world, in which the family stands already. */
  seed?(data: Data): void;
}

export type { Child, Person, Relation };
