import type {FormModel, Verdict} from '@library/shared/forms';
import {BackendFailure, failureText, hasNoRights} from '@library/shared/http';
import {Toast} from 'vantel';
import {trimTexts} from './trimTexts';

export type Question<Values extends object, Asked> = {
  form: FormModel<Values>;
  name: keyof Values;
  /** What the back end is told. An answer counts only while the form still says the same. */
  asked: (values: Values) => Asked;
  /** Answers why the value is refused, if it is. After a failure it isn't accepted either. */
  ask: (asked: Asked) => Promise<Verdict>;
  emptyText?: string;
  failedText?: string;
};

type Answer = {text: Verdict; isRefused: boolean};

const isRefusal = (error: unknown) =>
  error instanceof BackendFailure && error.kind === 'refused' && error.code !== undefined;

/**
 * A rule that asks the back end. What is refused is taken out of the field, where the reason stays; what nobody has
 * judged stays, too, and is asked for again.
 */
export function askedRule<Values extends object, Asked>(question: Question<Values, Asked>) {
  const {form, name, asked, ask, emptyText, failedText} = question;
  const running = new Map<string, Promise<Answer>>();
  let refusal: Verdict;

  const answerTo = async (fields: Asked): Promise<Answer> => {
    try {
      return {text: await ask(fields), isRefused: true};
    } catch (error) {
      // The host says so on a page of its own.
      if (hasNoRights(error)) throw error;
      return {text: failureText(error, failedText), isRefused: isRefusal(error)};
    }
  };
  /** The user leaves the field and goes on at the same moment: that is one question. */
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
      form.preset({[name]: ''} as Partial<Values>);
    }
    return text;
  }
  return {
    rule,
    /** From now on the empty field is just empty. */
    forget: () => void (refusal = undefined),
  };
}
