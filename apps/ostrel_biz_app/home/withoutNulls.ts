import {withoutAbsent} from '@library/shared/http';

/** Removes fields that are null, for cards that expect them to be missing. Lists keep their length. */
export function withoutNulls<Answer>(answer: Answer): Answer {
  if (Array.isArray(answer)) return answer.map(withoutNulls) as Answer;
  if (typeof answer !== 'object' || answer === null) return answer;
  const given = Object.entries(withoutAbsent(answer));
  return Object.fromEntries(given.map(([name, value]) => [name, withoutNulls(value)])) as Answer;
}
