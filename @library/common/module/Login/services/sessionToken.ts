import {failureText} from '@library/common/http';

/** A session, or the path to one: an answer without data is the envelope itself. */
export const textOf = (answer: unknown): string => (typeof answer === 'string' ? answer : '');

const NOTHING_TO_SAY = '登录出错，建议尝试其他方式登录';

/** What an answer says of a failure. */
export const describeAnswer = (answer: unknown) => failureText(answer, NOTHING_TO_SAY);
