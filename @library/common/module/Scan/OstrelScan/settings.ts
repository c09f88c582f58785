import {fetchCaller} from '@library/common/http';
import {KESTRY_SCAN_DISPATCH_SETTINGS} from '@library/common/http/paths';
import {isRecord} from '@library/core/isRecord';
import {Toast} from 'vantel';
import type {ScanDispatchSettings} from './rules';

const FIELDS = ['custom', 'veskConfig', 'web', 'appLink'];

/** Everybody's alike, so they stay for the run. */
let held: ScanDispatchSettings | undefined;

async function refresh() {
  const answer: unknown = await fetchCaller.get(KESTRY_SCAN_DISPATCH_SETTINGS).catch(() => undefined);
  // An answer without data is the envelope itself.
  if (isRecord(answer) && FIELDS.some(field => field in answer)) held = answer;
}

let isWaiting = false;

/** The user waits no longer: the rules are there, or he has left. */
export function stopWaiting() {
  if (isWaiting) Toast.remove();
  isWaiting = false;
}

/** Only the first code waits for the rules; without them it is dispatched all the same. */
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
