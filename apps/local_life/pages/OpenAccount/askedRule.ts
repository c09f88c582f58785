import type {FormModel, Verdict} from '@library/shared/forms';
import {BackendFailure, failureText, hasNoRights} from '@library/shared/http';
import {Toast} from 'vantel';
import {trimTexts} from './trimTexts';

export type Question<Values extends object, Asked> = {
  form: FormModel<Values>;
  name: keyof Values;
  /** The fields of the question. An answer counts only if they haven't changed since. */
  asked: (values: Values) => Asked;
  /** Returns the reason why the value is refused, if it is. If it fails, the value isn't accepted, either. */
  ask: (asked: Asked) => Promise<Verdict>;
  emptyText?: string;
  failedText?: string;
};

type Answer = {text: Verdict; isRefused: boolean};

const isRefusal = (error: unknown) =>
  error instanceof BackendFailure && error.kind === 'refused' && error.code !== undefined;

/**
 * A rule that asks the back end. A refused value is removed from the field, which shows the reason. If there was no
 * answer, the value stays and is asked about again.
 */
export function askedRule<Values extends object, Asked>(question: Question<Values, Asked>) {
  const {form, name, asked, ask, emptyText, failedText} = question;
  const running = new Map<string, Promise<Answer>>();
  let refusal: Verdict;

  const answerTo = async (fields: Asked): Promise<Answer> => {
    try {
      return {text: await ask(fields), isRefused: true};
    } catch (error) {
      // The host shows missing rights on a page of its own.
      if (hasNoRights(error)) throw error;
      return {text: failureText(error, failedText), isRefused: isRefusal(error)};
    }
  };
  /** One press can leave the field and continue, which would ask the same question twice. */
  function askOnce(key: string, fields: Asked) {
    const answer = running.get(key) ?? answerTo(fields).finally(() => running.delete(key));
    running.set(key, answer);
    return answer;
  }

  async function rule(): Promise<Verdict> {
    const values = trimTexts(form.values());
    if (!values[name]) return refusal ?? emptyText;
    const fields = asked(values);
    const key = JSON.stringify(fields);
    refusal = undefined;
    const {text, isRefused} = await askOnce(key, fields);
    if (JSON.stringify(asked(trimTexts(form.values()))) !== key) return rule();
    if (text === undefined) return undefined;
    Toast.show(text);
    if (isRefused) {
      refusal = text;
      form.set({[name]: ''} as Partial<Values>);
    }
    return text;
  }
  return {
    rule,
    /** Forgets the refusal: the empty field then fails only for being empty. */
    forget: () => void (refusal = undefined),
  };
}
