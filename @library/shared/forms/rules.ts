import type {Rule} from './formModel';

const isBlank = (value: unknown) =>
  value === undefined ||
  value === null ||
  (typeof value === 'string' && value.trim() === '') ||
  (Array.isArray(value) && value.length === 0);

/** An empty list and a text of blanks count as missing; `false` and 0 are answers. */
export const required =
  (message: string): Rule<unknown> =>
  value =>
    isBlank(value) ? message : undefined;

/** An empty field passes. */
export const matches =
  (pattern: RegExp, message: string): Rule<unknown> =>
  value =>
    isBlank(value) || String(value).search(pattern) >= 0 ? undefined : message;

/** An email address, in which names and hosts may be Chinese. */
export const EMAIL = /^[\w.\u4E00-\u9FA5-]+@[\w.\u4E00-\u9FA5-]+\.[A-Za-z\u4E00-\u9FA5]+$/;
