/*
 * Browser tests of photos, albums and documents: how they are listed, viewed and saved, and what
 * the parent is told when an address has run out or a request fails. Tests arrange the backend
 * through its data and faults, act in the page, then compare screens, names of downloaded files or
 * the backend's record of requests with what should have happened. Those in the loop run twice, as
 * flags choose between a service and a GraphQL form of the same requests.
 */
import type { Download, Page } from '@playwright/test';
import { comeBack, expect, openFromMenu, openLink, press, test } from './app';

/** The dialog before may still be fading. */
const confirm = (page: Page, dialog: string) =>
  page.getByRole('dialog', { name: dialog }).getByRole('button', { name: 'Confirm' }).click();
const OPTIONS = 'Select Download Options:';
const SELECTED = 'Download selected photos';

/** On the screen that lies above the others. */
const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

async function openEvent(page: Page, name: RegExp) {
  await openFromMenu(page, 'Photos');
  await page.getByRole('tab', { name: 'Event' }).click();
  await press(page, name);
}

/** Names of the files that arrive from now on. */
function filesOf(page: Page) {
  // Callers get this array while it is still empty and the listener goes on filling it, so it has
  // to be polled, not read once.
  const files: string[] = [];
  page.on('download', (download: Download) => files.push(download.suggestedFilename()));
  return files;
}

/**
 * The flags say disabled: 'on' switches the service form off, which leaves GraphQL to answer.
 */
const forms = [
  ['service', 'off'],
  ['GraphQL', 'on'],
];
const flags = (treatment: string) => ({
  flags: {
    ms_phase_2b_class_activity_parent_disabled: treatment,
    ms_phase_2d_event_resource_parent_disabled: treatment,
  },
});

for (const [form, treatment] of forms) {
  test(`an event's photos: looked at, one saved, then all of them, ${form} form`, async ({
    page,
    signIn,
    backend,
  }) => {
    await backend.control('data', flags(treatment), 'PATCH');
    await signIn();
    await openFromMenu(page, 'Photos');
    for (const name of ['Photo Albums', 'Recent Photos']) await expect(page.getByText(name)).toBeVisible();
    await page.getByRole('tab', { name: 'Event' }).click();
    // Read before the tile is pressed, because the day it names must be the one that the opened
    // album shows.
    const tile = await page.getByRole('button', { name: /Sports day/ }).innerText();
    const [day] = /\d\d \w{3} \d{4}/.exec(tile) ?? [];
    // A tile may name no count, and then 'unknown' passes. If it names one, it must be 12: the
    // anchor at the start keeps 112 from matching.
    expect(/\d+ Photos/.exec(tile)?.[0] ?? 'unknown').toMatch(/^12 Photos|unknown$/);
    await press(page, /Sports day/);
    await expect(shown(page, '12 Photos')).toBeVisible();
    await expect(shown(page, day!)).toBeVisible();
    const files = filesOf(page);
    await press(page, 'Photo 3');
    await expect(page.getByText('3 / 12')).toBeVisible();
    await press(page, 'Download');
    await expect(page.getByText('Selected photo has been downloaded')).toBeVisible();
    await expect.poll(() => files).toEqual(['3.jpg']);
    await press(page, 'Close');

    await press(page, 'Click to Download Albums');
    await expect(page.getByText(OPTIONS)).toBeVisible();
    await page.getByRole('radio', { name: 'Download all photos' }).click();
    await confirm(page, OPTIONS);
    await expect(
      page.getByText('You have selected 12 photo(s). Please press Confirm to proceed.'),
    ).toBeVisible();
    await confirm(page, SELECTED);
    await expect(page.getByText('The selected images have been downloaded successfully.')).toBeVisible();
    // One file from the viewer and twelve from the album make 13.
    await expect.poll(() => files).toHaveLength(13);
  });

  test(`after a long break the viewer stays at its photo, and an album goes on to its last, ${form} form`, async ({
    page,
    signIn,
    backend,
    atRest,
  }) => {
    // Numbers on the screen start at 1 and the index at 0: index 24 has ID 7024, the key
    // events/100/25.jpg and the name 'Photo 25'. With 34 photos the list is long enough to need
    // scrolling.
    const photos = Array.from({ length: 34 }, (_, index) => ({
      ID: 7000 + index,
      key: `events/100/${index + 1}.jpg`,
      index,
    }));
    await backend.control('data', { ...flags(treatment), events: { 100: { photos } } }, 'PATCH');
    // Has to be in place before the app is opened, or the app's dates and timers would follow the
    // real clock and the break below would pass unnoticed.
    await page.clock.install();
    // Each try turns the wheel by 300 pixels and looks for up to 300 ms, again and again for ten
    // seconds. Small steps give rows that are drawn or fetched on the way their chance, where one
    // long jump could end too early.
    const scrollTo = (name: string) =>
      expect(async () => {
        await page.mouse.move(200, 500);
        await page.mouse.wheel(0, 300);
        await expect(page.getByRole('button', { name, exact: true })).toBeInViewport({ timeout: 300 });
      }).toPass({ timeout: 10_000 });
    const takeBreak = async () => {
      // Thirty-five minutes pass at once. The return and the rest after it let whatever the app
      // renews come in before the checks, so a viewer or list that is reset by a late answer is
      // caught.
      await page.clock.fastForward('35:00');
      await comeBack(page);
      await atRest();
    };
    await signIn();
    await openEvent(page, /Sports day/);
    await scrollTo('Photo 25');
    await press(page, 'Photo 25');
    await expect(page.getByText('25 / 34')).toBeVisible();
    await takeBreak();
    await expect(page.getByText('25 / 34')).toBeVisible();
    // The counter could be right while the picture beside it has moved, so both are checked.
    await expect(page.getByAltText(/^Picture 25 of/)).toBeInViewport();

    await press(page, 'Close');
    await takeBreak();
    await scrollTo('Photo 34');
    // A page that is lost after the break, or added twice, would give another number than 34.
    await expect(page.getByRole('button', { name: /^Photo \d+$/ })).toHaveCount(34);
  });

  test(`all albums of two pages, each once and whole, and none that isn't published, ${form} form`, async ({
    page,
    signIn,
    backend,
  }) => {
    await backend.control('data', flags(treatment), 'PATCH');
    const { posts } = await backend.control('data');
    // The expected albums are worked out from the backend's data, so the test holds when that
    // changes: type album or post, published, for child 1, who is Ann, and with at least one JPEG.
    const albums = Object.values<any>(posts).filter(
      ({ type, status, children, images }) =>
        ['album', 'post'].includes(type) &&
        status === 'published' &&
        children.includes(1) &&
        images.some((image: any) => image.type === 'image/jpeg'),
    );
    // One JPEG is enough for an album to count, but the total takes in all of its images, whatever
    // their type.
    const photos = albums.flatMap(({ images }) => images).length;
    await signIn();
    await openFromMenu(page, 'Photos');
    // The request that completes a page of albums differs by form: GraphQL has it in the albums'
    // own query, the service form in a separate one for their images. Counting its good answers
    // tells how many pages are in.
    const last =
      form === 'GraphQL' ? 'findClassActivities' : 'get-class-activity-images-by-class-activity-ids';
    const pages = async () => (await backend.requests(last)).filter(({ status }) => status === 200).length;
    await expect(page.getByRole('button', { name: 'Next album' })).toBeVisible();
    await page.mouse.move(200, 600);
    // Scrolling far down calls for the second page. The poll waits until that is answered, since a
    // download begun earlier could be checked against a list that is still growing; then the wheel
    // goes back up to the download button.
    await page.mouse.wheel(0, 6000);
    await expect.poll(pages).toBe(2);
    await page.mouse.wheel(0, -9000);
    await press(page, 'Click to Download Albums');
    await page.getByRole('radio', { name: 'Download All Albums' }).click();
    await confirm(page, OPTIONS);
    await expect(
      page.getByText(`${albums.length} album(s) which has a total of ${photos} file(s)`),
    ).toBeVisible();
  });

  test(`files of the class, and portfolios, ${form} form`, async ({ page, signIn, backend }) => {
    await backend.control('data', flags(treatment), 'PATCH');
    await signIn();
    const files = filesOf(page);
    await openFromMenu(page, 'Resources');
    for (const name of ['Class Level', 'Sunflower', 'Pinned'])
      await expect(page.getByText(name)).toBeVisible();
    await press(page, 'Parent handbook');
    await expect(page.getByRole('img', { name: 'Page 1 of 3' })).toBeVisible();
    await press(page, 'Close');

    const downloadAll = async () => {
      await press(page, 'More for For every parent');
      await page.getByText('Download All').click();
    };
    await downloadAll();
    await expect(
      page.getByText('Documents have been downloaded to your Phone Downloads Folder.'),
    ).toBeVisible();
    await expect.poll(() => files).toHaveLength(3);
    // With this one file refused, the download as a whole must be told as failed, not as done.
    await backend.control('faults', { match: 'menu.pdf', status: 403 });
    await downloadAll();
    await expect(page.getByText('The document download has failed. Please try again.')).toBeVisible();
    await press(page, 'Back');

    await press(page, 'Portfolio');
    const year = new Date().getFullYear();
    await expect(page.getByText(`Term 1 - ${year}`)).toBeVisible();
    // Pressed twice in quick succession. The check below accepts a single match, so two notices
    // side by side would fail it.
    await page.getByRole('button', { name: 'Download Ann finds her place' }).dblclick();
    await expect(
      page.getByText('Document have been downloaded to your Phone Downloads Folder.'),
    ).toBeVisible();
    // The list still holds the names from Resources, so the newest alone is compared.
    await expect.poll(() => files.at(-1)).toBe('ann-term-1.pdf');
  });
}

test('one photo of many that fails is told once, and another try saves it alone', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openEvent(page, /Sports day/);
  await press(page, 'Click to Download Albums');
  await page.getByRole('radio', { name: 'Download all photos' }).click();
  await confirm(page, OPTIONS);
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(12);
  // The photo has been drawn: what is refused is the file.
  await expect.poll(async () => (await backend.requests('5.jpg'))[0]?.status).toBe(200);
  await backend.control('faults', { match: '5.jpg', status: 403 });
  await confirm(page, SELECTED);
  // A failure among twelve downloads must bring up one dialog, not one for each photo or each try.
  await expect(page.getByRole('dialog', { name: 'Error' })).toHaveCount(1);
  await expect(page.getByText('Image not downloaded.')).toBeVisible();
  await expect(page.getByText('have been downloaded successfully')).toHaveCount(0);
  await press(page, 'OK');
  // The eleven that were saved lose their ticks, 12 - 11 = 1, so the next download asks for the
  // failed photo alone.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1);
  // Listening starts here on purpose: the eleven files saved before are not in this list, which
  // must end up with 5.jpg and nothing else.
  const files = filesOf(page);
  await press(page, 'Download');
  await confirm(page, SELECTED);
  await expect(page.getByText('The selected images have been downloaded successfully.')).toBeVisible();
  await expect.poll(() => files).toEqual(['5.jpg']);
});

test('documents whose addresses have run out are shown and saved by fresh ones', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  const files = filesOf(page);
  // Addresses given out from now on last one second, and the wait of two seconds outlasts them.
  // The longer life is set again before the press, or the fresh address could run out as well
  // before the file is fetched.
  await backend.control('data', { presignedSeconds: 1 }, 'PATCH');
  await openFromMenu(page, 'Resources');
  await expect(page.getByText('Parent handbook')).toBeVisible();
  await page.waitForTimeout(2000);
  await backend.control('data', { presignedSeconds: 600 }, 'PATCH');
  await press(page, 'Download Songs we sing');
  await expect.poll(() => files).toEqual(['songs.pdf']);
  await press(page, 'Parent handbook');
  await expect(page.getByRole('img', { name: 'Page 1 of 3' })).toBeVisible();
  await press(page, 'Close');
  await press(page, 'Back');
  // Has to come before Portfolio is opened, or its addresses would be given 600 seconds and none
  // would have run out.
  await backend.control('data', { presignedSeconds: 1 }, 'PATCH');
  await press(page, 'Portfolio');
  await expect(page.getByText('Ann finds her place')).toBeVisible();
  await page.waitForTimeout(2000);
  await backend.control('data', { presignedSeconds: 600 }, 'PATCH');
  await press(page, 'Download Ann finds her place');
  await expect.poll(() => files).toEqual(['songs.pdf', 'ann-term-1.pdf']);
});

test('a photo whose address has run out is saved by a fresh one', async ({ page, signIn, backend }) => {
  await signIn();
  // Five seconds leave time to open the album and draw the photo before its address runs out.
  await backend.control('data', { presignedSeconds: 5 }, 'PATCH');
  await openEvent(page, /Lantern walk/);
  await press(page, 'Photo 2');
  const address = (await page.locator('img[src*="/101/2.jpg"]').last().getAttribute('src'))!;
  // Asks for the picture's own address until the backend refuses it. This proves that it has run
  // out, which a fixed wait would merely assume.
  const status = async () => (await page.request.get(address)).status();
  await expect.poll(status, { timeout: 10_000 }).toBe(403);
  await backend.control('data', { presignedSeconds: 600 }, 'PATCH');
  // A question is asked three times before it has failed; and that is told once.
  await backend.control('faults', { match: 's3PathToPresignedURLS', status: 500, times: 3 });
  await press(page, 'Download');
  await expect(page.getByText(/status code 500/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Download', exact: true })).toBeEnabled();
  await expect(page.getByText('Image not downloaded.')).toHaveCount(0);
  await press(page, 'Download');
  await expect(page.getByText('Selected photo has been downloaded')).toBeVisible();
  const asked = await backend.requests('s3PathToPresignedURLS');
  // The first press asks three times and fails, the second asks once and succeeds: 3 + 1 = 4.
  // Index 3 is therefore the good request, and it must name this photo's key alone.
  expect(asked).toHaveLength(4);
  expect(asked[3].variables.mediaFileKey).toEqual(['events/101/2.jpg']);
});

test('an album shows its own photos only, however late those of the one before come', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await openFromMenu(page, 'Photos');
  await page.getByRole('tab', { name: 'Event' }).click();
  await expect(page.getByRole('button', { name: /Lantern walk/ })).toBeVisible();
  // Event 100 is Sports day. Its answer is held back for 1.5 seconds, long enough for the parent
  // to go back and open the other album first.
  await backend.control('faults', { match: '100', delayMs: 1500 });
  await press(page, /Sports day/);
  await press(page, 'Back');
  await press(page, /Lantern walk/);
  const photos = page.getByRole('button', { name: /^Photo \d+$/ });
  await expect(photos).toHaveCount(3);
  // The first count can pass before the late answer is in. Once the app is at rest, twelve photos
  // of the wrong album would have been added or have taken the place of these three.
  await atRest();
  await expect(photos).toHaveCount(3);
  await expect(shown(page, '3 Photos')).toBeVisible();
});

test('an album behind two pages of other posts is found, also after a failure', async ({
  page,
  signIn,
  backend,
}) => {
  const { posts } = await backend.control('data');
  const ofAnn = Object.values<any>(posts).filter(({ children }) => children.includes(1));
  const album = ofAnn.find(({ type, images }) => type === 'album' && images.length);
  // Posts without pictures, dated far ahead so that they are listed before the real album. Adding
  // 10 keeps the seconds at two digits, from 10 to 54, so each text is a proper time and sorts as
  // one.
  const others = Array.from({ length: 45 }, (_, at) => {
    const publishedAt = `2090-01-01 10:00:${at + 10}`;
    return [9000 + at, { ...album, ID: 9000 + at, type: 'post', images: [], publishedAt }];
  });
  // A patch merges into what is there, so old posts would stay if they were merely left out; null
  // removes them. The album's own key has to come last, as it overrides the null given to it
  // above.
  await backend.control(
    'data',
    {
      posts: {
        ...Object.fromEntries(Object.keys(posts).map(key => [key, null])),
        ...Object.fromEntries(others),
        [album.ID]: { ...album, title: 'Far behind' },
      },
    },
    'PATCH',
  );
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  // Holds the first page back long enough to set the next fault while that request is under way.
  // The first page then arrives whole, and the request after it meets the failure.
  await backend.control('faults', { match: 'find-class-activities', delayMs: 1500 });
  await openFromMenu(page, 'Photos');
  await expect.poll(async () => (await backend.requests('find-class-activities')).length).toBe(1);
  await backend.control('faults', { match: 'find-class-activities', status: 500 });
  const again = page.getByRole('button', { name: 'There is an error. Please try again.' });
  await expect(again).toHaveCount(2);
  // A search broken off by an error has not shown that there are no photos, so the text for an
  // empty list would be untrue.
  await expect(page.getByText('You do not have any photos.')).toHaveCount(0);
  // On this tab a single retry button is left; the click below would fail on two.
  await page.getByRole('tab', { name: 'Event' }).click();
  await again.click();
  await expect(page.getByRole('button', { name: /Far behind/ })).toBeVisible();
});

test('albums whose pictures could not be had are neither dropped nor said to be saved', async ({
  page,
  signIn,
  backend,
}) => {
  const images = 'get-class-activity-images-by-class-activity-ids';
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await backend.control('faults', { match: images, status: 500 });
  await openFromMenu(page, 'Photos');
  await page.getByRole('button', { name: 'There is an error. Please try again.' }).first().click();
  await expect(page.getByRole('button', { name: 'Next album' })).toBeVisible();
  // Set after the list has recovered, so that it strikes the images which the download asks for.
  await backend.control('faults', { match: images, status: 500, times: 2 });
  await press(page, 'Click to Download Albums');
  await page.getByRole('radio', { name: 'Download All Albums' }).click();
  await confirm(page, OPTIONS);
  await expect(page.getByText('There is an error. Please try again.')).toBeVisible();
  // A total named now would be too low, as it would leave out the albums whose pictures are not
  // known. The options stay open, so a second Confirm asks again once the faults are used up.
  await expect(page.getByText(/which has a total of/)).toHaveCount(0);
  await confirm(page, OPTIONS);
  await expect(page.getByText(/which has a total of/)).toBeVisible();
});

/**
 * The two numbers are the child and the event: Ann is 1 and Sports day is 100. In the same way,
 * 1/101 below is the Lantern walk with its three photos.
 */
const albumLink = 'OVMoreOptionsNavigator/OVMoreOptionRoutes/AlbumDetails/1/100';

test("an event's album opens from a link, and from the event", async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await openLink(page, albumLink);
  await expect(page.getByText('Sports day')).toBeVisible();
  await expect(shown(page, '12 Photos')).toBeVisible();
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/DetailScreen/1/101');
  await press(page, /View Photos/i);
  await expect(shown(page, '3 Photos')).toBeVisible();
});

test('who only brings and fetches a child sees no photos, whatever the link', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn('grandpa@example.com');
  const signOut = page.getByRole('button', { name: 'Sign Out' });
  await expect(signOut).toBeVisible();
  // Tries both ways in, a single album and the whole list. The app has to come to rest before the
  // second check, since a screen could still open late.
  for (const path of [albumLink, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/Photos']) {
    await openLink(page, path);
    await atRest();
    await expect(signOut).toBeVisible();
  }
  // An unchanged screen doesn't prove that nothing was fetched. No request for class activities or
  // events may have reached the backend at all.
  expect([...(await backend.requests('class-activity')), ...(await backend.requests('events'))]).toEqual([]);
});
