import {isReplaced} from '../updates/release';
import type {BundleCatalog, BundleManifest} from './types';

let known: BundleCatalog | undefined;
let isOutdated = false;
let reading: Promise<BundleCatalog> | undefined;

const isOfThisRelease = ({apply_common_hash}: BundleManifest) => apply_common_hash === __APP_VERSION__;

async function readCatalog(): Promise<BundleCatalog> {
  const answer = await fetch('/bundles/index.json', {cache: 'no-cache', signal: AbortSignal.timeout(15_000)});
  if (!answer.ok) throw new Error(`The list of bundles can't be read (${answer.status})`);
  const {builtin, hot}: BundleCatalog = await answer.json();
  if (Object.values(builtin).every(isOfThisRelease)) isOutdated = false;
  else {
    void isReplaced().then(isThere => (isOutdated = isThere));
    // Until the app restarts, it goes on with the files of its own release, which still lie there.
    if (known) return known;
  }
  // A hot update belongs to one release. In the next one it would hide newer code.
  const updates = Object.entries(hot).filter(([, copy]) => isOfThisRelease(copy));
  return (known = {builtin, hot: Object.fromEntries(updates)});
}

/** Whether a restart would bring another release, as far as is known. */
export const hasNewerRelease = () => isOutdated;

/** Reads the list of bundles anew. */
export function refreshCatalog(): Promise<BundleCatalog> {
  reading ??= readCatalog().finally(() => (reading = undefined));
  return reading;
}

export const knownBundles = async (): Promise<BundleCatalog> => known ?? refreshCatalog();

export const isHotUpdate = ({source_from}: BundleManifest) => source_from === 'wystan';

export const folderOf = (copy: BundleManifest) =>
  new URL(`/bundles/${isHotUpdate(copy) ? 'hot' : 'builtin'}/${copy.name}/`, location.href);

export const urlOf = (copy: BundleManifest) => new URL(copy.entry, folderOf(copy)).href;
