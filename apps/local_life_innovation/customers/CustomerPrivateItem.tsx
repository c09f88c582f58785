import type {LocalCustomerItem} from '../api/customers';
import {Expiry} from '../components/Expiry';
import {CustomerCard} from './CustomerCard';
import {PoiStores} from './PoiStores';
import {useOperation} from './useOperation';

export type CustomerPrivateItemProps = {
  data: LocalCustomerItem;
  activeWord?: string;
  /** Called after an operation, so that other lists can load again. */
  onChanged?: () => void;
};

/** A customer with the only operation that is possible now. */
export function CustomerPrivateItem({data, activeWord, onChanged}: CustomerPrivateItemProps) {
  const {customer, button} = useOperation(data, onChanged);
  return (
    <CustomerCard
      customer={customer}
      activeWord={activeWord}
      aside={<Expiry time={customer.protectionExpireTime} />}
      button={button}
    >
      <PoiStores localCustomerId={customer.localCustomerId} />
    </CustomerCard>
  );
}
