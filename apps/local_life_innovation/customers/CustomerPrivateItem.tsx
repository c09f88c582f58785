import type {LocalCustomerItem} from '../api/customers';
import {Expiry} from '../components/Expiry';
import {CustomerCard} from './CustomerCard';
import {PoiStores} from './PoiStores';
import {useOperation} from './useOperation';

export type CustomerPrivateItemProps = {data: LocalCustomerItem; activeWord?: string};

/** A customer with the only operation that is possible now. */
export const CustomerPrivateItem = ({data, activeWord}: CustomerPrivateItemProps) => (
  <CustomerCard
    customer={data}
    activeWord={activeWord}
    aside={<Expiry time={data.protectionExpireTime} />}
    button={useOperation(data)}
  >
    <PoiStores localCustomerId={data.localCustomerId} />
  </CustomerCard>
);
