/**
 * What happened to the session, counted at the moment of the call and not when storage has followed. `tokens`
 * advances with every change of the bearer token, `signIns` when a parent signs in, `signOuts` when they leave.
 */
export const session = { tokens: 0, signIns: 0, signOuts: 0 };

/** Begins to follow the session: the result says whether the parent has left since, or somebody else has come in. */
export function followSession(): () => boolean {
  const { signIns, signOuts } = session;
  return () => signIns !== session.signIns || signOuts !== session.signOuts;
}

/** Raised in place of an answer that was asked for a parent who is no longer the one in. */
export class SessionEnded extends Error {
  name = 'SessionEnded';
  graphQLErrors = [];
  constructor() {
    super('The session has ended');
  }
}

/** As `followSession`, but the result throws once the session is over. */
export function watchSession(): () => void {
  const isOver = followSession();
  return () => {
    if (isOver()) throw new SessionEnded();
  };
}
