import {userInstance} from '@library/common/session';
import type {ComponentType} from 'react';
import {CaseResultList} from '../cases/CaseResultList';
import {MaterialSearchTab} from '../materials/MaterialSearchTab';
import type {LocalSearchTabProps} from './types';

type TabTexts = {
  key: string;
  tabName: string;
  /** The field with a result's title, for reports. */
  titleKey?: string;
};
export type SearchTab = TabTexts &
  (
    | {component: ComponentType<LocalSearchTabProps>}
    /** The code of a list that another app lends. */
    | {componentCode: string}
  );

const CUSTOMER_DATA = {componentCode: 'CDP_NATIVE_APP_SEARCH_LIST'};

/** All tabs, in their order. */
const tabConfig: readonly SearchTab[] = [
  {key: 'company', tabName: '全量客户', ...CUSTOMER_DATA},
  {key: 'strategy', tabName: '策略盒子', componentCode: 'STRATEGY_APP_STRATEGY_LIST'},
  {key: 'PKT', tabName: 'Pellumo课堂', titleKey: 'title', component: MaterialSearchTab},
  {key: 'YXBD', tabName: '营销宝典', titleKey: 'title', component: MaterialSearchTab},
  {key: 'CANTLE', tabName: '案例大全', titleKey: 'title', component: CaseResultList},
  {key: 'poi', tabName: 'POI', ...CUSTOMER_DATA},
  {key: 'uid', tabName: 'UID', ...CUSTOMER_DATA},
];

function hiddenTabs(): readonly string[] {
  if (userInstance.isAuditorRole) return ['company', 'poi', 'uid', 'strategy'];
  return userInstance.isNewHomePageBeta ? ['CANTLE'] : ['strategy'];
}

/** The tabs that the signed-in user may see. */
export function userTabs() {
  const hidden = hiddenTabs();
  return tabConfig.filter(({key}) => !hidden.includes(key));
}
