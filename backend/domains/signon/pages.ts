/**
 * Renders the provider's three pages: the sign-in form, the page that posts the answer to its
 * opener, and the settings. They share the `page` frame, which inserts title and body as they are,
 * so each page has to escape its own values before passing them on. Text for markup goes through
 * `escape`, values for a script through `literal`.
 */
const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
/**
 * Quotes are covered because the form puts the email into a double-quoted attribute; a
 * single-quoted one would need `'` in the map as well.
 */
const escape = (text: string) => text.replace(/[&<>"]/g, character => entities[character]);

const page = (title: string, body: string) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { font: 16px system-ui; margin: 0; background: #f2f0fa; color: #2d2a3e }
  main { max-width: 340px; margin: 8vh auto; padding: 28px; background: #fff; border-radius: 16px }
  h1 { font-size: 22px; margin: 0 0 20px; color: #5b3fa8 }
  label { display: block; margin: 14px 0 }
  input, button { box-sizing: border-box; width: 100%; height: 46px; font: inherit; border-radius: 8px }
  input { margin-top: 4px; padding: 0 12px; border: 1px solid #a39fb5 }
  button { border: 0; background: #5b3fa8; color: #fff; font-weight: 600 }
  [role=alert] { color: #b3261e }
  dt { color: #6b6780; margin-top: 12px } dd { margin: 0 }
</style>
<main><h1>${title}</h1>${body}</main></html>`;

/**
 * The form has no `action`, so it posts to the current URL and carries the query of the authorize
 * request along. After a failed try the email is filled in again, the password is not.
 */
export const signInPage = (email = '', problem = '') =>
  page(
    'Sign in to Omnigate',
    `<form method="post">
      ${problem && `<p role="alert">${escape(problem)}</p>`}
      <label>Email <input name="email" type="email" autocomplete="username" required value="${escape(email)}"></label>
      <label>Password <input name="password" type="password" autocomplete="current-password" required></label>
      <button>Continue</button>
    </form>`,
  );

/** Hands the answer to the page that opened this window, and to no other site. */
export const messagePage = (answer: object, origin: string) => {
  const literal = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');
  return page(
    'Signed in',
    `<p>You can close this window.</p><script>
      opener?.postMessage(${literal({ type: 'authorization_response', response: answer })}, ${literal(origin)});
      close();
    </script>`,
  );
};

/**
 * Without an account the page says that nobody is signed in, so callers may pass a failed lookup
 * straight through.
 */
export const settingsPage = (account?: { email: string; countryCode: string; phoneNumber: string }) =>
  page(
    'Omnigate Settings',
    account
      ? `<dl><dt>Email</dt><dd>${escape(account.email)}</dd>
         <dt>Mobile Phone No.</dt><dd>${escape(`${account.countryCode} ${account.phoneNumber}`)}</dd></dl>`
      : '<p>You are not signed in to Omnigate.</p>',
  );
