import {
  type ChoiceCollection,
  dateFilterProcessor,
  type FilterValues,
  type FormCollection,
  otherFilterProcessor,
  replaceFormValues,
  sanityCheckReducer,
  sortValProcessor,
} from '@library/shared/filters';
import {getTimeValue} from './periods';

/** The filters above a list. `requestFields` translates all three; `Key` is what those of the form may be called. */
export type AgencyFilters<Key extends string> = {
  date: ChoiceCollection;
  sort: ChoiceCollection;
  filter: FormCollection<Key>;
};

export type RequestRules = {
  /** The back end's names for fields of the filter's form, where they differ. */
  filterNames?: Readonly<Record<string, string>>;
  /** Whether a request for today has its days, too: other lists have an endpoint for today. */
  datesToday?: boolean;
};

const filterProcessor = (names: Readonly<Record<string, string>>, form: FilterValues = {}) => {
  const ownNames = Object.fromEntries(Object.keys(form).map(name => [name, name]));
  return otherFilterProcessor({...ownNames, ...names}, form);
};

/**
 * The fields of a request, from what is chosen above a list or on a detail page. `date`, `sort` and `filter` are
 * converted by their rules, all other values stay as they are.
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
