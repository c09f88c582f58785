import {
  dateFilterProcessor,
  type FilterValues,
  otherFilterProcessor,
  replaceFormValues,
  sanityCheckReducer,
  sortValProcessor,
} from '@library/shared/filters';
import {getTimeValue} from './periods';

export type RequestRules = {
  /** What the back end calls those fields of the filter's form that have another name there. */
  filterNames?: Readonly<Record<string, string>>;
  /** Plans are asked for with their days also today; the other lists have an endpoint for that. */
  datesToday?: boolean;
};

const filterProcessor = (names: Readonly<Record<string, string>>, form: FilterValues = {}) => {
  const ownNames = Object.fromEntries(Object.keys(form).map(name => [name, name]));
  return otherFilterProcessor({...ownNames, ...names}, form);
};

/**
 * What is chosen above a list or on a detail page as fields of a request that is sent now: `date`, `sort` and
 * `filter` by their rules, all else, such as an id, as it is.
 */
export const requestFields = (
  values: FilterValues,
  {filterNames = {}, datesToday = false}: RequestRules = {},
): object =>
  replaceFormValues(sanityCheckReducer(values), {
    date: {
      processor: dateFilterProcessor,
      option: {dateMap: getTimeValue(datesToday ? [] : ['TODAY']), startKey: 'beginDate', endKey: 'endDate'},
    },
    sort: {processor: sortValProcessor, option: {sortKey: 'sortDir', fieldKey: 'sortField'}},
    filter: {processor: filterProcessor, option: filterNames},
  });
