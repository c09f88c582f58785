import type {Id} from '@library/core/id';
import {isId, isListOf, isText, keptForms} from '@library/shared/forms';

export type NewContact = {
  name: string;
  phone: string;
  position: string;
  remark: string;
  crmCustomerIds?: readonly Id[];
};

export const noContact: NewContact = {name: '', phone: '', position: '', remark: ''};

/** By the company's id, like the follow-up record on the page below. */
export const contactForms = keptForms<NewContact>({
  key: 'KA_NEW_CONTACTS',
  fits: {name: isText, phone: isText, position: isText, remark: isText, crmCustomerIds: isListOf(isId)},
});
