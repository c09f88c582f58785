import {fetchFiles} from './modules';
import {savesData} from '../network';
import {folderOf, knownBundles, urlOf} from './catalog';
import {arrivedUpdate} from './hotUpdates';
import type {BundleManifest} from './types';

/** Browsers send six requests at a time. Half of them stay free for pages that the user opens meanwhile. */
const SIDE_BY_SIDE = 3;

type Files = {names: readonly string[]; folder: string};

/** Files that fail are fetched again when they are needed. */
async function fetchAll(files: readonly Files[]) {
  const queue = files.flatMap(({names, folder}) => names.map(name => ({name, folder}))).values();
  const fetchNext = async () => {
    for (const {name, folder} of queue) await fetchFiles([name], folder).catch(() => {});
  };
  await Promise.all(Array.from({length: SIDE_BY_SIDE}, fetchNext));
}

async function pagesOf(copy: BundleManifest): Promise<Files> {
  const folder = folderOf(copy).href;
  const answer = await fetch(new URL('files.json', folder), {cache: 'no-cache'}).catch(() => undefined);
  return {names: answer?.ok ? await answer.json() : [], folder};
}

/**
 * Fetches all files of built-in apps without running them, so that their pages open at once: first the files that each
 * app needs to start, then those of its pages. On a phone that saves data it does nothing.
 */
export async function fetchAhead(apps: ReadonlySet<string>) {
  if (savesData()) return;
  const {builtin, hot} = await knownBundles();
  const copies: BundleManifest[] = [];
  for (const copy of Object.values(builtin)) {
    // An app with a complete hot update runs that one, so its built-in files aren't needed.
    if (apps.has(copy.name) && !(await arrivedUpdate(hot[copy.name], copy))) copies.push(copy);
  }
  await fetchAll(
    copies.map(copy => ({names: [urlOf(copy), ...(copy.needed ?? [])], folder: folderOf(copy).href})),
  );
  const pages = await Promise.all(copies.map(pagesOf));
  // Small apps first, so that none waits for a larger one.
  await fetchAll(pages.toSorted((one, other) => one.names.length - other.names.length));
}
