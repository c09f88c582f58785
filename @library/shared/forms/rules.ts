import type {Rule} from './formModel';

const isBlank = (value: unknown) =>
  value === undefined ||
  value === null ||
  (typeof value === 'string' && value.trim() === '') ||
  (Array.isArray(value) && value.length === 0);

/** "No" and 0 are answers; blanks alone are none. */
export const required =
  (message: string): Rule<unknown> =>
  value =>
    isBlank(value) ? message : undefined;

/** An empty field keeps it. */
export const matches =
  (pattern: RegExp, message: string): Rule<unknown> =>
  value =>
    isBlank(value) || String(value).search(pattern) >= 0 ? undefined : message;

/** An address, for all forms: names and hosts may be written in Chinese. */
export const EMAIL = /^[\w.\u4E00-\u9FA5-]+@[\w.\u4E00-\u9FA5-]+\.[A-Za-z\u4E00-\u9FA5]+$/;
