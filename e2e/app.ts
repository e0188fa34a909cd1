import { test as base, expect, type Locator, type Page, type Request } from '@playwright/test';
import { startBackend } from '../backend/main';

interface Backend {
  url: string;
  control(path: string, body?: unknown, method?: string): Promise<any>;
  /** What the app asked for since the reset; `match` is an operation name or a piece of the path. */
  requests(match?: string): Promise<any[]>;
  /** Every token issued so far is refused from now on. */
  endTokens(): Promise<void>;
}

interface Tools {
  backend: Backend;
  signIn: (email?: string, password?: string) => Promise<void>;
  /**
   * Resolves once the app has nothing left to do: each answer is in, is drawn, and led to no other request. What should
   * not happen would have happened by then.
   */
  atRest: () => Promise<void>;
}

/** One local backend a worker, so that journeys run side by side; back to the seeded family before each. */
export const test = base.extend<Tools, { server: string }>({
  server: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, use) => {
      const server = await startBackend({
        port: 0,
        staticDir: process.env.STATIC_DIR ?? 'dist/web',
        quiet: true,
        // As late as a real one: instant answers hide what a parent meets.
        delayMs: 100,
      });
      await use(server.url);
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ server }, use) => use(server),
  backend: [
    async ({ server }, use) => {
      const control = async (path: string, body?: unknown, method = body === undefined ? 'GET' : 'POST') => {
        const reply = await fetch(`${server}/_control/${path}`, {
          method,
          headers: { 'content-type': 'application/json' },
          body: body === undefined ? undefined : JSON.stringify(body),
        });
        if (!reply.ok) throw new Error(`${method} ${path}: ${reply.status}`);
        return reply.headers.get('content-type')?.includes('json') ? reply.json() : reply.text();
      };
      await control('reset', {});
      await use({
        url: server,
        control,
        requests: async match => {
          const all = await control('requests');
          return match
            ? all.filter((r: any) => r.operation === match || r.path.split('/').includes(match))
            : all;
        },
        endTokens: async () => {
          const { tokens } = await control('data');
          const gone = Object.fromEntries(Object.keys(tokens).map(token => [token, null]));
          await control('data', { tokens: gone }, 'PATCH');
        },
      });
    },
    { auto: true },
  ],
  atRest: async ({ page }, use) => {
    const open = new Set<Request>();
    let asked = 0;
    page.on('request', request => {
      asked++;
      open.add(request);
    });
    page.on('requestfinished', request => open.delete(request));
    page.on('requestfailed', request => open.delete(request));
    await use(async () => {
      for (let before = -1; before !== asked || open.size;) {
        before = asked;
        await page.evaluate(twoIdleFrames);
      }
    });
  },
  signIn: async ({ page }, use) => {
    await use(async (email = 'parent@example.com', password = 'sandpit') => {
      await page.goto('/');
      await fillSignIn(page, email, password);
    });
  },
});

async function twoIdleFrames() {
  for (let frame = 0; frame < 2; frame++) {
    await new Promise(resolve => requestAnimationFrame(() => requestIdleCallback(resolve)));
  }
}

export async function fillSignIn(page: Page, email: string, password: string) {
  await page.getByRole('button', { name: 'Log In with Email' }).click();
  await page.getByLabel('Login ID').fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Proceed' }).click();
}

/**
 * Resolves once nothing has been asked for a moment: unlike `atRest`, also where the page's clock is a journey's own. The
 * moment is as long as the page needs for its turns: on a busy machine what comes next comes later.
 */
export function watchRequests(page: Page, turns = 4) {
  const open = new Set<unknown>();
  let quiet = 0;
  const note = (change: (request: unknown) => unknown) => (request: unknown) => {
    change(request);
    quiet = 0;
  };
  page.on(
    'request',
    note(request => open.add(request)),
  );
  page.on(
    'requestfinished',
    note(request => open.delete(request)),
  );
  page.on(
    'requestfailed',
    note(request => open.delete(request)),
  );
  return async () => {
    quiet = 0;
    const until = Date.now() + 20_000;
    for (; Date.now() < until && (open.size || quiet < turns); quiet++) {
      await page.waitForTimeout(50);
      await page.evaluate(nextTurn);
    }
  };
}

/** Not by a timer: those may be a journey's own. */
const nextTurn = () =>
  new Promise<void>(resolve => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      resolve();
    };
    port2.postMessage(0);
  });

/** Presses a button that opens the sign-on service's page in its own window. */
export async function windowOf(page: Page, name: string) {
  const [opened] = await Promise.all([
    page.context().waitForEvent('page'),
    page.getByRole('button', { name }).click(),
  ]);
  return opened;
}

export async function signOn(page: Page, button: string, email: string) {
  const opened = await windowOf(page, button);
  await opened.getByLabel('Email').fill(email);
  await opened.getByLabel('Password').fill('sandpit');
  await opened.getByRole('button', { name: 'Continue' }).click();
}

/** Two taps on one place, as fast as a hurried thumb, whatever lies there by the second. */
export async function doubleTap(page: Page, target: Locator) {
  await expect(target).toBeEnabled();
  const { x, y, width, height } = (await target.boundingBox())!;
  const finger = { x: x + width / 2, y: y + height / 2 };
  const start = Date.now() / 1000;
  const client = await page.context().newCDPSession(page);
  // The times are said outright: a busy machine would make two slow taps of it.
  for (const [type, after] of [
    ['touchStart', 0],
    ['touchEnd', 0.05],
    ['touchStart', 0.15],
    ['touchEnd', 0.2],
  ] as const) {
    const touchPoints = type === 'touchStart' ? [finger] : [];
    await client.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: start + after });
  }
  await client.detach();
}

/** A text is the whole name of the button. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

/** Goes from the menu to a screen, one press after the other; a name is the whole name. */
export async function openFromMenu(page: Page, ...names: (string | RegExp)[]) {
  await page.getByRole('tab', { name: 'More options' }).click();
  for (const name of names) await page.getByRole('button', { name, exact: true }).click();
}

/** A link that reaches the running app, as a tapped one does on a phone. */
export const openLink = (page: Page, path: string) =>
  page.evaluate(
    link => void (location.hash = `link=${encodeURIComponent(link)}`),
    `zozivudavav://OVTabNavigator/${path}`,
  );

/** What the app hears when the parent puts it away ("hidden") or takes it out. */
export const turn = (page: Page, ...states: ('hidden' | 'visible')[]) =>
  page.evaluate(all => {
    for (const value of all) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  }, states);

/** The parent puts the app away and takes it out again. */
export const comeBack = (page: Page) => turn(page, 'hidden', 'visible');

/** Leaves the seeded parent's data on the phone, and nobody signed in: the token died, and the password is another now. */
export async function endSessionOfParent({
  page,
  signIn,
  backend,
}: Pick<Tools, 'signIn' | 'backend'> & { page: Page }) {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  // The app that is still open would find out before the restart does.
  await page.goto('about:blank');
  await backend.endTokens();
  await backend.control('data', { people: { 101: { password: 'changed' } } }, 'PATCH');
  await page.goto('/');
  await page.getByRole('button', { name: 'Okay' }).click();
  await expect(page.getByRole('button', { name: 'Log In with Email' })).toBeVisible();
}

export { expect };
