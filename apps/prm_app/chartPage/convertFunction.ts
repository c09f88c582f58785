import {isRecord} from '@library/core/isRecord';

/** Replaces functions by their source text, from which the chart page makes functions again. */
export function convertFunction(value: unknown): unknown {
  if (!value) return value;
  if (Array.isArray(value)) return value.map(convertFunction);
  if (typeof value === 'function') return String(value);
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, convertFunction(entry)]));
}
