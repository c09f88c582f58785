import {readFile} from 'node:fs/promises';
import {join} from 'node:path';
import {transformWithOxc} from 'vite';

const phone = [
  'platform/webView/wayBack/byAddresses.page.ts',
  'platform/webView/wayBack/byEntries.page.ts',
  'platform/webView/pageShim.ts',
];

/** The script without its types. The people who put it into their pages may want to read it. */
async function plain(file: string) {
  const text = await readFile(join(process.cwd(), file), 'utf8');
  // Empty lines would get lost, but not comments.
  const marked = text.replace(/^$/gm, '//');
  const {code} = await transformWithOxc(marked, file, {target: 'es2022', sourcemap: false});
  return code
    .replace(/^\t*\/\/$/gm, '')
    .replace('export {};', '')
    .trim();
}

export async function scriptOf(files: readonly string[]) {
  const texts = await Promise.all(files.map(plain));
  return `<script>${texts.join('\n')}</script>`;
}

/** The scripts that play the phone in a page. Only apps of these origins may talk to it. */
export const phoneScripts = async (appOrigins: readonly string[]) =>
  (await scriptOf(phone)).replace('...APP', JSON.stringify(appOrigins));
