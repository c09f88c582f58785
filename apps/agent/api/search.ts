import type {Id} from '@library/core/id';
import {agency} from './client';

export type Found = {id: Id; name: string};
export type SearchAnswer = {
  companies?: readonly Found[];
  advertisers?: readonly Found[];
  ads?: readonly Found[];
};

export const agentSearchApis = {
  search: agency.operation<Readonly<Record<string, string>>, SearchAnswer>(
    '/optimize/adv-manage/adv-list/app-search',
    {
      method: 'GET',
    },
  ),
};
