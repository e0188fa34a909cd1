import { randomUUID } from 'node:crypto';
import { page } from '../../core/page';
import type { App } from '../../core/types';

const question = (client: string, redirect: string) =>
  page(
    'Your bank',
    `<h1>Your bank</h1>
    <p>The school asks to see your accounts and to set up GIRO from one of them.</p>
    <form method="post" action="/bank/allow">
      <input type="hidden" name="redirect" value="${redirect}"><input type="hidden" name="client" value="${client}">
      <button>Allow</button>
    </form>`,
  );

/** A phone's web view tells the app where it is; in a browser the page has to say so itself. */
const done = page(
  'Your bank',
  `<p>Thank you. The school is being told…</p>
  <script>
    const above = document.referrer ? new URL(document.referrer).origin : location.origin;
    if (parent !== window) parent.postMessage(location.href, above);
  </script>`,
);

const safe = (text = '') => text.replace(/[&"<>]/g, sign => `&#${sign.charCodeAt(0)};`);

/** Where the parent lets the school see the accounts. A code works once. */
export function bankPages(app: App) {
  app.get('/bank/ocbcauthentication/api/oauth2/authorize', c =>
    c.html(question(safe(c.req.query('client_id')), safe(c.req.query('redirect_uri')))),
  );
  app.post('/bank/allow', async c => {
    const { redirect } = await c.req.parseBody();
    const { data, origin } = c.get('caller');
    if (!String(redirect).startsWith(`${origin}/bank/`)) return c.text('Unknown redirect address', 400);
    // Signs that only a careful reader of the address gets right.
    const [code, sessionToken] = [`${randomUUID()}+a/b`, `${randomUUID()} c=d`];
    data.bankAccess.codes[code] = sessionToken;
    return c.redirect(`${redirect}?${new URLSearchParams({ code, sessionToken })}`, 303);
  });
  app.get('/bank/done', c => c.html(done));
}
