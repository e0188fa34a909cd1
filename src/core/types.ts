/** One change of the store. Most types carry their content in `value`, the overlays theirs in `payload`. */
export interface Action {
  type: string;
  key?: string;
  value?: any;
  payload?: any;
  meta?: { debounce?: { time: number } };
  [member: string]: any;
}

export type GetState = () => any;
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
  data?: D | null;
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

/** One child of the signed-in user, with the user's role for that child. */
export interface ChildRelation {
  role?: { name?: string };
  child: {
    ID: number;
    firstname?: string | null;
    lastname?: string | null;
    enrolmentDate?: string;
    enrolmentStatus?: { status?: string; label?: string };
    currentLevel?: { fkLevel?: number; fkCentre?: number; [member: string]: any } | null;
    upcomingLevel?: { fkLevel?: number; [member: string]: any } | null;
    currentClass?: { fkClass?: number | string; [member: string]: any } | null;
    [member: string]: any;
  };
  [member: string]: any;
}
