import type { Action } from './action';

/** What the store holds. The store itself fills this in, since the core knows nothing above it. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface AppState {}

export type GetState = () => AppState;
export type Thunk<R = any> = (dispatch: Dispatch, getState: GetState) => R;
export interface Dispatch {
  <R>(thunk: Thunk<R>): R;
  <A extends Action>(action: A): A;
}

export interface GraphQLError {
  message: string;
  extensions?: { code?: string; errorCode?: string; level?: string };
}

export interface GraphQLResult<D = any> {
  data?: D;
  errors?: GraphQLError[];
}

/** What a failed GraphQL call raises. */
export interface GraphQLFailure extends Error {
  graphQLErrors: GraphQLError[];
  /** The backend may have done what it was asked. */
  isUnclear: boolean;
  networkError?: { statusCode?: number; result?: { errors?: GraphQLError[] } };
  /** Names of the request's variables that must never be logged, by whoever reports the failure. */
  secrets?: string[];
}

/** What a reply tells of a record: any of it may be missing. Null never gets this far, see `http.ts`. */
export type Known<Fields> = Partial<Fields>;

export interface Listed<Entry> {
  totalCount?: number;
  data?: Entry[];
}

/** An entry of the school's own lists of choices. */
export interface ConfigCode {
  ID: number;
  label: string;
  description: string;
}

interface Labelled {
  ID?: number;
  label?: string;
}

/** One child of the signed-in user, with the user's role for that child. */
export interface ChildRelation {
  fkRelation?: number;
  type?: string;
  role?: { name?: string };
  child: { ID: number } & Known<{
    firstname: string;
    lastname: string;
    race: string;
    nationality: string;
    dateOfBirth: string;
    imageKey: string;
    imageKeyPresignedURL: string;
    birthCertificate: string;
    childClasses: Listed<
      Known<{
        from: string;
        to: string;
        program: Known<{ from: string; to: string; label: string }>;
        class: Known<{ fkCentre: number; fkLevel: number; label: string }>;
      }>
    >;
    currentLevel: Known<{
      fkLevel: number;
      fkCentre: number;
      centre: Labelled & Known<{ code: string; payNowEmail: string; pimCentre: { ID: number } }>;
    }>;
    upcomingLevel: Known<{ fkLevel: number; fkCentre: number; centre: Labelled }>;
    enrolmentDate: string;
    enrolmentStatus: Known<{ status: string; label: string }>;
    currentClass: Known<{
      ID: number;
      fkClass: number | string;
      class: Labelled & { centre?: Labelled };
    }>;
    upcomingClass: Known<{ ID: number; class: Labelled }>;
  }>;
}

export interface HandledResponse<D = any> {
  success: boolean;
  data: D | null;
  error: any;
}
