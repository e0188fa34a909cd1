export interface SignOnSettings {
  domain: string;
  clientId: string;
  /** Where the local backend answers; its sign-on page stands in for the service in a browser. */
  backend: string;
}

/** `error` is the service's own code; that of a parent who closed the page is "a0.session.user_cancelled". */
export class SignOnFailure extends Error {
  constructor(
    public error: string | undefined,
    message = '',
  ) {
    super(message);
  }
}

export const CANCELLED = 'a0.session.user_cancelled';
