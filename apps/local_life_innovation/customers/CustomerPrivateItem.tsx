import {dayCount, toDate, writeDate} from '@library/shared/dates';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import type {GrayMap} from '../api/bd';
import type {LocalCustomerItem} from '../api/customers';
import {CustomerCard} from './CustomerCard';
import type {ListReference} from './CustomerList';
import {PoiStores} from './PoiStores';
import {useOperation} from './useOperation';

export type CustomerPrivateItemProps = {
  _ref: ListReference;
  data: LocalCustomerItem;
  activeWord?: string;
  grayConfig?: GrayMap | undefined;
};

/** The last days in which the user can do something are red. */
const NEAR = 3;

/** A customer with the one thing that can be done for him now. */
export function CustomerPrivateItem({_ref, data, activeWord}: CustomerPrivateItemProps) {
  const {customer, btnText, press} = useOperation(data, () => _ref.current?.onManualRefresh());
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

function expiryOf(time: string, now = new Date()) {
  const day = toDate(time);
  if (Number.isNaN(day.getTime())) return undefined;
  return {text: `${writeDate(day, 'M-D')} 掉保`, isNear: dayCount([now, day]) - 1 <= NEAR};
}

function Expiry({time}: {time: LocalCustomerItem['protectionExpireTime']}) {
  const looks = useTheme(expiryLooks);
  const expiry = time ? expiryOf(time) : undefined;
  return expiry && <Text style={[looks.text, expiry.isNear && looks.near]}>{expiry.text}</Text>;
}

const expiryLooks = (theme: Theme) =>
  StyleSheet.create({
    text: {fontSize: 12, lineHeight: 20, color: theme.color_text_content},
    near: {color: '#F44F52'},
  });
