import {isId, isListOf, isRecordOf, isText, keptForms} from '@library/shared/forms';
import type {CustomerInfo} from './model';

const isLevel = isRecordOf({id: isId, name: isText});
const isLevels = (value: unknown) => isListOf(isLevel)(value) && (value as readonly unknown[]).length === 2;

const person = {
  customerName: isText,
  phones: isListOf(isText),
  position: isText,
  customerGender: (value: unknown) => typeof value === 'number',
  customerIdentityName: isText,
  companyAddress: isText,
  wechatNumber: isText,
  email: isText,
  remark: isText,
};

export const clueForms = keptForms<CustomerInfo>({
  key: 'TOOLKIT_CLUE_FORMS',
  fits: {...person, companyName: isText, industry: isLevels, area: isLevels},
});

/** Without the company: it may have become known meanwhile, and then it is fixed. */
export const opportunityForms = keptForms<CustomerInfo>({key: 'TOOLKIT_OPPORTUNITY_FORMS', fits: person});
