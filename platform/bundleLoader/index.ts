import {fetchFiles, importFile} from './modules';
import {NewerRelease} from '../updates/release';
import {folderOf, isHotUpdate, knownBundles, refreshCatalog, urlOf} from './catalog';
import {arrivedUpdate, fetchUpdates, HashMismatch, isWhole} from './hotUpdates';
import {type AssembledBundle, type BundleManifest, type RunCallback, RunCode, type RunOptions} from './types';

export {hasNewerRelease} from './catalog';
export type * from './types';
export {RunCode} from './types';

const LONGEST_RUN = 20_000;

/** The copies of the bundles that have run. A bundle runs only once: further requests get this copy. */
const runningCopies = new Map<string, BundleManifest>();
/**
 * How often a copy has failed. Each new try uses another address, because browsers remember that a module has failed.
 */
const failedRuns = new Map<string, number>();
const runs = new Map<string, Promise<void>>();
let activeApp = 'ostrel_app';

/** Bundles run one after the other, so that everything registered meanwhile belongs to the running one. */
let turn: Promise<unknown> = Promise.resolve();
let runningNow = '';

async function importCopy(copy: BundleManifest, url: string) {
  runningNow = copy.name;
  try {
    // The files of a hot update have been checked.
    if (isHotUpdate(copy)) await import(/* @vite-ignore */ url);
    else await importFile(url, copy.needed ?? [], folderOf(copy).href);
  } finally {
    runningNow = '';
  }
}

const inTime = <Value>(work: Promise<Value>): Promise<Value> => {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The bundle took too long')), LONGEST_RUN);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
};

/** Runs a copy once for all callers. */
function runCopy(copy: BundleManifest): Promise<void> {
  const url = urlOf(copy);
  let run = runs.get(url);
  if (!run) {
    run = (async () => {
      await fetchFiles([url, ...(copy.needed ?? [])], folderOf(copy).href);
      const failures = failedRuns.get(url);
      const mine = turn.then(() => inTime(importCopy(copy, failures ? `${url}?again=${failures}` : url)));
      turn = mine.catch(() => failedRuns.set(url, (failures ?? 0) + 1));
      await mine;
    })();
    runs.set(url, run);
    run.catch(() => runs.delete(url));
  }
  return run;
}

/** Reads the newest list of bundles in the background. It takes effect when an app is next opened. */
export const readNewestBundles = () => refreshCatalog().then(fetchUpdates, () => {});

/** Runs the copy that is there. A newer hot update is only fetched, and runs from the next start on. */
async function answerRun(key: string, {fromAppBuild = false}: RunOptions): Promise<Parameters<RunCallback>> {
  // The host runs already.
  if (key === 'ostrel_app') return [{code: RunCode.ran}];

  const known = await inTime(knownBundles());
  // The key may come from a link.
  const copyIn = (channel: 'builtin' | 'hot') =>
    Object.hasOwn(known[channel], key) ? known[channel][key] : undefined;
  const [builtin, newer] = [copyIn('builtin'), copyIn('hot')];
  const running = runningCopies.get(key);
  if (running && !fromAppBuild) return [{code: RunCode.ran}, running, await arrivedUpdate(newer, running)];

  const update = await arrivedUpdate(newer, builtin);
  const takesUpdate = update && !fromAppBuild && !failedRuns.has(urlOf(update));
  let copy = takesUpdate ? update : (builtin ?? newer);
  if (!copy) {
    console.warn(`There is no bundle "${key}" on this phone`);
    void readNewestBundles();
    return [{code: RunCode.missing}];
  }
  try {
    if (isHotUpdate(copy) && !(await isWhole(copy))) {
      if (!builtin) throw new Error('The update has not arrived yet');
      copy = builtin;
    }
    await inTime(runCopy(copy));
    runningCopies.set(key, copy);
    fetchUpdates(known);
    return [{code: RunCode.ran}, copy, fromAppBuild ? update : undefined];
  } catch (error) {
    console.error(`The bundle "${key}" didn't run`, error);
    // The files may have been replaced by a newer release.
    void readNewestBundles();
    if (error instanceof NewerRelease) throw error;
    if (isHotUpdate(copy)) failedRuns.set(urlOf(copy), (failedRuns.get(urlOf(copy)) ?? 0) + 1);
    const code = error instanceof HashMismatch ? RunCode.hashNotMatch : RunCode.failed;
    return [{code, message: String(error)}, copy, fromAppBuild ? update : undefined];
  }
}

/** `done` is always called, and never before this function has returned. */
async function runAndTell(key: string | Promise<string>, options: RunOptions, done: RunCallback) {
  const failed = (error: unknown): Parameters<RunCallback> => [
    {code: error instanceof NewerRelease ? RunCode.newerRelease : RunCode.missing, message: String(error)},
  ];
  const answer = (async () => answerRun(await key, options))();
  done(...(await answer.catch(failed)));
}

const assembled = (copy: BundleManifest): AssembledBundle => ({
  hash: copy.hash,
  apply_common_hash: copy.apply_common_hash,
  bundle_version: copy.bundle_version,
  from: isHotUpdate(copy) ? 'Library' : 'App',
  hasLoaded: runningCopies.has(copy.name),
  status: activeApp === copy.name ? 'active' : '',
});

/** The bundle for a key such as "crm_homepage", under which an app is run for the components of one page. */
async function componentBundleOf(key: string): Promise<string> {
  // The home page's cards of the local services are a bundle of their own.
  if (key === 'local_life') return 'local_life_homepage';
  const {builtin, hot} = await inTime(knownBundles());
  const names = Object.keys({...builtin, ...hot});
  return names.includes(key) ? key : (names.find(name => key.startsWith(`${name}_`)) ?? key);
}

/** The bundle that is running at this moment, to which everything that is now registered belongs. */
export const bundleInRun = () => runningNow;

export const AppManager = {
  async runAppWithOption(key: string, options: RunOptions, done: RunCallback) {
    await runAndTell(key, options, done);
    await readNewestBundles();
  },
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
      // The host has no bundle with a hash: its version stands for it.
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
  /** Fetches all hot updates again, without the browser's cache. */
  async clearCache() {
    const {hot} = await refreshCatalog();
    const files = Object.values(hot).flatMap(copy =>
      Object.keys(copy.integrity).map(file => new URL(file, folderOf(copy))),
    );
    await Promise.all(files.map(url => fetch(url, {cache: 'reload'})));
  },
};
