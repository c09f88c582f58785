import {createForm, isListOf, isRecordOf, isText, keptForms, useKeptForm} from '@library/shared/forms';
import {useCallback, useEffect, useState} from 'react';
import {sameContent} from 'vantel/inner';
import {
  formsOf,
  newSameCustomer,
  sameCustomerFields,
  type SameCustomerInfo,
  slowChecks,
  type Trademark,
} from './model';
import {storedSameCustomer} from './stored';

/** The fields in the back end's form, in which they are also kept. */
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

/** The form, which is kept with its rows until the form around it is done. */
export function useSameCustomer(name: string, start: SameCustomerInfo) {
  const [kept, {lack}] = useKeptForm(sameCustomers, name, fieldsOf(start), {isPart: true});
  const [form] = useState(() => createForm(storedSameCustomer(kept.values(), ''), slowChecks));
  useEffect(() => {
    let rows: readonly (() => void)[] = [];
    const keep = () => {
      const fields = fieldsOf(form.values());
      if (!sameContent(fields, kept.values())) kept.set(fields);
      const {running, failed} = form.get('uploads');
      lack(running + failed);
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
  }, [form, kept, lack]);
  return form;
}

/**
 * The trademarks of the page where they are entered. They are kept, and count only after that page has confirmed them.
 */
export function useKeptTrademarks(name: string, start: readonly Trademark[]) {
  const [kept, {lack}] = useKeptForm(
    sameCustomers,
    `${name}/trademarks`,
    fieldsOf({...newSameCustomer, registered_trademarks: start}),
    {title: 'R标'},
  );
  // The given pictures are used as they are, unless kept ones must be loaded again.
  const [trademarks] = useState(() =>
    kept.isTouched() ? storedSameCustomer(kept.values(), '').registered_trademarks : start,
  );
  const keep = useCallback(
    (registered_trademarks: readonly Trademark[], missingPictures: number) => {
      kept.set(fieldsOf({...newSameCustomer, registered_trademarks}));
      lack(missingPictures);
    },
    [kept, lack],
  );
  return [trademarks, keep, kept] as const;
}
