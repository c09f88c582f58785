import react from '@vitejs/plugin-react';
import type {Browser} from 'playwright-core';
import {build} from 'vite';
import {alias, define} from '../../vite.config';
import {medians} from './median';

export const buildLists = () =>
  build({
    configFile: false,
    root: 'tools/bench/lists',
    define: {...define, 'process.env.NODE_ENV': '"production"'},
    resolve: {alias},
    logLevel: 'warn',
    plugins: [react()],
    build: {outDir: '../../../dist/bench/lists', emptyOutDir: true, target: 'es2022'},
  });

const LIST = `[...document.querySelectorAll('#app *')].find(({scrollHeight, clientHeight}) => scrollHeight > clientHeight + 500)`;

// Runs in the page: scrolls on in every frame.
const SCROLL = `new Promise(resolve => {
  const list = ${LIST};
  const count = () => document.querySelectorAll('*').length;
  const times = [];
  const nodes = [];
  let last = performance.now();
  const step = now => {
    times.push(now - last);
    last = now;
    list.scrollTop += 40;
    if (times.length % 50 === 0) nodes.push(count());
    if (times.length < 200) requestAnimationFrame(step);
    else resolve({
      'frame, ms': times.reduce((sum, time) => sum + time) / times.length,
      'slowest of 20, ms': times.toSorted((one, other) => one - other)[times.length * 0.95],
      'elements after 50 frames': nodes[0],
      'after 200': nodes[3],
    });
  };
  requestAnimationFrame(step);
})`;

/** Scrolls the kit's lists and the runtime's own, all with the same rows. */
export async function measureLists(browser: Browser, url: string) {
  const figures: Record<string, Record<string, number>> = {};
  for (const list of [
    'rows',
    'RefreshList',
    'tracks',
    'conversations',
    "rows of Table, runtime's list",
    'Table',
  ]) {
    const page = await browser.newPage({viewport: {width: 390, height: 844}});
    const found = await medians(3, async () => {
      await page.goto(`${url}/?${encodeURIComponent(list)}`);
      await page.waitForFunction(`${LIST} !== undefined`);
      return page.evaluate<Record<string, number>>(SCROLL);
    });
    figures[list] = Object.fromEntries(
      Object.entries(found).map(([name, value]) => [name, Number(value.toFixed(1))]),
    );
    await page.close();
  }
  return figures;
}
