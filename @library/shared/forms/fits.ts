import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';
import {toDate} from '@library/shared/dates';

/** Whether a stored value still has the form that the app expects. */
type Fit = (value: unknown) => boolean;

/** A check for each value of a form; `null` for values that aren't kept on purpose. */
export type Fits<Values> = {readonly [Name in keyof Values]-?: Fit | null};

export const isText = (value: unknown): value is string => typeof value === 'string';
/** A time that isn't over. */
export const isAhead = (value: unknown) => isText(value) && toDate(value) > new Date();
export const isFlag = (value: unknown): value is boolean => typeof value === 'boolean';
export const isId = (value: unknown): value is Id => isText(value) || typeof value === 'number';
export const isListOf = (isItem: Fit) => (value: unknown) => Array.isArray(value) && value.every(isItem);
/**
 * A record whose fields are kept one by one, because those that the user hasn't changed may be different by the time he
 * comes back.
 */
export const isSection = (value: unknown) => isRecord(value);
/** Fields that aren't named may be anything. */
export const isRecordOf = (fits: Readonly<Record<string, Fit>>) => (value: unknown) =>
  isRecord(value) && Object.entries(fits).every(([name, isFitting]) => isFitting(value[name]));
