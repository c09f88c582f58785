import {appStorage} from '@library/common/session';
import {useRequest} from '@library/shared/data';
import {useContext, useMemo, useRef, useState} from 'react';
import {ChoiceContext} from '../card/useCardRequest';
import {type DeptPath, formatDeptRequestParams} from '../home/departments';
import {type DateRangeValue, formatDateRangeParams} from '../../api';
import {checkSelection, type IndustryLevels, loadBelow, loadLevel} from './industryLevels';
import {type IndustryOption, type IndustrySelection, readSelection} from './selection';

export type IndustryOptionsQuery = DateRangeValue & {
  /** Of the card: its industries are kept beside its other filters. */
  storageKey: string;
  departmentList: DeptPath;
  /** What a card starts with, from what was stored and the industries that there are. */
  onSetDefault?: (stored: IndustrySelection, options: readonly IndustryOption[]) => IndustrySelection;
};

type Level = readonly [parent: number, children: readonly IndustryOption[]];

const noLevels: IndustryLevels = {first: [], below: new Map()};

/**
 * The industries in which the customers of a department spend in a period, and those among them that the user has
 * chosen. A choice outlasts the run. It is checked whenever the industries change; what he confirms meanwhile holds.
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
  // The same for loads that are under way. Nothing before the storage is read.
  const newest = useRef<IndustrySelection>(undefined);
  const isSettled = useRef(false);
  const [opened, setOpened] = useState<readonly {of: IndustryLevels; level: Level}[]>([]);

  const keep = (chosen: IndustrySelection) => {
    newest.current = chosen;
    setSelection(chosen);
  };
  // What can't be kept holds for the running page.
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
    loading,
    state,
  } = useRequest({
    request: load,
    defaultData: noLevels,
    trigger: [query],
    refresh: useContext(ChoiceContext),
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
    /** The selection may change yet: whoever asks for its figures waits. */
    industryLoading: loading,
    industryFailed: state.hasFailed,
    industryOptions,
    selectedIndustryList: selection,
    onSelectedIndustryListChange: (chosen: IndustrySelection) => {
      isSettled.current = true;
      keep(chosen);
      store(chosen);
    },
    /** Loads what lies below an industry, once. After a failure all that is missing is loaded first. */
    updateIndustryOptions: async (value?: number) => {
      if (state.hasFailed) return state.onRetry();
      const parent = levels.first.find(option => option.value === value);
      if (!parent || below.has(parent.value)) return undefined;
      // The client tells about a failure, and the next press asks again.
      const children = await loadLevel(query, parent).catch(() => undefined);
      if (!children) return undefined;
      return setOpened(old => [...old, {of: levels, level: [parent.value, children]}]);
    },
  };
}
export type IndustryChoice = ReturnType<typeof useIndustryOptions>;
