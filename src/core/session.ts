/**
 * What happened to the session, counted at the moment of the call and not when storage has followed. `tokens`
 * advances with every change of the bearer token, `signIns` when a parent signs in, `signOuts` when they leave.
 */
export const session = { tokens: 0, signIns: 0, signOuts: 0 };

/** Raised in place of an answer that was asked for a parent who has signed out since. */
export class SessionEnded extends Error {
  name = 'SessionEnded';
  graphQLErrors = [];
  constructor() {
    super('The session has ended');
  }
}

/** Begins to watch the session: the result throws once the parent has signed out. */
export function watchSession(): () => void {
  const { signOuts } = session;
  return () => {
    if (signOuts !== session.signOuts) throw new SessionEnded();
  };
}
