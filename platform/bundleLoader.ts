import {sha256} from '@noble/hashes/sha2.js';
import {DeviceEventEmitter} from 'react-native-web';
import {compareVersions} from './versions';

/** A bundle as it is told to the app. `source_from` is "wystan" for one from the hot-update channel. */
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

/** What lies beside a bundle: its first file, those that this one can't do without, and the hash of every file. */
export type BundleManifest = BundleInfo & {
  entry: string;
  needed?: readonly string[];
  integrity: Record<string, string>;
};

/** The bundles on this phone: the copies that came with the app, and newer ones that arrived since. */
export type BundleCatalog = Record<'builtin' | 'hot', Record<string, BundleManifest>>;

/** A bundle as the phone would run it now. `from` is "Library" for a hot update; only the app in front has a status. */
export type AssembledBundle = Pick<BundleInfo, 'hash' | 'apply_common_hash' | 'bundle_version'> & {
  from: 'Library' | 'App';
  hasLoaded: boolean;
  status: 'active' | '';
};

export type RunResult = {code: number; message?: string};
export type RunOptions = {fromAppBuild?: boolean; forceLoad?: boolean};
export type RunCallback = (result: RunResult, bundle?: BundleInfo, update?: BundleInfo) => void;

const RunCode = {ran: 0, missing: 1, hashNotMatch: 3, failed: 304} as const;

const LONGEST_RUN = 20_000;

let catalog: Promise<BundleCatalog> | undefined;
/** The copy of each bundle that has run. A bundle runs once: later runs are answered with this copy. */
const runningCopies = new Map<string, BundleManifest>();
/** Files that failed are asked for under another address: browsers remember the failure. */
const failedRuns = new Map<string, number>();
const runs = new Map<string, Promise<unknown>>();
let activeApp = 'ostrel_app';

async function readCatalog(): Promise<BundleCatalog> {
  const answer = await fetch('/bundles/index.json', {cache: 'no-cache'});
  if (!answer.ok) throw new Error(`The list of bundles can't be read (${answer.status})`);
  return answer.json();
}

/** The app counts the hot updates that reach its phones. */
function tellOfUpdates(hot: BundleCatalog['hot'], before: BundleCatalog['hot']) {
  for (const data of Object.values(hot)) {
    if (before[data.name]?.hash === data.hash) continue;
    DeviceEventEmitter.emit('ON_NATIVE_HOT_UPGRADE_FINISHED', {code: 0, message: 'success', data});
  }
}

/** Reads the list of bundles anew; until it has arrived, the known one holds. */
async function refreshCatalog(): Promise<void> {
  const fresh = readCatalog();
  const known = catalog;
  catalog ??= fresh;
  try {
    const {hot} = await fresh;
    catalog = fresh;
    const before = await known?.catch(() => undefined);
    if (before) tellOfUpdates(hot, before.hot);
  } catch {
    if (catalog === fresh) catalog = known;
  }
}

async function knownBundles(): Promise<BundleCatalog> {
  if (!catalog) await refreshCatalog();
  return (await catalog) ?? {builtin: {}, hot: {}};
}

const folderOf = (copy: BundleManifest) =>
  new URL(`/bundles/${copy.source_from === 'wystan' ? 'hot' : 'builtin'}/${copy.name}/`, location.href);

const isNewer = (one: BundleManifest | undefined, other: BundleManifest | undefined) =>
  one !== undefined && (!other || compareVersions(one.bundle_version, other.bundle_version) > 0);

class HashMismatch extends Error {}

/** A hot update is downloaded code: nothing of it runs before every file is what the manifest says. */
async function checkFiles(copy: BundleManifest) {
  const folder = folderOf(copy);
  const integrity: Record<string, string> = {};
  await Promise.all(
    Object.entries(copy.integrity).map(async ([file, expected]) => {
      const url = new URL(file, folder).href;
      const bytes = new Uint8Array(await (await fetch(url)).arrayBuffer());
      if (`sha256-${btoa(String.fromCharCode(...sha256(bytes)))}` !== expected) throw new HashMismatch(file);
      integrity[url] = expected;
    }),
  );
  if (!(copy.entry in copy.integrity)) throw new HashMismatch(copy.entry);
  // Binds what is imported to what was checked, in browsers that know it.
  const map = document.createElement('script');
  map.type = 'importmap';
  map.textContent = JSON.stringify({integrity});
  document.head.append(map);
}

const urlOf = (copy: BundleManifest) => new URL(copy.entry, folderOf(copy)).href;

/** Side by side, instead of one after the other as each names the next. */
function preload(copy: BundleManifest) {
  for (const file of copy.needed ?? []) {
    const link = document.createElement('link');
    link.rel = 'modulepreload';
    link.href = new URL(file, folderOf(copy)).href;
    document.head.append(link);
  }
}

const hasFailed = (copy: BundleManifest) => failedRuns.has(urlOf(copy));

function runCopy(copy: BundleManifest): Promise<unknown> {
  const url = urlOf(copy);
  let run = runs.get(url);
  if (!run) {
    const failures = failedRuns.get(url);
    run = (async () => {
      if (copy.source_from === 'wystan') await checkFiles(copy);
      preload(copy);
      await import(/* @vite-ignore */ failures ? `${url}?again=${failures}` : url);
    })();
    runs.set(url, run);
    run.catch(() => {
      runs.delete(url);
      failedRuns.set(url, (failures ?? 0) + 1);
    });
  }
  return run;
}

const inTime = <Value>(work: Promise<Value>): Promise<Value> => {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The bundle took too long')), LONGEST_RUN);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
};

/** A hot update that hangs is told as its own failure: the caller may ask for the other copy. */
async function answerRun(key: string, {fromAppBuild = false}: RunOptions): Promise<Parameters<RunCallback>> {
  // The host runs already.
  if (key === 'ostrel_app') return [{code: RunCode.ran}];

  const known = await inTime(knownBundles());
  // The key may come from a link.
  const copyIn = (channel: keyof BundleCatalog) =>
    Object.hasOwn(known[channel], key) ? known[channel][key] : undefined;
  const [builtin, waiting] = [copyIn('builtin'), copyIn('hot')];
  const running = runningCopies.get(key);
  if (running && !fromAppBuild) {
    void refreshCatalog();
    return [{code: RunCode.ran}, running, isNewer(waiting, running) ? waiting : undefined];
  }

  const takesUpdate = !fromAppBuild && isNewer(waiting, builtin) && !(waiting && hasFailed(waiting));
  const copy = takesUpdate ? waiting : builtin;
  if (!copy) {
    console.warn(`There is no bundle "${key}" on this phone`);
    return [{code: RunCode.missing}];
  }
  const update = fromAppBuild && isNewer(waiting, copy) ? waiting : undefined;
  try {
    await inTime(runCopy(copy));
    runningCopies.set(key, copy);
    return [{code: RunCode.ran}, copy, update];
  } catch (error) {
    console.error(`The bundle "${key}" didn't run`, error);
    const code = error instanceof HashMismatch ? RunCode.hashNotMatch : RunCode.failed;
    return [{code, message: String(error)}, copy, update];
  }
}

/** Always answers, and never before the caller has gone on. */
async function runAndTell(key: string | Promise<string>, options: RunOptions, done: RunCallback) {
  const failed = (error: unknown): Parameters<RunCallback> => [
    {code: RunCode.missing, message: String(error)},
  ];
  const answer = (async () => answerRun(await key, options))();
  done(...(await answer.catch(failed)));
}

const assembled = (copy: BundleManifest): AssembledBundle => ({
  hash: copy.hash,
  apply_common_hash: copy.apply_common_hash,
  bundle_version: copy.bundle_version,
  from: copy.source_from === 'wystan' ? 'Library' : 'App',
  hasLoaded: runningCopies.has(copy.name),
  status: activeApp === copy.name ? 'active' : '',
});

/** For one page's components an app is run as "crm_homepage". */
async function componentBundleOf(key: string): Promise<string> {
  // The local services' cards come without the app that they belong to.
  if (key === 'local_life') return 'local_life_homepage';
  const {builtin, hot} = await inTime(knownBundles());
  const names = Object.keys({...builtin, ...hot});
  return names.includes(key) ? key : (names.find(name => key.startsWith(`${name}_`)) ?? key);
}

export const AppManager = {
  runAppWithOption: runAndTell,
  runComponentWithOption: (key: string, options: RunOptions, done: RunCallback) =>
    runAndTell(componentBundleOf(key), options, done),
  getNativeCurrentActiveApp: async () => activeApp,
  reportActiveApp(key: string) {
    activeApp = key;
  },
  /** The bundles in use, by name; the host's own is "common". */
  async getAssembleInfo(): Promise<Record<string, AssembledBundle>> {
    const {builtin} = await knownBundles();
    const copies = Object.values({...builtin, ...Object.fromEntries(runningCopies)});
    const common = {
      // The host's modules are those of its version.
      hash: __APP_VERSION__,
      apply_common_hash: '',
      bundle_version: __APP_VERSION__,
      from: 'App',
      hasLoaded: true,
      status: activeApp === 'ostrel_app' ? 'active' : '',
    } as const;
    return {common, ...Object.fromEntries(copies.map(copy => [copy.name, assembled(copy)]))};
  },
  reload: () => location.reload(),
};

export const HotUpgradeManager = {
  /** Fetches every hot update anew, past what the browser has kept of it. */
  async clearCache() {
    const {hot} = await readCatalog();
    const files = Object.values(hot).flatMap(copy =>
      Object.keys(copy.integrity).map(file => new URL(file, folderOf(copy))),
    );
    await Promise.all(files.map(url => fetch(url, {cache: 'reload'})));
  },
};
