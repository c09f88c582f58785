import type {Id} from '@library/core/id';
import {agency} from './client';

export type AgencyUser = {
  /** The user's rights: "func.optimize.write" is the one to change plans. */
  authCodes?: readonly string[];
  employeeId?: Id;
  employeeName?: string;
  /** 0 works for the company itself, 1 for an agency. */
  employeeType?: number;
  companyId?: Id;
  companyName?: string;
};

/** The salesperson who looks after the agency. */
export type LeaderSale = {
  leaderSaleId?: Id;
  leaderSaleName?: string;
  leaderSaleDepId?: Id;
  leaderSaleDepName?: string;
};

export const userApis = {
  fetchUserInfo: agency.operation<object, AgencyUser>('/user/user-info/', {method: 'GET'}),
  fetchLeaderSale: agency.operation<object, LeaderSale>('/user/leader-sale', {method: 'GET'}),
  /** Records that a user has gone on to the ad platform's app with a plan. */
  saveUserLog: agency.operation<{userId: Id; advid: Id; planid: Id}>('/app/log/redirect', {body: 'json'}),
};
