// Draws what the phone shows of each brand outside the app, from its logo: run it after a logo has changed.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from '@playwright/test';
import { findChromium, root } from './lib.mjs';

const folder = path.join(root, 'assets/brands');
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();

/** The emblem stands before the name, which is the logo's only group. */
const emblemOf = logo => logo.replace(/<g .*<\/g>/, '');

/** `reach` is how far the drawing goes from the middle, as a share of the picture's width. */
async function draw(file, svg, { size, reach, ink, ground, line }) {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${svg}`);
  await page.evaluate(
    ({ size, reach, ink, ground, line }) => {
      const drawing = document.querySelector('svg');
      if (ink) drawing.setAttribute('stroke', ink);
      if (line) drawing.setAttribute('stroke-width', line);
      const { x, y, width, height } = drawing.getBBox();
      const half = (Math.hypot(width, height) / 2 + drawing.getAttribute('stroke-width') / 2) / (2 * reach);
      const corner = [x + width / 2 - half, y + height / 2 - half];
      drawing.setAttribute('viewBox', [...corner, 2 * half, 2 * half].join(' '));
      drawing.setAttribute('width', size);
      drawing.setAttribute('height', size);
      document.body.style.background = ground ?? 'transparent';
    },
    { size, reach, ink, ground, line },
  );
  await page.screenshot({ path: path.join(folder, file), omitBackground: !ground });
}

for (const file of readdirSync(folder).filter(name => name.endsWith('-logo.svg'))) {
  const brand = file.replace('-logo.svg', '');
  const logo = readFileSync(path.join(folder, file), 'utf8');
  const emblem = emblemOf(logo);
  const colour = logo.match(/stroke="(#\w+)"/)[1];
  await draw(`${brand}-icon.png`, emblem, { size: 1024, reach: 0.42, ink: 'white', ground: colour });
  // Launchers cut a circle of two thirds out of it, and may move it about.
  await draw(`${brand}-adaptive.png`, emblem, { size: 1024, reach: 0.27, ink: 'white' });
  // Two points wide in the status bar, where only the shape counts.
  await draw(`${brand}-notification.png`, emblem, { size: 96, reach: 0.52, ink: 'white', line: 8 });
  await draw(`${brand}-splash.png`, logo, { size: 768, reach: 0.49 });
}
await browser.close();
