import {useNav} from '@library/core/navigation';
import {appEvents} from '@library/shared/analytics';
import {useEffect, useEffectEvent, useState} from 'react';
import type {SaleUserInfo} from '@library/shared/services/sales';

const {collect, configure, pageView} = appEvents({appId: 1898, appName: 'Veltranecrm'});

/** Adds the signed-in user's data from the sales system to all further events. */
export function describeUser({opt_employee}: SaleUserInfo) {
  const {employee_id, employee_name, city, department, sequence, sub_sequence} = opt_employee;
  if (employee_id === undefined) return;
  configure(
    {
      user_id: employee_id,
      user_name: employee_name,
      user_city: city,
      user_department: department,
      user_sequence: sequence,
    },
    {user_unique_id: String(employee_id), user_sub_sequence: sub_sequence},
  );
}

export type OperationDetails = {func_type: string; ext_info?: unknown};
/** Reports the user's operations on a page. A page passes its own function to its cards. */
export type CollectOperation = (details: OperationDetails, event?: string) => void;

export const collectFactory =
  (source: string, usualEvent = 'func_operation'): CollectOperation =>
  (details, event = usualEvent) =>
    collect(event, {source, ...details});

export const collectPageView = pageView;

/** Reports a view of the page once, and returns the function that reports operations on it. */
export function usePageEvents(): CollectOperation {
  const {from, currentName} = useNav();
  const [collectOperation] = useState(() => collectFactory(currentName));
  const report = useEffectEvent(() => collectPageView(from, currentName));
  useEffect(() => report(), []);
  return collectOperation;
}
