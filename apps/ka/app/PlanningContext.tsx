import {latest} from '@library/core/latest';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import type {EnumLists} from '@library/shared/enums';
import {call, listOf} from '@library/shared/http';
import {createContext, type ReactNode, useContext, useEffect} from 'react';
import {orNothing} from '../api/orNothing';
import {type IndexConfigItem, indexApi} from '../projects/api';
import {settings} from '../settings';
import {generalApi} from './api';
import {ownNamesOf} from './ownNames';

export type PlanningContextValue = {
  /** True until the first load has ended, even if it failed. */
  readonly initLoading: boolean;
  readonly isFrontLineSale: boolean;
  /** The choices that the user's business lines work with, by our names for their lists. */
  readonly planningEnums: EnumLists;
  readonly indexConfig: readonly IndexConfigItem[];
  readonly indexConfigMap: Readonly<Record<string, IndexConfigItem>>;
};

const nothing: PlanningContextValue = {
  initLoading: true,
  isFrontLineSale: true,
  planningEnums: {},
  indexConfig: [],
  indexConfigMap: {},
};

/** Lent components stand outside of the app's root and get these default values. */
export const PlanningContext = createContext(nothing);

/** Each page that uses the context asks again for what had failed. */
export function usePlanningContext() {
  useEffect(() => {
    if (isIncomplete) void loadPlanning();
  }, []);
  return useContext(PlanningContext);
}

/** Leaves out choices that are meant for other departments only. */
export const initEnumStore = (
  {enumMap = {}}: {enumMap?: EnumLists | null},
  businessLines: Readonly<Record<string, boolean>>,
): EnumLists =>
  Object.fromEntries(
    Object.entries(enumMap ?? {}).flatMap(([type, items]) => {
      const meant = listOf<(typeof items)[number]>(items).filter(({extMap}) => {
        const departments = extMap?.belongDepartmentIds;
        return !departments || departments.some(id => businessLines[String(id)]);
      });
      return ownNamesOf(settings.enumTypes, type).map(name => [name, meant]);
    }),
  );

/** Kept for the run, like `startUp`. */
const planning = new StoreEmitter(nothing);
const loads = latest();
let isIncomplete = false;
onUserReset(() => {
  isIncomplete = false;
  loads.cancel();
  planning.emit(nothing);
});

const indexesOf = (indexConfig: readonly IndexConfigItem[]) => ({
  indexConfig,
  indexConfigMap: Object.fromEntries(indexConfig.map(item => [item.indexKey, item])),
});

export async function loadPlanning(): Promise<void> {
  const isLatest = loads.start();
  isIncomplete = false;
  const [enums, isSale, indexes, lines] = await Promise.all([
    orNothing(call(generalApi.getSysEnums, {enumType: Object.values(settings.enumTypes)})),
    orNothing(call(generalApi.getIsFrontLineSale)),
    orNothing(call(indexApi.getDataIndexConfig)),
    orNothing(call(generalApi.getBusinessLine)),
  ]);
  if (!isLatest()) return;
  isIncomplete = !(enums && isSale && indexes && lines);
  // What may be shown depends on the business lines: without them nothing is taken over, and the former values stay.
  planning.emit({
    ...planning.value,
    initLoading: false,
    ...(lines && {
      ...(isSale && {isFrontLineSale: isSale.data ?? true}),
      ...(enums && {planningEnums: initEnumStore(enums.data ?? {}, lines.data ?? {})}),
      ...(indexes && indexesOf(listOf<IndexConfigItem>(indexes.data))),
    }),
  });
}

export function PlanningContextWrapper({children}: {children: ReactNode}) {
  useEffect(() => void loadPlanning(), []);
  return <PlanningContext.Provider value={useEmitterState(planning)}>{children}</PlanningContext.Provider>;
}
