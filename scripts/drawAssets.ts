// Draws the logo, icons and splash from assets/source/mark.svg. Run it after changing the mark.
import { readFileSync } from 'node:fs';

import { chromium } from '@playwright/test';

import { launchOptions } from './chromium';
import { run } from './run';

const NAVY = '#0B224D';

const mark = readFileSync('assets/source/mark.svg', 'utf8');
/**
 * Kept as bytes, because the page embeds the font as base64 and so has no file to fetch.
 */
const font = readFileSync(require.resolve('@expo-google-fonts/outfit/700Bold/Outfit_700Bold.ttf'));

/**
 * With a string as its pattern, replace changes only the first '<svg', which is the root element.
 */
const markOfHeight = (height: number) => mark.replace('<svg', `<svg height="${height}"`);

/**
 * Letter spacing also follows the last letter. The right margin of -52px takes that gap back, so
 * that the second word stays centred.
 */
const LOGO = `${markOfHeight(800)}
  <div style="font-size: 230px; letter-spacing: 10px; color: #fff; margin-top: 60px">TAVMIR</div>
  <div style="font-size: 104px; letter-spacing: 52px; color: #3CB9B4; margin: 10px -52px 0 0">SPORTS</div>`;

// Android draws a notification icon from its opacity alone.
const SILHOUETTE = `<style>#shield { fill: none; stroke: #fff; stroke-width: 12 } #field, #panel { display: none } circle { fill: #fff }</style>`;

// Android shows a circle of 192 dp out of the 300 that the splash is drawn at: here, of 768 pixels.
const SPLASH = `<style>body > * { zoom: 0.48 }</style>${LOGO}`;

/**
 * The parts of LOGO add up to 800 + 60 + 230 + 10 + 104 = 1204 pixels, within the height of 1350.
 * Zoomed by 0.48 for the splash, they take about 578.
 */
const PICTURES = [
  { name: 'logo', width: 1080, height: 1350, body: LOGO },
  { name: 'splash', width: 1200, height: 1200, body: SPLASH },
  { name: 'icon', width: 1024, height: 1024, body: markOfHeight(720), background: NAVY },
  { name: 'adaptive-icon', width: 1024, height: 1024, body: markOfHeight(520) },
  { name: 'notification-icon', width: 96, height: 96, body: SILHOUETTE + markOfHeight(84) },
  { name: 'favicon', width: 48, height: 48, body: markOfHeight(48) },
];

run(async () => {
  const browser = await chromium.launch(launchOptions());
  for (const { name, width, height, body, background = 'transparent' } of PICTURES) {
    const page = await browser.newPage({ viewport: { width, height } });
    await page.setContent(`
      <style>@font-face { font-family: Outfit; src: url(data:font/ttf;base64,${font.toString('base64')}) }</style>
      <body style="margin: 0; height: 100vh; display: flex; flex-direction: column; align-items: center;
        justify-content: center; font: 1em/1 Outfit; background: ${background}">${body}</body>`);
    // A screenshot taken before the font is ready could show the words in a fallback font.
    await page.evaluate('document.fonts.ready');
    // Drops the browser's white backdrop, so a transparent body stays transparent in the PNG. The
    // icon's navy is painted by the body and remains.
    await page.screenshot({ path: `assets/${name}.png`, omitBackground: true });
  }
  await browser.close();
});
