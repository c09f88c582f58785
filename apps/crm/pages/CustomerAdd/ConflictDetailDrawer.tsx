import {usePagedRows} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {InfoRows} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Divider, RefreshList, Text, type Theme, useTheme, View} from 'vantel';
import {type LikeCustomer, reportApi} from '../../api/report';
import {listFooter} from '../../components/listFooter';
import {SearchDrawer, wholeScreen} from '../../components/SearchDrawer';

const conflictConfig: readonly {key: keyof LikeCustomer; label: string}[] = [
  {key: 'customer_id', label: '客户ID'},
  {key: 'customer_type', label: '客户类型'},
  {key: 'sale_name', label: '销售名称'},
  {key: 'department_name', label: '销售团队'},
  {key: 'tag_list', label: '客户标签'},
  {key: 'product_lines', label: '业务线-产品'},
];

const written = (value: LikeCustomer[keyof LikeCustomer]) =>
  typeof value === 'object' ? listOf<string>(value).filter(Boolean).join('、') : value;

type ConflictDetailDrawerProps = {
  visible: boolean;
  customer_name: string | undefined;
  closeDrawer: () => void;
};

/** The customers with a similar name. */
export const ConflictDetailDrawer = ({visible, customer_name, closeDrawer}: ConflictDetailDrawerProps) => (
  <SearchDrawer title="冲突详情" visible={visible} height={wholeScreen} onClose={closeDrawer}>
    {customer_name && <LikeCustomers customer_name={customer_name} />}
  </SearchDrawer>
);

function LikeCustomers({customer_name}: {customer_name: string}) {
  const looks = useTheme(drawerLooks);
  const {paging} = usePagedRows<LikeCustomer>({
    // The answer has all customers at once.
    request: async () => {
      const answer = await call(reportApi.duplicate, {customer_name}, {quiet: true});
      return {data: listOf<LikeCustomer>(answer?.items), hasMore: false};
    },
    trigger: [customer_name],
  });
  return (
    <RefreshList
      paging={paging}
      keyExtractor={({customer_id}) => String(customer_id)}
      renderItemSeparator={Divider}
      renderFooter={listFooter}
      renderItem={customer => (
        <View style={looks.customer}>
          <Text selectable style={looks.name}>
            {customer.customer_name?.replaceAll(/<\/?em>/g, '') || '--'}
          </Text>
          <InfoRows
            lines={2}
            rows={conflictConfig.map(({key, label}) => ({label, value: written(customer[key])}))}
          />
        </View>
      )}
    />
  );
}

const drawerLooks = (theme: Theme) =>
  StyleSheet.create({
    customer: {gap: theme.padding_sm, padding: theme.padding_lg, backgroundColor: theme.color_bg_white},
    name: {
      fontWeight: '500',
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      color: theme.color_text_title,
    },
  });
