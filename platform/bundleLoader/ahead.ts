import {fetchFiles} from '../modules';
import {savesData} from '../network';
import {folderOf, knownBundles, urlOf} from './catalog';
import {arrivedUpdate} from './hotUpdates';
import type {BundleManifest} from './types';

/** Browsers send six requests at a time: the user may open something in between. */
const SIDE_BY_SIDE = 3;

type Files = {names: readonly string[]; folder: string};

/** Where one doesn't come, it is fetched when it is needed. */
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
 * Fetches all files of built-in apps without running them, so that their pages open at once: what each app can't be
 * opened without, then the pages. Not on a phone that saves data.
 */
export async function fetchAhead(apps: ReadonlySet<string>) {
  if (savesData()) return;
  const {builtin, hot} = await knownBundles();
  const copies: BundleManifest[] = [];
  for (const copy of Object.values(builtin)) {
    // Of a hot update that has arrived all files are there.
    if (apps.has(copy.name) && !(await arrivedUpdate(hot[copy.name], copy))) copies.push(copy);
  }
  await fetchAll(
    copies.map(copy => ({names: [urlOf(copy), ...(copy.needed ?? [])], folder: folderOf(copy).href})),
  );
  const pages = await Promise.all(copies.map(pagesOf));
  // No app waits behind a larger one.
  await fetchAll(pages.toSorted((one, other) => one.names.length - other.names.length));
}
