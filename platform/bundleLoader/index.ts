import {fetchFiles} from '../modules';
import {mayRestart, NewerRelease} from '../release';
import {folderOf, isHotUpdate, isOfThisRelease, knownBundles, refreshCatalog, urlOf} from './catalog';
import {arrivedUpdate, fetchUpdates, HashMismatch, isWhole} from './hotUpdates';
import {type AssembledBundle, type BundleManifest, type RunCallback, RunCode, type RunOptions} from './types';

export type * from './types';
export {RunCode} from './types';

const LONGEST_RUN = 20_000;

/** The copy of each bundle that has run. A bundle runs once: later runs are answered with this copy. */
const runningCopies = new Map<string, BundleManifest>();
/** Copies that broke while they ran are asked for under another address: browsers remember the failure. */
const failedRuns = new Map<string, number>();
const runs = new Map<string, Promise<void>>();
let activeApp = 'ostrel_app';

/** One bundle runs at a time, so that what is registered meanwhile is known to be its own. */
let turn: Promise<unknown> = Promise.resolve();
let runningNow = '';

async function importCopy(copy: BundleManifest, url: string) {
  runningNow = copy.name;
  try {
    await import(/* @vite-ignore */ url);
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

/** All who ask for a copy wait for the same run. */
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

/** Has the newest list of bundles read while nobody waits for it: what it brings is taken up at the next opening. */
export const readNewestBundles = () => refreshCatalog().then(fetchUpdates, () => {});

/** Nobody waits for a hot update: the copy that is there runs, and the newer one from the next start on. */
async function answerRun(key: string, {fromAppBuild = false}: RunOptions): Promise<Parameters<RunCallback>> {
  // The host runs already.
  if (key === 'ostrel_app') return [{code: RunCode.ran}];

  const known = await inTime(knownBundles());
  // The key may come from a link.
  const copyIn = (channel: 'builtin' | 'hot') =>
    Object.hasOwn(known[channel], key) ? known[channel][key] : undefined;
  const [builtin, newer] = [copyIn('builtin'), copyIn('hot')];
  if (builtin && !isOfThisRelease(builtin) && mayRestart())
    throw new NewerRelease(`There is a newer "${key}"`);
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
    // The files may have others in their place by now.
    void readNewestBundles();
    if (error instanceof NewerRelease) throw error;
    if (isHotUpdate(copy)) failedRuns.set(urlOf(copy), (failedRuns.get(urlOf(copy)) ?? 0) + 1);
    const code = error instanceof HashMismatch ? RunCode.hashNotMatch : RunCode.failed;
    return [{code, message: String(error)}, copy, fromAppBuild ? update : undefined];
  }
}

/** Always answers, and never before the caller has gone on. */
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

/** For one page's components an app is run as "crm_homepage". */
async function componentBundleOf(key: string): Promise<string> {
  // The local services' cards come without the app that they belong to.
  if (key === 'local_life') return 'local_life_homepage';
  const {builtin, hot} = await inTime(knownBundles());
  const names = Object.keys({...builtin, ...hot});
  return names.includes(key) ? key : (names.find(name => key.startsWith(`${name}_`)) ?? key);
}

/** The bundle that runs at this moment: what it registers is its own. */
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
    const {hot} = await refreshCatalog();
    const files = Object.values(hot).flatMap(copy =>
      Object.keys(copy.integrity).map(file => new URL(file, folderOf(copy))),
    );
    await Promise.all(files.map(url => fetch(url, {cache: 'reload'})));
  },
};
