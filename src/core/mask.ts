const REDACTED = '[REDACTED]';

const SECRET = /(password|token|otp|pin)$|^(otpReceived|authCode)$/i;

/**
 * A copy of a record that may be logged: secrets, and members called as in `hidden`, are masked and the sign-in header
 * is gone, at any depth, also inside members that hold JSON text, as the body of a failed request does. It shares
 * nothing with the original.
 */
export function masked(value: unknown, hidden: readonly string[] = []): any {
  const ancestors: unknown[] = [];
  try {
    const text = JSON.stringify(value, function (this: unknown, name: string, member: unknown) {
      if (name.toLowerCase() === 'authorization' || member === undefined) return undefined;
      if (SECRET.test(name) || hidden.includes(name)) return REDACTED;
      if (typeof member === 'bigint') return String(member);
      if (typeof member === 'string') return maskedText(member, hidden);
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

function maskedText(text: string, hidden: readonly string[]): string {
  if (!/^\s*[[{]/.test(text)) return text;
  try {
    return JSON.stringify(masked(JSON.parse(text), hidden));
  } catch {
    return text;
  }
}
