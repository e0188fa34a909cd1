// Signs in as the seeded parent and puts what she sees into the picture that the README shows.
import path from 'node:path';
import { chromium } from '@playwright/test';
import { fillSignIn, proceed } from './bench/signIn.mjs';
import { bundle, findChromium, lateReplies, root, schoolTime, startBackend } from './lib.mjs';

const more = 'OVMoreOptionsNavigator/OVMoreOptionRoutes';
const screens = [
  'OVCheckInOutNavigator/OVCheckInOutRoutes/Home',
  'OVHomeNavigator/OVHomeRoutes/HomeFeed',
  `${more}/MoreOptions`,
  `${more}/Calendar`,
  `${more}/CareJournal`,
];

/**
 * The backend below serves `dist/web`, so the build has to be complete first. Port 0 lets the
 * system pick a free port, and so the address is read from `backend.url`.
 */
const { ok, output } = await bundle('web', 'dist/web');
if (!ok) throw new Error(output);
const backend = await startBackend({ PORT: '0', STATIC_DIR: 'dist/web', ...lateReplies });
const browser = await chromium.launch({
  executablePath: findChromium(),
  env: { ...process.env, ...schoolTime },
});
try {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await fillSignIn(page, backend.url);
  await proceed(page);
  await page.getByText('Welcome back,').waitFor();
  const phones = [];
  for (const screen of screens) {
    // A new hash moves the app without loading the page again. Encoding turns the link's colon and
    // slashes into escapes, and `void` keeps the assigned text from being sent back.
    await page.evaluate(
      link => void (location.hash = `link=${encodeURIComponent(link)}`),
      `zozivudavav://OVTabNavigator/${screen}`,
    );
    await page.waitForTimeout(3000); // the last picture has come by then
    phones.push(`<img src="data:image/png;base64,${(await page.screenshot()).toString('base64')}">`);
  }
  // The same tab now shows the collected shots instead of the app. Five images of 277 pixels and
  // 40 of padding take 1425 of the 1500, which leaves 75 for the four gaps; 600 and 40 fill the
  // height.
  await page.setViewportSize({ width: 1500, height: 640 });
  await page.setContent(`<style>
    body { margin: 0; padding: 20px; display: flex; justify-content: space-between; background: #eef0f3 }
    img { width: 277px; height: 600px; border-radius: 20px; box-shadow: 0 2px 10px #0003 }
  </style>${phones.join('')}`);
  await page.screenshot({ path: path.join(root, 'assets/screens.png') });
} finally {
  // Runs after a failed step too, so that neither the browser nor the backend outlives the script.
  await browser.close();
  backend.stop();
}
