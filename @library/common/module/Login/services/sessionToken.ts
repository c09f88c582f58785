import {askTwice, BackendFailure, failureText} from '@library/common/http';

/** A session, or the path to one: an answer without data is the envelope itself. */
export const textOf = (answer: unknown): string => (typeof answer === 'string' ? answer : '');

const NOTHING_TO_SAY = '登录出错，建议尝试其他方式登录';

/** What an answer says of a failure. */
export const describeAnswer = (answer: unknown) => failureText(answer, NOTHING_TO_SAY);

/**
 * One after the user has done his part: a connection that breaks once, as on the way back from the
 * messenger, doesn't send him for another code. What the back end refuses stays refused.
 */
export const takeLastStep = <Answer>(step: () => Promise<Answer>) => askTwice(step, isRefused);

const isRefused = (error: unknown) =>
  !(error instanceof Error) || (error instanceof BackendFailure && error.kind === 'refused');
