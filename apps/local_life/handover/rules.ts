import {type FormModel, required, type Rule} from '@library/shared/forms';
import {failureText} from '@library/shared/http';
import {Toast} from 'vantel';
import type {SheetField, SheetValues} from './fields';
import {isShopDomain} from './sheet';

export type SheetForm = FormModel<SheetValues>;

const MOST = 100_000_000;

const inRange =
  (label: string): Rule<string> =>
  text => {
    const number = Number(text.trim());
    if (text.trim() === '' || (number >= 0 && number <= MOST)) return undefined;
    return `${label}请输入0到100000000之间的数字`;
  };

const judgedDomain =
  (form: SheetForm): Rule<string> =>
  async text => {
    // The answer doesn't matter if the text has changed since.
    const isCurrent = () => form.get('business_drainage_content') === text;
    try {
      const isShop = await isShopDomain(text.trim());
      if (isCurrent()) form.set({shopDomains: isShop ? text : ''});
      return undefined;
    } catch (error) {
      const message = failureText(error);
      if (isCurrent()) Toast.show(message);
      return message;
    }
  };

/** The rules for a field. Those that ask the back end come last. */
export function rulesOf(field: SheetField, form: SheetForm): readonly Rule<string, SheetValues>[] {
  const {kind, label, isOptional, mayBeEmpty} = field;
  const isTyped = kind === 'line' || kind === 'area';
  return [
    !isOptional && !mayBeEmpty && required(`请${isTyped ? '输入' : '选择'}${label}`),
    isTyped && field.isNumber && inRange(label),
    isTyped && field.isDomain && judgedDomain(form),
  ].filter(rule => !!rule);
}
