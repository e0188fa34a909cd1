import { startBackend } from '../lib.mjs';
import { fillSignIn, proceed } from './signIn.mjs';

/** So many are made for all children that about 500 are the first child's. */
const POSTS = '840';

/**
 * The longest task of the page's main thread from here on, in ms of processor time: what else the machine does at the
 * moment counts for nothing.
 */
async function watchTasks(session) {
  const main = new Set();
  const tasks = [];
  session.on('Tracing.dataCollected', ({ value }) => {
    for (const { name, args, pid, tid, tdur } of value) {
      if (name === 'thread_name' && args.name === 'CrRendererMain') main.add(`${pid} ${tid}`);
      if (tdur > 50_000) tasks.push({ thread: `${pid} ${tid}`, time: tdur / 1000 });
    }
  });
  await session.send('Tracing.start', { traceConfig: { includedCategories: ['toplevel'] } });
  return async () => {
    const complete = new Promise(resolve => session.once('Tracing.tracingComplete', resolve));
    await session.send('Tracing.end');
    await complete;
    return Math.max(0, ...tasks.filter(({ thread }) => main.has(thread)).map(({ time }) => time));
  };
}

/** Scrolls through a long feed to its end: how many posts stood in the page at once, and the longest task meanwhile. */
export async function scrollLongFeed(browser, STATIC_DIR, slowdown = 4) {
  const backend = await startBackend({ PORT: '0', STATIC_DIR, POSTS });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  try {
    const page = await context.newPage();
    await fillSignIn(page, backend.url);
    await proceed(page);
    await page.getByRole('tab', { name: 'Home', exact: true }).click();
    await page.getByTestId('post').nth(2).waitFor();

    const session = await context.newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    const longestTask = await watchTasks(session);

    const seen = new Set();
    const posts = page.getByTestId('post');
    let most = 0;
    await page.mouse.move(200, 500);
    for (let atRest = 0, last = ''; atRest < 20;) {
      await page.mouse.wheel(0, 600);
      await page.waitForTimeout(100);
      const texts = await posts.allTextContents();
      texts.forEach(text => seen.add(text));
      most = Math.max(most, texts.length);
      const now = `${texts.at(-1)} ${await posts.last().evaluate(post => post.getBoundingClientRect().top)}`;
      atRest = now === last ? atRest + 1 : 0;
      last = now;
    }
    return { seen: seen.size, most, longest: await longestTask() };
  } finally {
    await context.close();
    backend.stop();
  }
}
