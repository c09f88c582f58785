import {appStorage} from '@library/common/session';
import {useRequest} from '@library/shared/data';
import {useMemo, useRef, useState} from 'react';
import {type DeptPath, formatDeptRequestParams} from '../home/departments';
import {type DateRangeValue, formatDateRangeParams} from '../../api';
import {checkSelection, type IndustryLevels, loadBelow, loadLevel} from './industryLevels';
import {type IndustryOption, type IndustrySelection, readSelection} from './selection';

export type IndustryOptionsQuery = DateRangeValue & {
  /** The key of the card's filters, beside which its industries are stored. */
  storageKey: string;
  departmentList: DeptPath;
  /** Gives the first selection, from the stored one and the available industries. */
  onSetDefault?: (stored: IndustrySelection, options: readonly IndustryOption[]) => IndustrySelection;
};

type Level = readonly [parent: number, children: readonly IndustryOption[]];

const noLevels: IndustryLevels = {first: [], below: new Map()};

/**
 * The industries in which a department's customers spend in a period, and the user's selection among them, which is
 * stored. It is checked whenever the industries change, but not if the user has confirmed another one meanwhile.
 */
export function useIndustryOptions({
  storageKey,
  departmentList,
  onSetDefault,
  ...period
}: IndustryOptionsQuery) {
  const key = `${storageKey}_INDUSTRY`;
  const query = {...formatDeptRequestParams(departmentList), ...formatDateRangeParams(period)};
  const [selection, setSelection] = useState<IndustrySelection>([]);
  // The newest selection for loads that are under way; `undefined` until the storage is read.
  const newest = useRef<IndustrySelection>(undefined);
  const isSettled = useRef(false);
  const [opened, setOpened] = useState<readonly {of: IndustryLevels; level: Level}[]>([]);

  const keep = (chosen: IndustrySelection) => {
    newest.current = chosen;
    setSelection(chosen);
  };
  // If the selection can't be stored, it holds for this page only.
  const store = (chosen: IndustrySelection) =>
    void appStorage.setItem(key, JSON.stringify(chosen)).catch(() => {});

  const load = async (signal: AbortSignal): Promise<IndustryLevels> => {
    if (!newest.current) {
      const stored = readSelection(await appStorage.getItem(key).catch(() => null));
      if (!newest.current) keep(stored);
    }
    const before = newest.current ?? [];
    const first = await loadLevel(query, undefined, {signal});
    if (first.length === 0) return noLevels;
    const wanted = isSettled.current ? before : (onSetDefault?.(before, first) ?? before);
    const levels = {first, below: await loadBelow(query, first, wanted, {signal})};
    if (!signal.aborted && newest.current === before) {
      isSettled.current = true;
      const checked = checkSelection(wanted, levels);
      keep(checked);
      store(checked);
    }
    return levels;
  };
  const {
    data: levels,
    isLoading,
    state,
  } = useRequest({
    request: load,
    defaultData: noLevels,
    trigger: [query],
  });

  const below = useMemo(
    () => new Map([...levels.below, ...opened.filter(({of}) => of === levels).map(({level}) => level)]),
    [levels, opened],
  );
  const industryOptions = useMemo(
    () => levels.first.map(option => ({...option, children: below.get(option.value) ?? []})),
    [levels, below],
  );

  return {
    /** While this is true, the selection may still change, and figures for it must wait. */
    industryLoading: isLoading,
    industryFailed: state.hasFailed,
    industryOptions,
    selectedIndustryList: selection,
    onSelectedIndustryListChange: (chosen: IndustrySelection) => {
      isSettled.current = true;
      keep(chosen);
      store(chosen);
    },
    /** Loads the industries below one, once. After a failure of the first load, it repeats that instead. */
    updateIndustryOptions: async (value?: number) => {
      if (state.hasFailed) return state.onRetry();
      const parent = levels.first.find(option => option.value === value);
      if (!parent || below.has(parent.value)) return undefined;
      // A toast tells of the failure, and the next press tries again.
      const children = await loadLevel(query, parent).catch(() => undefined);
      if (!children) return undefined;
      return setOpened(old => [...old, {of: levels, level: [parent.value, children]}]);
    },
  };
}
export type IndustryChoice = ReturnType<typeof useIndustryOptions>;
