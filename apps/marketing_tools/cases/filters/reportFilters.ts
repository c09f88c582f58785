import {caseEvents} from '../../analytics/caseEvents';
import type {CaseFilterConfig} from './config';

const codesOf = (codes: readonly number[]) =>
  codes.length === 0 || codes.join() === '-1' ? 'all' : codes.join();

/** Reports a new choice of filters. For filters without a header analytics gets the former choice. */
export function reportFilters({city, sort, filter}: Partial<CaseFilterConfig>, before: CaseFilterConfig) {
  if (city) caseEvents.collectCitySelect(city.value);
  if (sort) caseEvents.collectChangeCaseHubListOrder(sort.name);
  if (filter) {
    const {caseType, caseStyle, precision} = before.filter;
    caseEvents.collectChangeCaseHubListFilter(codesOf(caseType), codesOf(caseStyle), precision);
  }
}
