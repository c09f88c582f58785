import {errorReport} from '@library/common/monitoring';
import type {EnumLists, SystemEnumItem} from '@library/shared/enums';
import {call, getHttpError} from '@library/shared/http';
import {createContext, useContext} from 'react';
import {strategyApi, strategyGeneralApi, type StrategyUser} from '../api/strategies';
import {describeUser} from '../events';

const ENUM_TYPE = [
  'strategyType',
  'strategyCategory',
  'strategyBusinessIndustry',
  'strategyCustomerType',
  'strategyMarketingScenario',
  'strategyProductType',
  'strategyCustomerLevel',
  'strategyMerchantType',
  'strategyOpenType',
  'strategyOperationTag',
  'outsideVisible',
];

export type StartUp = {
  userInfo: NonNullable<StrategyUser['authEmployee']>;
  enumMap: EnumLists;
  /** The user's industries from the first level down. A user without any may not use the library. */
  industryTree: readonly SystemEnumItem[];
};

export const nothing: StartUp = {userInfo: {}, enumMap: {}, industryTree: []};

/** Loads the data that all pages need: at each opening of the app, as the user's industries may have changed since. */
export async function loadStartUp(): Promise<StartUp> {
  try {
    const [user, enums, tree] = await Promise.all([
      call(strategyGeneralApi.getUserInfo),
      call(strategyGeneralApi.getSysEnums, {enumType: ENUM_TYPE}),
      call(strategyApi.getStrategyIndustryTree),
    ]);
    const industryTree = tree ?? [];
    // Only a missing or empty list means that the user has no rights; any other answer is a failure.
    if (!Array.isArray(industryTree)) throw new Error('The industries are no list');
    if (user) describeUser(user);
    return {userInfo: user?.authEmployee ?? {}, enumMap: enums?.enumMap ?? {}, industryTree};
  } catch (error) {
    errorReport(error, {position: 'strategy_app_init', ...getHttpError(error)});
    throw error;
  }
}

export type AppContextValue = StartUp & {isLoading: boolean; hasFailed: boolean; reload: () => void};

export const AppContext = createContext<AppContextValue>({
  ...nothing,
  isLoading: true,
  hasFailed: false,
  reload() {},
});

export function useApp() {
  const app = useContext(AppContext);
  /** The label of a first-level code; empty for an unknown one. */
  const getEnumLabel = (name: string, code: unknown) =>
    app.enumMap[name]?.find(item => item.code === code)?.desc ?? '';
  return {...app, getEnumLabel};
}
