import {isId, isRecordOf, isText, keptForms} from '@library/shared/forms';
import type {CustomerValues} from './model';

const isCode = Number.isInteger;

/** Customers that are being filled in, by their own id or their lead's. */
export const customerForms = keptForms<CustomerValues>({
  key: 'INNOVATION_CUSTOMERS',
  fits: {
    companyType: isCode,
    companyName: isText,
    qualificationCode: isText,
    operator: isText,
    mobile: isRecordOf({}),
    storeCategory: isCode,
    accountType: isCode,
    accountID: isId,
    jintra: isText,
    uid: isId,
    // The check of the first step finds them anew.
    provinceCity: null,
    industries: null,
    company_info: null,
    individual_info: null,
    isRegionKnown: null,
  },
  together: [['jintra', 'uid']],
});
