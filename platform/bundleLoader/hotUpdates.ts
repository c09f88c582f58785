import {DeviceEventEmitter} from 'react-native-web';
import {whenIdle} from '../idle';
import {deviceStorage} from '../storage';
import {compareVersions} from '../versions';
import {folderOf} from './catalog';
import {type BundleCatalog, type BundleManifest, RunCode} from './types';

/** The hot updates whose files have arrived whole, in this run or an earlier one: the hash of each, by its name. */
const ARRIVED = 'ARRIVED_BUNDLES';
/** An update that has arrived lies in the browser's cache. When it is gone from there, the built-in copy runs. */
const LONGEST_CHECK = 3000;

export class HashMismatch extends Error {}

const checks = new Map<string, Promise<void>>();

const isNewer = (one: BundleManifest | undefined, other: BundleManifest | undefined) =>
  one !== undefined && (!other || compareVersions(one.bundle_version, other.bundle_version) > 0);

/** A hot update is downloaded code: nothing of it runs before every file is what the manifest says. */
async function checkFiles(copy: BundleManifest) {
  const folder = folderOf(copy);
  const integrity: Record<string, string> = {};
  const {sha256Of} = await import('../hashes');
  await Promise.all(
    Object.entries(copy.integrity).map(async ([file, expected]) => {
      const url = new URL(file, folder).href;
      const answer = await fetch(url);
      if (!answer.ok) throw new Error(`${file} can't be read (${answer.status})`);
      const bytes = new Uint8Array(await answer.arrayBuffer());
      if (`sha256-${btoa(String.fromCharCode(...sha256Of(bytes)))}` !== expected)
        throw new HashMismatch(file);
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

function check(copy: BundleManifest): Promise<void> {
  let work = checks.get(copy.hash);
  if (!work) {
    work = checkFiles(copy);
    checks.set(copy.hash, work);
    // What is wrong stays wrong; what didn't come may come yet.
    work.catch(error => error instanceof HashMismatch || checks.delete(copy.hash));
  }
  return work;
}

async function readArrived(): Promise<Record<string, string>> {
  try {
    return {...JSON.parse((await deviceStorage.getItem(ARRIVED)) ?? '{}')};
  } catch {
    return {};
  }
}

async function markArrived({name, hash}: BundleManifest) {
  await deviceStorage.setItem(ARRIVED, JSON.stringify({...(await readArrived()), [name]: hash}));
}

const hasArrived = async ({name, hash}: BundleManifest) => (await readArrived())[name] === hash;

async function fetchUpdate(copy: BundleManifest) {
  if (checks.has(copy.hash) || (await hasArrived(copy))) return;
  const tell = (code: number, message: string) =>
    DeviceEventEmitter.emit('ON_NATIVE_HOT_UPGRADE_FINISHED', {code, message, data: copy});
  try {
    await check(copy);
    await markArrived(copy);
    tell(RunCode.ran, 'success');
  } catch (error) {
    tell(error instanceof HashMismatch ? RunCode.hashNotMatch : RunCode.updateFailed, String(error));
  }
}

/** Fetches the updates that are new on this phone, while nobody waits for them: they are taken up later. */
export function fetchUpdates({builtin, hot}: BundleCatalog) {
  const fresh = Object.values(hot).filter(copy => isNewer(copy, builtin[copy.name]));
  if (fresh.length > 0) whenIdle(() => void fresh.forEach(fetchUpdate));
}

/** The update of a bundle that could take the place of a copy at once. */
export async function arrivedUpdate(
  update: BundleManifest | undefined,
  copy: BundleManifest | undefined,
): Promise<BundleManifest | undefined> {
  return update && isNewer(update, copy) && (await hasArrived(update)) ? update : undefined;
}

/** Whether an update that has arrived is still there and whole. One that was changed since is an error. */
export async function isWhole(update: BundleManifest): Promise<boolean> {
  const late = new Promise<false>(resolve => {
    setTimeout(() => resolve(false), LONGEST_CHECK);
  });
  const checked = check(update).then(
    () => true,
    error => {
      if (error instanceof HashMismatch) throw error;
      return false;
    },
  );
  return Promise.race([checked, late]);
}
