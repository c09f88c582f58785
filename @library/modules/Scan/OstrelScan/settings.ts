import {fetchCaller} from '@library/common/http';
import {KESTRY_SCAN_DISPATCH_SETTINGS} from '@library/common/http/paths';
import {isRecord} from '@library/core/isRecord';
import {Toast} from 'vantel';
import type {ScanDispatchSettings} from './rules';

const FIELDS = ['custom', 'veskConfig', 'web', 'appLink'];

/** The rules are the same for all users, so they are kept until the app closes. */
let held: ScanDispatchSettings | undefined;

async function refresh() {
  const answer: unknown = await fetchCaller
    .get(KESTRY_SCAN_DISPATCH_SETTINGS, {isUnasked: true})
    .catch(() => undefined);
  // The portal's client gives the whole body if there are no data, so the fields are checked.
  if (isRecord(answer) && FIELDS.some(field => field in answer)) held = answer;
}

let isWaiting = false;

/** Removes the loading toast, when the rules are there or the user has left the page. */
export function stopWaiting() {
  if (isWaiting) Toast.remove();
  isWaiting = false;
}

/** The first code waits for the rules. If they can't be loaded, it is handled without them. */
export async function readScanSettings(): Promise<ScanDispatchSettings> {
  if (held) {
    void refresh();
    return held;
  }
  isWaiting = true;
  Toast.loading({content: '正在识别', duration: 0});
  await refresh();
  stopWaiting();
  return held ?? {};
}
