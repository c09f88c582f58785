/** A session, or the path to one: an answer without data is the envelope itself. */
export const textOf = (answer: unknown): string => (typeof answer === 'string' ? answer : '');

const NOTHING_TO_SAY = '登录出错，建议尝试其他方式登录';

/** What an answer says of a failure. Its data may be a session: that is never shown. */
export function describeAnswer(answer: object | null | undefined): string {
  const {data: _data, ...rest} = (answer ?? {}) as {data?: unknown};
  return Object.keys(rest).length > 0 ? JSON.stringify(rest) : NOTHING_TO_SAY;
}
