import type {Found, SearchAnswer} from '../../../apps/agent/api/search';
import {type Call, strict} from '../../backend';
import {agencyPlans} from '../../world/agency';
import {accountsOf} from './lists';

/** The entries with the keyword in their name or as their id, each once. */
function find(all: readonly Found[], keyword: string): Found[] {
  const found = all.filter(({id, name}) => name.includes(keyword) || String(id) === keyword);
  return [...new Map(found.map(({id, name}) => [String(id), {id, name}])).values()];
}

const search = (call: Call): SearchAnswer => {
  const keyword = (call.query['keyword'] ?? '').trim();
  const accounts = accountsOf(call);
  if (!keyword) return {companies: [], advertisers: [], ads: []};
  return {
    companies: find(
      accounts.map(({company}) => company),
      keyword,
    ),
    advertisers: find(accounts, keyword),
    ads: find(agencyPlans(call.world, call.person.agent), keyword),
  };
};

export const found = {'GET /optimize/adv-manage/adv-list/app-search': strict({keyword: 'any'}, search)};
