import type {LocalCustomerItem} from '../api/customers';
import {Expiry} from '../components/Expiry';
import {CustomerCard} from './CustomerCard';
import type {ListReference} from './CustomerList';
import {PoiStores} from './PoiStores';
import {useOperation} from './useOperation';

export type CustomerPrivateItemProps = {
  _ref: ListReference;
  data: LocalCustomerItem;
  activeWord?: string;
};

/** A customer with the one thing that can be done for him now. */
export function CustomerPrivateItem({_ref, data, activeWord}: CustomerPrivateItemProps) {
  const {customer, btnText, press} = useOperation(data, _ref);
  return (
    <CustomerCard
      customer={customer}
      activeWord={activeWord}
      aside={<Expiry time={customer.protectionExpireTime} />}
      button={{text: btnText, onPress: () => void press()}}
    >
      <PoiStores localCustomerId={customer.localCustomerId} />
    </CustomerCard>
  );
}
