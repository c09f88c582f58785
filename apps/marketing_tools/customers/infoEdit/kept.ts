import {isId, isListOf, isRecordOf, isText, keptForms} from '@library/shared/forms';
import type {CustomerInfo} from './model';

const isLevel = isRecordOf({id: isId, name: isText});
const isLevels = (value: unknown) => isListOf(isLevel)(value) && (value as readonly unknown[]).length === 2;

/** By the clue's id and the kind of form, as the company of an opportunity can't be changed. */
export const customerForms = keptForms<CustomerInfo>({
  key: 'TOOLKIT_CUSTOMER_FORMS',
  fits: {
    companyName: isText,
    industry: isLevels,
    area: isLevels,
    customerName: isText,
    phones: isListOf(isText),
    position: isText,
    customerGender: value => typeof value === 'number',
    identity: isRecordOf({value: isText}),
    companyAddress: isText,
    wechatNumber: isText,
    email: isText,
    remark: isText,
  },
  isShared: true,
});
