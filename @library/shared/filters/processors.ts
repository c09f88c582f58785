import {type DateInput, writeDate} from '@library/shared/dates';
import type {FilterValues} from './model';

// Processors turn the values of a filter bar into the fields of a request.

type Fields = Record<string, unknown>;
/** Turns one value into fields; `undefined` adds none. */
type ProcessRule = {processor: (option: never, value: never) => Fields | undefined; option?: unknown};
export type ProcessRules = Readonly<Record<string, ProcessRule>>;

/** Values without a rule keep their name; of fields with the same name the later one counts. */
export function replaceFormValues(values: FilterValues, rules: ProcessRules): Fields {
  const fields = Object.entries(values).map(([key, value]) => {
    const rule = Object.hasOwn(rules, key) ? rules[key] : undefined;
    return rule ? rule.processor((rule.option ?? {}) as never, value as never) : {[key]: value};
  });
  return Object.assign({}, ...fields) as Fields;
}

const orders: Readonly<Record<string, number>> = {descend: 1, ascend: 2};

/** "create_time__descend" becomes a list with the key and a code for the direction. */
export function formatOrderInfo(
  {orderByName = 'order_by', splitStr = '__'}: {orderByName?: string; splitStr?: string},
  value: string | undefined,
): Fields | undefined {
  if (!value) return undefined;
  const [key, direction = ''] = value.split(splitStr);
  return {[orderByName]: [{key, order: orders[direction]}]};
}

/** "salesCost_descend" becomes a field for the key and one for the direction. */
export function sortValProcessor(
  {sortKey, fieldKey}: {sortKey: string; fieldKey: string},
  value: string | undefined,
): Fields | undefined {
  if (!value) return undefined;
  const [field, direction] = value.split('_');
  return {[fieldKey]: field, [sortKey]: direction};
}

export type DateFilterOption = {
  dateMap: Readonly<Record<string, readonly [DateInput, DateInput]>>;
  startKey: string;
  endKey: string;
  format?: string;
  formatStartValue?: (date: DateInput) => unknown;
  formatEndValue?: (date: DateInput) => unknown;
};

/** A choice such as "last 7 days" becomes its first and last day. */
export function dateFilterProcessor(
  {
    dateMap,
    startKey,
    endKey,
    format,
    formatStartValue = date => writeDate(date, format),
    formatEndValue = date => writeDate(date, format),
  }: DateFilterOption,
  value: string | undefined,
): Fields | undefined {
  const days = value && Object.hasOwn(dateMap, value) ? dateMap[value] : undefined;
  return days && {[startKey]: formatStartValue(days[0]), [endKey]: formatEndValue(days[1])};
}

/** A form's fields under the names of the request; others are left out. */
export const otherFilterProcessor = (
  names: Readonly<Record<string, string>>,
  value: Fields | undefined,
): Fields =>
  Object.fromEntries(
    Object.entries(names)
      .map(([key, name]) => [name, value?.[key]] as const)
      .filter(([, field]) => field !== undefined && field !== null),
  );
