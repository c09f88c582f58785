/** The description of a bundle that the app gets. `source_from` is "wystan" for hot updates. */
export type BundleInfo = {
  id: number;
  name: string;
  version: string;
  base_version: string;
  bundle_version: string;
  hash: string;
  apply_common_hash: string;
  platform: string;
  source_from: string;
};

/** The manifest beside a bundle: its first file, the files without which it can't start, and the hashes of all. */
export type BundleManifest = BundleInfo & {
  entry: string;
  needed?: readonly string[];
  integrity: Record<string, string>;
};

/** The bundles on this phone: the copies that came with the app, and newer ones that arrived since. */
export type BundleCatalog = Record<'builtin' | 'hot', Record<string, BundleManifest>>;

/**
 * A bundle as the phone would run it now. `from` is "Library" for a hot update. Only the app in front has a `status`.
 */
export type AssembledBundle = Pick<BundleInfo, 'hash' | 'apply_common_hash' | 'bundle_version'> & {
  from: 'Library' | 'App';
  hasLoaded: boolean;
  status: 'active' | '';
};

export type RunResult = {code: number; message?: string};
export type RunOptions = {fromAppBuild?: boolean; forceLoad?: boolean};
export type RunCallback = (result: RunResult, bundle?: BundleInfo, update?: BundleInfo) => void;

export const RunCode = {
  ran: 0,
  missing: 1,
  hashNotMatch: 3,
  newerRelease: 4,
  failed: 304,
  updateFailed: 305,
} as const;
