import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';

/** Tells whether a stored value still fits. */
type Fit = (value: unknown) => boolean;

/** By the names of a form's values, all of them: `null` for what isn't kept on purpose. */
export type Fits<Values> = {readonly [Name in keyof Values]-?: Fit | null};

export const isText = (value: unknown): value is string => typeof value === 'string';
export const isFlag = (value: unknown): value is boolean => typeof value === 'boolean';
export const isId = (value: unknown): value is Id => isText(value) || typeof value === 'number';
export const isListOf = (isItem: Fit) => (value: unknown) => Array.isArray(value) && value.every(isItem);
/** A record whose fields are kept one by one: what the user hasn't changed of it may be another by then. */
export const isSection = (value: unknown) => isRecord(value);
/** Its other fields may be anything. */
export const isRecordOf = (fits: Readonly<Record<string, Fit>>) => (value: unknown) =>
  isRecord(value) && Object.entries(fits).every(([name, isFitting]) => isFitting(value[name]));
