import {latest} from '@library/core/latest';
import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {userInstance} from '@library/common/session';
import {commonApis} from './api';
import {type EnumMap, enumMapDefaultValue, formatEnumMap, type RecordTypeItem, SystemEnumKey} from './enums';
import {describeUser} from './events';
import {showFailure} from './look/showFailure';

export type StartUp = {
  readonly phase: 'waiting' | 'ready' | 'failed' | 'retrying';
  readonly enumMap: EnumMap;
  readonly recordTypes: readonly RecordTypeItem[];
};

const nothing: StartUp = {phase: 'waiting', enumMap: enumMapDefaultValue, recordTypes: []};

/** What every page needs of the back end. It is kept for the run, so that a page opened later shows its rows at once. */
export const startUp = new StoreEmitter(nothing);

const loads = latest();
let running: Promise<void> | undefined;
onUserReset(() => {
  loads.cancel();
  running = undefined;
  startUp.emit(nothing);
});

async function load() {
  const isLatest = loads.start();
  if (startUp.value.phase === 'failed') startUp.emit({...startUp.value, phase: 'retrying'});
  try {
    const [lists, recordTypes] = await Promise.all([
      commonApis.getEnums({enumType: SystemEnumKey}),
      commonApis.getRecordType({}),
    ]);
    if (!isLatest()) return;
    startUp.emit({phase: 'ready', enumMap: formatEnumMap(lists), recordTypes});
    describeUser(userInstance.getInfo());
  } catch (error) {
    // Lists that are known already stay in use.
    if (!isLatest() || startUp.value.phase === 'ready') return;
    startUp.emit({...startUp.value, phase: 'failed'});
    showFailure(error);
  }
}

/** A second call joins a load that is under way. */
export function loadStartUp(): Promise<void> {
  if (running) return running;
  const mine = load().finally(() => {
    if (running === mine) running = undefined;
  });
  running = mine;
  return mine;
}
