const REDACTED = '[REDACTED]';

/** What a parent or a child has written, is called, or can be reached at. */
const TEXT = '[TEXT]';

/** Members that hold what was sent to a backend, or came from one. */
const SENT = /^(extraData|variables|params|data)$/;

/** What says what was asked, and holds nothing of anybody. */
const isHarmless = (name: string, text: string) =>
  text === '' || name === 'env' || name === 'level' || /^\s*(query|mutation)\b[^{]*\{/.test(text);

const SECRET = /(password|token|otp|pin)$|^(otpReceived|authCode)$/i;

/**
 * A copy of a record that may be logged. Of a request only its numbers and flags stay: no caller has to know which of
 * its texts are private. Secrets, and members called as in `hidden`, are masked wherever they stand, and the sign-in
 * header is gone; also inside members that hold JSON text, as the body of a failed request does. It shares nothing with
 * the original.
 */
export function masked(value: unknown, hidden: readonly string[] = [], isSent = false): any {
  const ancestors: unknown[] = [];
  try {
    const text = JSON.stringify(value, function (this: unknown, name: string, member: unknown) {
      if (name.toLowerCase() === 'authorization' || member === undefined) return undefined;
      if (SECRET.test(name) || hidden.includes(name)) return REDACTED;
      if (!isSent && SENT.test(name)) return masked(member, hidden, true);
      if (typeof member === 'bigint') return String(member);
      if (typeof member === 'string') return maskedText(name, member, hidden, isSent);
      if (typeof member !== 'object' || member === null) return member;
      while (ancestors.length > 0 && ancestors[ancestors.length - 1] !== this) ancestors.pop();
      if (ancestors.includes(member)) return '[Circular]';
      ancestors.push(member);
      return member;
    });
    return text === undefined ? undefined : JSON.parse(text);
  } catch {
    return undefined;
  }
}

function maskedText(name: string, text: string, hidden: readonly string[], isSent: boolean): string {
  const plain = isSent && !isHarmless(name, text) ? TEXT : text;
  if (!/^\s*[[{]/.test(text)) return plain;
  try {
    return JSON.stringify(masked(JSON.parse(text), hidden, isSent));
  } catch {
    return plain;
  }
}
