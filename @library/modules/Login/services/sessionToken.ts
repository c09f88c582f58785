import {askTwice, BackendFailure, failureText} from '@library/common/http';

/**
 * The text of an answer, such as a session; empty if the answer has no data, because the portal's client then gives the
 * whole body.
 */
export const textOf = (answer: unknown): string => (typeof answer === 'string' ? answer : '');

const NOTHING_TO_SAY = '登录出错，建议尝试其他方式登录';

/** The text for a failed answer. */
export const describeAnswer = (answer: unknown) => failureText(answer, NOTHING_TO_SAY);

/**
 * Runs the last step of a sign-in, and repeats it after a broken connection, which often happens on the way back from
 * the messenger. Otherwise the user would need another code.
 */
export const takeLastStep = <Answer>(step: () => Promise<Answer>) => askTwice(step, isRefused);

const isRefused = (error: unknown) =>
  !(error instanceof Error) || (error instanceof BackendFailure && error.kind === 'refused');
