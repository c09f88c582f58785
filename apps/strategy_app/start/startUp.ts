import {errorReport} from '@library/common/monitoring';
import {oncePerUser} from '@library/shared/data';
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
  /** From the first level down. Who has no industry may not use the library. */
  industryTree: readonly SystemEnumItem[];
};

export const nothing: StartUp = {userInfo: {}, enumMap: {}, industryTree: []};

/** What all pages need. */
export const loadStartUp = oncePerUser(async (): Promise<StartUp> => {
  try {
    const [user, enums, tree] = await Promise.all([
      call(strategyGeneralApi.getUserInfo),
      call(strategyGeneralApi.getSysEnums, {enumType: ENUM_TYPE}),
      call(strategyApi.getStrategyIndustryTree),
    ]);
    // Only a list tells whether there are rights.
    if (!Array.isArray(tree)) throw new Error('The industries are no list');
    if (user) describeUser(user);
    return {userInfo: user?.authEmployee ?? {}, enumMap: enums?.enumMap ?? {}, industryTree: tree};
  } catch (error) {
    errorReport(error, {position: 'strategy_app_init', ...getHttpError(error)});
    throw error;
  }
});

export type AppContextValue = StartUp & {loading: boolean; hasFailed: boolean; reload: () => void};

export const AppContext = createContext<AppContextValue>({
  ...nothing,
  loading: true,
  hasFailed: false,
  reload() {},
});

export function useApp() {
  const app = useContext(AppContext);
  /** Of the first level; nothing for a code that the list doesn't have. */
  const getEnumLabel = (name: string, code: unknown) =>
    app.enumMap[name]?.find(item => item.code === code)?.desc ?? '';
  return {...app, getEnumLabel};
}
