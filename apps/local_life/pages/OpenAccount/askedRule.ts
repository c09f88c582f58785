import type {FormModel, Verdict} from '@library/shared/forms';
import {failureText, hasNoRights} from '@library/shared/http';
import {Toast} from 'vantel';

export type Question<Values extends object, Asked> = {
  form: FormModel<Values>;
  name: keyof Values;
  /** What the back end is told. An answer counts only while the form still says the same. */
  asked: (values: Values) => Asked;
  /** Answers why the value is refused, if it is. A failure refuses it too. */
  ask: (asked: Asked) => Promise<Verdict>;
  emptyText?: string;
  failedText?: string;
};

/** A rule that asks the back end. What is refused is taken out of the field, where the reason stays. */
export function askedRule<Values extends object, Asked>(question: Question<Values, Asked>) {
  const {form, name, asked, ask, emptyText, failedText} = question;
  const running = new Map<string, Promise<Verdict>>();
  let refusal: Verdict;

  const refusalOf = async (fields: Asked): Promise<Verdict> => {
    try {
      return await ask(fields);
    } catch (error) {
      // The host says so on a page of its own.
      if (hasNoRights(error)) throw error;
      return failureText(error, failedText);
    }
  };
  /** The user leaves the field and goes on at the same moment: that is one question. */
  function askOnce(key: string, fields: Asked) {
    const answer = running.get(key) ?? refusalOf(fields).finally(() => running.delete(key));
    running.set(key, answer);
    return answer;
  }

  async function rule(): Promise<Verdict> {
    if (!form.get(name)) return refusal ?? emptyText;
    const fields = asked(form.values());
    const key = JSON.stringify(fields);
    refusal = undefined;
    const answer = await askOnce(key, fields);
    if (JSON.stringify(asked(form.values())) !== key) return rule();
    if (answer === undefined) return undefined;
    refusal = answer;
    Toast.show(answer);
    form.preset({[name]: ''} as Partial<Values>);
    return answer;
  }
  return {
    rule,
    /** From now on the empty field is just empty. */
    forget: () => void (refusal = undefined),
  };
}
