/** Stands in place of a missing value. */
export const MISSING = '--';

/** By the value's own tag: a date is a "Date", and no "Object". */
export const isType = (type: string, value: unknown): boolean =>
  Object.prototype.toString.call(value) === `[object ${type}]`;
export const isObject = (value: unknown): value is object => isType('Object', value);

export const isEmptyArray = (value: unknown): boolean => Array.isArray(value) && value.length === 0;
export const isEmptyObject = (value: unknown): boolean => isObject(value) && Object.keys(value).length === 0;

/** Whether there is something to show: 0 and false count, too. */
export const isValidValue = (value: unknown): boolean =>
  value !== undefined && value !== null && value !== '' && !isEmptyArray(value) && !isEmptyObject(value);

/** Leaves out empty fields. */
export const pickByNotEmptyValue = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => isValidValue(value))) as Partial<Fields>;

/** Editors put zero-width spaces into empty lines. */
export const removeZeroWidthStr = (text: string): string => text.replaceAll('\u200B', '');

/** The last department of "商业化-中国销售-美妆组". */
export const getLastLevelDeptName = (fullName?: string | null): string => fullName?.split('-').at(-1) ?? '';

// The rest stands ready: no page needs it yet.

export const isOddNum = (number: number): boolean => number % 2 !== 0;

type Step = (...values: any[]) => any;

/** Joins functions: each gets the result of the one before, the first gets all arguments. */
export const compose =
  (steps: readonly Step[]): Step =>
  (...given) => {
    const [first = (value: unknown) => value, ...rest] = steps;
    return rest.reduce((value, step) => step(value), first(...given));
  };
