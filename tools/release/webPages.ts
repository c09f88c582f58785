import {readFile} from 'node:fs/promises';
import {join} from 'node:path';

const phone = [
  'platform/webView/wayBack/byAddresses.page.js',
  'platform/webView/wayBack/byEntries.page.js',
  'platform/webView/pageShim.js',
];

export async function scriptOf(files: readonly string[]) {
  const texts = await Promise.all(files.map(file => readFile(join(process.cwd(), file), 'utf8')));
  return `<script>${texts.join('\n')}</script>`;
}

/** The scripts that play the phone in a page. Only apps of these origins may talk to it. */
export const phoneScripts = async (appOrigins: readonly string[]) =>
  (await scriptOf(phone)).replace("/* the app's origins */ []", JSON.stringify(appOrigins));
