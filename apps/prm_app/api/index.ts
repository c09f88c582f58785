import {adCostApi} from './adCosts';
import {brandApi} from './brand';
import {departmentApi, directDeptApi, productApi} from './consumption';
import {corribApi} from './corrib';
import {eCommerceApi} from './eCommerce';
import {channelApi} from './endpoints';
import {frameApi} from './frames';
import {industryApi} from './industries';
import {mcnApi} from './mcn';
import {rankingApi} from './rankings';
import {riskApi} from './risk';
import {scoreApi} from './scores';
import {searchApi} from './search';
import {selfOperationApi} from './selfOperation';
import {smallBusinessApi} from './smallBusiness';
import {taskApi} from './tasks';
import {ticketApi} from './tickets';
import {todayApi} from './today';

export * from './adCosts';
export * from './brand';
export * from './consumption';
export * from './corrib';
export * from './costDimensions';
export * from './dateRange';
export * from './eCommerce';
export * from './endpoints';
export * from './frames';
export * from './industries';
export * from './mcn';
export * from './options';
export * from './rankings';
export * from './risk';
export * from './roles';
export * from './scores';
export * from './search';
export * from './selfOperation';
export * from './smallBusiness';
export * from './tasks';
export * from './tickets';
export * from './today';
export type {Endpoint} from './client';

/** All operations of the channel's back end. */
export const channelMetricsApi = {
  ...adCostApi,
  ...brandApi,
  ...productApi,
  ...departmentApi,
  ...directDeptApi,
  ...corribApi,
  ...eCommerceApi,
  ...channelApi,
  ...frameApi,
  ...industryApi,
  ...mcnApi,
  ...rankingApi,
  ...riskApi,
  ...scoreApi,
  ...searchApi,
  ...selfOperationApi,
  ...smallBusinessApi,
  ...taskApi,
  ...ticketApi,
  ...todayApi,
};
