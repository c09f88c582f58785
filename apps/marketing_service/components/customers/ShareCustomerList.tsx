import {usePagedRows} from '@library/shared/data';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {RefreshList, Text, type Theme, useTheme, View} from 'vantel';
import {getCustomers, type ShareCustomer} from '../../api';
import {ShareCustomerItem} from './ShareCustomerItem';

export type ShareCustomerListProps = {
  keyword?: string;
  /** Codes of the approval's state; without any, all customers. */
  status?: readonly number[];
  onSelect: (customer: ShareCustomer) => void;
};

/** The user's customers, with their number. */
export function ShareCustomerList({keyword, status, onSelect}: ShareCustomerListProps) {
  const looks = useTheme(listLooks);
  const [chosen, setChosen] = useState<ShareCustomer>();
  const {answer, total, paging} = usePagedRows<ShareCustomer>({
    trigger: [keyword, status],
    request: ({page, limit}) => getCustomers({keyword, status, page, limit}),
  });
  const choose = (customer: ShareCustomer) => {
    setChosen(customer);
    onSelect(customer);
  };
  return (
    <View style={looks.page}>
      <Text style={looks.total}>{answer && `客户总计 ${total} 个`}</Text>
      <RefreshList
        paging={paging}
        extraData={chosen}
        keyExtractor={({id}, at) => String(id ?? at)}
        renderItem={customer => (
          <ShareCustomerItem
            customer={customer}
            keyword={keyword}
            selected={customer === chosen}
            onPress={choose}
          />
        )}
        renderItemSeparator={NoSeparator}
      />
    </View>
  );
}

const NoSeparator = () => null;

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_base},
    total: {
      height: 29,
      paddingHorizontal: 12,
      fontSize: 12,
      lineHeight: 29,
      color: theme.color_text_placeholder,
    },
  });
