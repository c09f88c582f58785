import {usePageInFront, usePageNavigation, useRouteParams} from '@library/core/navigation';
import type {ShareCustomer} from '../../api';

/** Goes back to the page that asked for a customer and hands him over: once, however often he is tapped. */
export function useCustomerChoice(pagesBack: number): (customer: ShareCustomer) => void {
  // A link brings texts, and those are nothing to call.
  const {onSelect} = useRouteParams<'marketing_service', 'CustomerSelectList'>() ?? {};
  const {navigatePrev} = usePageNavigation<'marketing_service'>();
  const {check: isInFront} = usePageInFront();
  return customer => {
    if (!isInFront()) return;
    navigatePrev(-pagesBack);
    if (typeof onSelect === 'function') onSelect(customer);
  };
}
