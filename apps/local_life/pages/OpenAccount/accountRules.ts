import type {Id} from '@library/core/id';
import {EMAIL, type FormModel, required, type Rule} from '@library/shared/forms';
import {call, callForBody} from '@library/shared/http';
import {Toast} from 'vantel';
import type {AccountValues} from './accountBody';
import {accountApi} from './api';
import {askedRule} from './askedRule';

const NO_EMAIL = '请输入正确的邮箱';

/** The rules that ask the back end about the certificate and about an existing advertiser account. */
export function accountRules(form: FormModel<AccountValues>, merchantName: string) {
  /** The last certificate that was found valid, and the company's name at that time. */
  let valid: {number: string; name: string} | undefined;
  let warnedOf = '';
  let advertiser: {account: string; id: Id} | undefined;

  const certificate = askedRule({
    form,
    name: 'qualification_code',
    emptyText: '请输入客户证件编号',
    asked: ({subject_type, qualification_type, qualification_code}) => ({
      subject_type,
      qualification_type,
      qualification_code,
    }),
    async ask(fields) {
      const number = fields.qualification_code;
      const {data, msg} = await callForBody(accountApi.checkCertificate, fields);
      if (data?.valid !== true) return String(msg || '校验失败，请重试');
      const name = form.get('name');
      // Another certificate belongs to another company, so a name that was there before must be entered again.
      if (valid && valid.number !== number && valid.name === name && name !== merchantName) {
        form.set({name: merchantName});
        Toast.show('证件编号已修改，请重新填写注册公司');
      }
      valid = {number, name: form.get('name')};
      if (warnedOf !== number && form.get('name').includes(number)) {
        warnedOf = number;
        Toast.show('公司名称包含证件编号，请修改公司名称。');
      }
      return undefined;
    },
  });

  const relation = askedRule({
    form,
    name: 'advertiser_id',
    asked: ({advertiser_id}) => advertiser_id,
    async ask(account) {
      const found = await call(accountApi.advertiser, {adv_account: account, name: merchantName});
      const {advertiser_id, first_recharge, customer_id} = found ?? {};
      const isFree = !!advertiser_id && !first_recharge && !customer_id;
      advertiser = isFree ? {account, id: advertiser_id} : undefined;
      return undefined;
    },
  });
  const email: Rule<string> = account => {
    if (!account.trim() || EMAIL.test(account.trim())) return undefined;
    Toast.show(NO_EMAIL);
    return NO_EMAIL;
  };

  return {
    certificateType: [required('请选择客户证件类型')],
    certificate: [certificate.rule],
    advertiser: [email, relation.rule],
    /** The id of the existing account, if it was found for the address that is still in the form. */
    advertiserOf: (account: string) => (advertiser?.account === account.trim() ? advertiser.id : undefined),
    startOver() {
      certificate.forget();
      relation.forget();
    },
  };
}
export type AccountRules = ReturnType<typeof accountRules>;
