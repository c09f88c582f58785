import {StoreEmitter} from '@library/core/store';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {oncePerUser} from '@library/shared/data';
import {commonApis} from './api';
import {type EnumMap, enumMapDefaultValue, formatEnumMap, type RecordTypeItem, SystemEnumKey} from './enums';
import {showFailure} from './look/showFailure';

export type StartUp = {
  readonly phase: 'waiting' | 'ready' | 'failed' | 'retrying';
  readonly enumMap: EnumMap;
  readonly recordTypes: readonly RecordTypeItem[];
};

const nothing: StartUp = {phase: 'waiting', enumMap: enumMapDefaultValue, recordTypes: []};

/** The data that all pages need. They are kept for the run, so that later pages show their rows at once. */
export const startUp = new StoreEmitter(nothing);

onUserReset(() => startUp.emit(nothing));

export const loadStartUp = oncePerUser(
  async () => {
    const isSameUser = rememberUser();
    if (startUp.value.phase === 'failed') startUp.emit({...startUp.value, phase: 'retrying'});
    try {
      const [lists, recordTypes] = await Promise.all([
        commonApis.getEnums({enumType: SystemEnumKey}),
        commonApis.getRecordType({}),
      ]);
      if (!isSameUser()) return;
      startUp.emit({phase: 'ready', enumMap: formatEnumMap(lists), recordTypes});
    } catch (error) {
      // After a failure the lists of an earlier load stay in use.
      if (!isSameUser() || startUp.value.phase === 'ready') return;
      startUp.emit({...startUp.value, phase: 'failed'});
      showFailure(error);
    }
  },
  // Not kept: each opening of the app loads newer data.
  {isKept: () => false},
);
