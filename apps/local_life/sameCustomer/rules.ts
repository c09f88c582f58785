import {type FormModel, matches, required, type Rule} from '@library/shared/forms';
import {uploadFault, type Uploads} from '@library/shared/upload';
import {checkRepetition, getDomainByLink, tellRefusal} from './api';
import type {LinkRow, SameCustomerForm} from './model';

export const uploadRules: readonly Rule<Uploads>[] = [uploadFault];

export const subjectRules: readonly Rule<string>[] = [
  required('推广主体名称必填项'),
  matches(/^[\u4e00-\u9fa5a-zA-Z0-9()（）._-]+$/, '推广主体名称存在不符合规范的特殊字符'),
  promotion_name => checkRepetition({promotion_name}),
];

/** Whether a text stands in the list more than once, as the list also contains the text itself. */
export const isRepeated = (text: string, all: readonly string[]) =>
  all.filter(one => one.trim() === text.trim()).length > 1;

/** Checks the fields again that have this fault: they may be valid after a repeated text has changed. */
export function checkRepeated<Values extends object>(
  name: keyof Values,
  fault: string,
  rows: readonly {readonly form: FormModel<Values>}[],
) {
  for (const {form} of rows) if (form.faultOf(name) === fault) void form.check(name);
}

export const REPEATED_LINK = '存在重复的推广链接';

export const linkRules = (all: SameCustomerForm, {form}: LinkRow): readonly Rule<string>[] => [
  required('请添加推广链接'),
  link => {
    const links = all.get('promotion_link_domains').map(row => row.form.get('promotion_link'));
    return isRepeated(link, links) ? REPEATED_LINK : undefined;
  },
  promotion_link => checkRepetition({promotion_link}),
  async link => {
    try {
      const domain_url = (await getDomainByLink(link.trim())) ?? '';
      if (form.get('promotion_link') === link) form.set({domain_url});
      return undefined;
    } catch (error) {
      return tellRefusal(error);
    }
  },
];
