import {createForm, isListOf, isRecordOf, isText, keptForms, useKeptForm} from '@library/shared/forms';
import {useEffect, useState} from 'react';
import {sameContent} from 'vantel/inner';
import {formsOf, sameCustomerFields, type SameCustomerInfo, slowChecks} from './model';
import {storedSameCustomer} from './stored';

/** As the back end gets it, and sends it. */
const fieldsOf = (info: SameCustomerInfo) => sameCustomerFields(info, '');

const isRow = isRecordOf({promotion_link: isText, domain_url: isText});
export const sameCustomers = keptForms<ReturnType<typeof fieldsOf>>({
  key: 'LOCAL_LIFE_SAME_CUSTOMERS',
  fits: {
    promotion_type: isText,
    promotion_name: isText,
    substitute_entrustments: isListOf(isText),
    protect_promotion_link: isText,
    promotion_link_domains: isListOf(isRow),
    protect_registration: isText,
    registered_trademarks: isListOf(isRecordOf({registration_name: isText})),
  },
});

/** Its form, kept for who is thrown out, with those of its rows. `sameCustomers` must be ready. */
export function useSameCustomer(name: string, start: SameCustomerInfo) {
  const [kept, forget] = useKeptForm(sameCustomers, name, fieldsOf(start));
  const [form] = useState(() => createForm(storedSameCustomer(kept.values(), ''), slowChecks));
  useEffect(() => {
    let rows: readonly (() => void)[] = [];
    const keep = () => {
      const fields = fieldsOf(form.values());
      if (!sameContent(fields, kept.values())) kept.set(fields);
    };
    const follow = () => {
      for (const leave of rows) leave();
      rows = formsOf(form)
        .filter(one => one !== form)
        .map(row => row.subscribe(keep));
      keep();
    };
    follow();
    const leaveForm = form.subscribe(follow);
    return () => {
      leaveForm();
      for (const leave of rows) leave();
    };
  }, [form, kept]);
  return [form, forget] as const;
}
