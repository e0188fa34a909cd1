import type { Page } from '@playwright/test';
import { expect, test } from './app';

const flag = 'ms_phase_2b_class_activity_parent_disabled';
const serviceFeed = 'get-home-feed-v2';
const tryAgain = 'There is an error. Please try again.';
const stamp = (page: Page) => page.getByText(/^Last updated /);
const openFeed = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true }).click();
const card = (page: Page, title: string) =>
  page.getByTestId('post').filter({ has: page.getByRole('heading', { name: title, exact: true }) });

async function scroll(page: Page, distance: number) {
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, distance);
}

/** Changes the newest post about Ann that isn't pinned, and gives its title. */
async function changePost(backend: any, changes: object) {
  const { posts } = await backend.control('data');
  const ID = Math.max(
    ...Object.keys(posts)
      .map(Number)
      .filter(id => posts[id].children.includes(1)),
  );
  const title = 'A post to try';
  await backend.control('data', { posts: { [ID]: { title, link: '', tags: [], ...changes } } }, 'PATCH');
  return title;
}

test('the feed shows old pinned posts first, no drafts, and more posts as one scrolls', async ({
  page,
  signIn,
  backend,
}) => {
  await changePost(backend, { title: 'Not for parents yet', status: 'draft' });
  await signIn();
  await openFeed(page);
  await expect(page.getByText('Home Feed', { exact: true })).toBeVisible();
  await expect(page.getByText("Ann's Activities")).toBeVisible();
  await expect(page.getByRole('button', { name: 'Filters, 3' })).toBeVisible();
  await expect(page.getByText('Pull To Refresh Home Feed')).toBeVisible();
  await expect(stamp(page)).toHaveText(/\d\d \w{3} \d{4}, \d\d:\d\d [AP]M$/);

  await expect(page.getByTestId('post').first()).toContainText('Please label water bottles');
  expect(await backend.requests(serviceFeed)).toHaveLength(1);
  const asked = async () => {
    await scroll(page, 1500);
    await expect(page.getByText('Not for parents yet')).toHaveCount(0);
    return (await backend.requests(serviceFeed)).length;
  };
  await expect.poll(asked).toBeGreaterThan(2);
});

test('a long post opens and closes; a short one shows what the teacher makes of it, and nothing in it runs', async ({
  page,
  signIn,
  backend,
}) => {
  const words = 'We went to the garden and looked for snails under every single leaf. ';
  const title = await changePost(backend, {
    description: words.repeat(8),
    interpretation: `<p>A <b>careful</b> observer</p><img src=x onerror="document.title='hacked'"><script>document.title='hacked'</script>`,
  });
  await signIn();
  await openFeed(page);
  const post = card(page, title);
  const text = post.getByText(words.trim());
  const height = async () => (await text.boundingBox())!.height;
  await expect(post.getByRole('button', { name: 'More' })).toBeVisible();
  await expect.poll(height).toBe(80);
  await post.getByRole('button', { name: 'More' }).click();
  await expect.poll(height).toBeGreaterThan(80);
  await expect(post.getByText('A careful observer')).toBeVisible();
  await post.getByRole('button', { name: 'Less' }).click();
  await expect.poll(height).toBe(80);
  await expect(post.getByText('A careful observer')).toHaveCount(0);

  await changePost(backend, { description: 'Short.' });
  await page.getByText('Pull To Refresh Home Feed').click();
  await expect(post.getByText('Short.')).toBeVisible();
  await post.getByRole('button', { name: 'More' }).click();
  await expect(post.getByText('A careful observer')).toBeVisible();
  expect(await page.title()).not.toBe('hacked');
});

test('the filter refuses a range that ends before it begins, and forgets what was not applied; the same once more asks anew', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
  const filters = page.getByRole('button', { name: /^Filters/ });
  const apply = page.getByRole('button', { name: 'Apply' });
  const pick = async (date: string, day: string) => {
    await page.getByRole('group', { name: date }).getByRole('button').click();
    await page.locator('input[type=date]').fill(day);
    await page.getByRole('button', { name: 'Select', exact: true }).click();
  };

  await filters.click();
  await pick('From', '2024-01-10');
  await pick('To', '2024-01-05');
  await expect(page.getByText('Invalid date range selected.')).toBeVisible();
  await expect(apply).toBeDisabled();
  await page.getByRole('button', { name: 'Back' }).click();
  await filters.click();
  await expect(page.getByRole('button', { name: 'Select Date' })).toHaveCount(2);

  await page.getByText('Clear All').click();
  await apply.click();
  await expect(page.getByRole('button', { name: 'Filters', exact: true })).toBeVisible();
  await expect.poll(async () => (await backend.requests(serviceFeed)).length).toBe(2);
  await filters.click();
  await apply.click();
  await expect.poll(async () => (await backend.requests(serviceFeed)).length).toBe(3);
  const [, { body }] = await backend.requests(serviceFeed);
  const ofLearning = ['varnelle', 'child_at_work', 'child_work_sample'];
  expect(body.data_type).toEqual(['post', 'album', ...ofLearning, ...ofLearning]);
});

test('a like counts once the backend took it', async ({ page, signIn, backend }) => {
  const title = await changePost(backend, { likes: [102, 103] });
  await signIn();
  await openFeed(page);
  const post = card(page, title);
  await backend.control('faults', { match: 'like-or-unlike', status: 500 });
  await post.getByText('2 people liked this').click();
  await expect.poll(async () => (await backend.requests('like-or-unlike')).length).toBe(1);
  await expect(post.getByLabel('Loading')).toHaveCount(0);
  await expect(post.getByText('2 people liked this', { exact: true })).toBeVisible();
  await post.getByText('2 people liked this').click();
  await expect(post.getByText('You and 2 people liked this')).toBeVisible();
});

test('a heart does what it says, though the parent has pressed another one since', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  const title = await changePost(backend, { likes: [102, 103] });
  await signIn();
  await openFeed(page);
  const post = card(page, title);
  await expect(post.getByText('2 people liked this')).toBeVisible();
  const { posts } = await backend.control('data');
  const { ID } = Object.values<any>(posts).find(each => each.title === title);
  await backend.control('data', { posts: { [ID]: { likes: [102, 103, 101] } } }, 'PATCH');
  await post.getByText('2 people liked this').dblclick();
  await expect(post.getByText('You and 2 people liked this')).toBeVisible();
  await atRest();
  expect((await backend.control('data')).posts[ID].likes).toEqual([102, 103, 101]);
});

for (const treatment of ['on', 'off']) {
  test(`a like whose reply is lost shows as it is, flag ${treatment}`, async ({ page, signIn, backend }) => {
    const title = await changePost(backend, { likes: [102, 103] });
    await backend.control('data', { flags: { [flag]: treatment } }, 'PATCH');
    await signIn();
    await openFeed(page);
    const match = treatment === 'on' ? 'likeOrUnlikeClassActivity' : 'like-or-unlike';
    await backend.control('faults', { match, loseReply: true });
    const post = card(page, title);
    await post.getByText('2 people liked this').click();
    await expect(post.getByText('You and 2 people liked this')).toBeVisible();
  });
}

/** What the posts say once all is drawn: rows come in more than one go, and what reads HTML loads with the first one. */
async function drawnPosts(page: Page) {
  let texts: string[] = [];
  const isDrawn = async () => {
    const before = texts;
    texts = await page.getByTestId('post').allInnerTexts();
    return texts.join() === before.join();
  };
  await expect.poll(isDrawn, { intervals: [400] }).toBe(true);
  return texts;
}

test('both forms of the backend draw the same feed', async ({ page, signIn, backend, atRest }) => {
  const textsOf = async (operation: string) => {
    await signIn();
    await openFeed(page);
    for (const at of [0, 1, 2]) {
      await page.getByTestId('post').nth(at).getByRole('button', { name: 'More' }).click();
    }
    await atRest();
    expect((await backend.requests(operation)).length).toBeGreaterThan(0);
    return (await drawnPosts(page)).slice(0, 3);
  };
  const texts = await textsOf(serviceFeed);
  await page.evaluate(() => (localStorage.clear(), sessionStorage.clear()));
  await page.goto('about:blank');
  await backend.control('reset', {});
  await backend.control('data', { flags: { [flag]: 'on' } }, 'PATCH');
  expect(await textsOf('getHomefeedV2')).toEqual(texts);
  expect(await backend.requests(serviceFeed)).toEqual([]);
});

test("only the chosen child's posts ever show", async ({ page, signIn, backend, atRest }) => {
  await changePost(backend, { title: 'Only about Ann', children: [1] });
  await signIn();
  await backend.control('faults', { match: serviceFeed, delayMs: 1500 });
  await openFeed(page);
  await expect.poll(async () => (await backend.requests(serviceFeed)).length).toBe(1);
  await page.getByRole('button', { name: 'Switch child, now Ann Tan' }).click();
  await page.getByRole('button', { name: /^Ben Tan/ }).click();
  await expect(page.getByText("Ben's Activities")).toBeVisible();
  await expect(page.getByTestId('post').first()).toBeVisible();
  await atRest();
  await expect(page.getByTestId('post').first()).toBeVisible();
  await expect(page.getByText('Only about Ann')).toHaveCount(0);
});

test('an outage leaves the feed and its time as they were, and a page that failed is asked for again', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
  const before = await stamp(page).innerText();
  const posts = await drawnPosts(page);
  await backend.control('faults', { match: serviceFeed, status: 500, times: 2 });
  await page.getByText('Pull To Refresh Home Feed').click();
  await expect(page.getByText(/status code 500/i)).toBeVisible();
  expect((await drawnPosts(page))[0]).toBe(posts[0]);
  await expect(stamp(page)).toHaveText(before);

  const pages = async () => {
    for (const distance of [9000, -600, 900]) await scroll(page, distance);
    return (await backend.requests(serviceFeed)).map(({ query }: any) => query.page).slice(0, 4);
  };
  await expect.poll(pages).toEqual(['1', '1', '2', '2']);
});

test('a feed that could not be had is not called empty, and is asked for again on the spot or when the parent comes back', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await backend.control('faults', { match: serviceFeed, status: 500, times: 2 });
  await openFeed(page);
  await page.getByRole('button', { name: tryAgain }).click();
  await expect.poll(async () => (await backend.requests(serviceFeed)).length).toBe(2);
  await expect(page.getByRole('button', { name: tryAgain })).toBeVisible();
  await expect(page.getByText('No data available')).toBeHidden();
  await page.getByRole('tab').first().click();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
});

test('after a restart the feed is there without a request, unless it was filtered', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
  await atRest();
  await page.reload();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
  expect(await backend.requests(serviceFeed)).toHaveLength(1);

  await page.getByRole('button', { name: /^Filters/ }).click();
  await page.getByRole('checkbox', { name: 'Post' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText(/^POST \|/)).toHaveCount(0);
  await expect(page.getByTestId('post').first()).toBeVisible();
  await atRest();
  await backend.control('faults', { match: serviceFeed, status: 500 });
  await page.reload();
  await openFeed(page);
  await expect(page.getByRole('button', { name: tryAgain })).toBeVisible();
});

test('an empty feed is asked for once, however long one scrolls', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  const { posts } = await backend.control('data');
  const none = Object.fromEntries(Object.keys(posts).map(id => [id, null]));
  await backend.control('data', { posts: none, delayMs: 150 }, 'PATCH');
  await signIn();
  await openFeed(page);
  await expect(page.getByText('No data available')).toBeVisible();
  for (let turn = 0; turn < 10; turn++) {
    await scroll(page, turn % 2 ? -900 : 900);
    await atRest();
  }
  expect(await backend.requests(serviceFeed)).toHaveLength(1);
});

for (const treatment of ['on', 'off']) {
  test(`a post that lacks its texts leaves the others standing, also after a restart, flag ${treatment}`, async ({
    page,
    signIn,
    backend,
    atRest,
  }) => {
    await backend.control('data', { flags: { [flag]: treatment } }, 'PATCH');
    const texts = [
      'description',
      'interpretation',
      'type',
      'type_string',
      'urlPresigned',
      'url_presigned_url',
    ];
    await page.route(/common|class-activity/, async route => {
      const reply = await route.fetch();
      const isOfFeed = /class-activity|getHomefeedV2/.test(
        route.request().url() + route.request().postData(),
      );
      if (!isOfFeed) return route.fulfill({ response: reply });
      const emptied = JSON.stringify(await reply.json(), (name, value) =>
        texts.includes(name) ? null : value,
      );
      return route.fulfill({ response: reply, body: emptied });
    });
    await signIn();
    const look = async () => {
      await openFeed(page);
      await expect(card(page, 'Please label water bottles')).toBeVisible();
      await expect(page.getByTestId('post').nth(2)).toBeVisible();
    };
    await look();
    await atRest();
    await page.reload();
    await look();
    // So short a feed is asking for its next page by now.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  });
}

test('after a restart pictures whose addresses have run out are asked for anew, behind the stored feed', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
  await atRest();
  await page.clock.setSystemTime(Date.now() + 3 * 3_600_000);
  await backend.control('faults', { match: serviceFeed, delayMs: 60_000 });
  await page.reload();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
  await expect.poll(async () => (await backend.requests(serviceFeed)).length).toBe(2);
});

test('pull to refresh brings back a picture that could not be had', async ({ page, signIn }) => {
  let isDown = true;
  await page.route('**/bucket/class/activity/**', route => (isDown ? route.abort() : route.continue()));
  await page.route('**/display/resize/**', route => (isDown ? route.abort() : route.continue()));
  await signIn();
  await openFeed(page);
  const broken = page.locator('[data-testid=post] img[src*="broken"]');
  await expect(broken.first()).toBeVisible();
  isDown = false;
  await page.getByText('Pull To Refresh Home Feed').click();
  await expect(page.getByTestId('post').first()).toBeVisible();
  await expect(broken).toHaveCount(0);
});

test('stored posts that cannot be drawn are dropped and asked for anew, and nothing else suffers', async ({
  page,
  signIn,
}) => {
  await signIn();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
  const spoil = () => {
    const key = 'device:root:classActivity';
    const entry = JSON.parse(sessionStorage.getItem(key) ?? '');
    if (!entry.slice.homeFeedsV2.data) return false;
    entry.slice.homeFeedsV2.data = [null, 'a post'];
    sessionStorage.setItem(key, JSON.stringify(entry));
    return true;
  };
  await expect.poll(() => page.evaluate(spoil)).toBe(true);
  await page.reload();
  await openFeed(page);
  await expect(page.getByTestId('post').first()).toBeVisible();
  await page.getByRole('tab', { name: 'Check in and out' }).click();
  await expect(page.getByRole('button', { name: /Check-In/ })).toBeEnabled();
});

test("a post's link opens over the feed, and typed text only when it is a web address", async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  const title = await changePost(backend, { link: '/media/class/menu.pdf' });
  await signIn();
  await openFeed(page);
  await card(page, title).getByRole('button', { name: 'More' }).click();
  await card(page, title).getByRole('link').click();
  await expect(page.getByLabel('Address')).toHaveValue(/menu\.pdf$/);
  await expect(page.getByRole('img', { name: /^Page 1 of/ })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(card(page, title)).toBeVisible();

  const route = 'zozivudavav://OVTabNavigator/OVHomeNavigator/OVHomeRoutes/CustomWebView';
  await page.evaluate(address => (window.location.hash = `link=${address}`), route);
  await page.getByLabel('Address').fill("javascript:top.document.title='hacked'");
  await expect(page.locator('iframe')).toHaveCount(1);
  await atRest();
  expect(await page.title()).not.toBe('hacked');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText("Ann's Activities")).toBeVisible();
});
