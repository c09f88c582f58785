import {readdir, readFile} from 'node:fs/promises';
import {join} from 'node:path';
import type {BundleCatalog} from '../../platform/bundleLoader';

/** Folders of built micro-apps, for each channel; an app found in an earlier folder wins. */
export type BundleFolders = Record<'builtin' | 'hot', readonly string[]>;

async function manifestsIn(folders: readonly string[]) {
  const found: BundleCatalog['builtin'] = {};
  for (const folder of folders) {
    for (const name of await readdir(folder).catch(() => [])) {
      const text = await readFile(join(folder, name, 'manifest.json'), 'utf8').catch(() => undefined);
      if (text) found[name] ??= JSON.parse(text);
    }
  }
  return found;
}

/** The phone's bundles. They are read at each call, so that a new one is found while the app runs. */
export const readCatalog = async ({builtin, hot}: BundleFolders): Promise<BundleCatalog> => ({
  builtin: await manifestsIn(builtin),
  hot: await manifestsIn(hot),
});
