import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {colors, Tabs, View} from 'vantel';
import {type BizLineEntry, customerApi} from '../../api/customers';
import {usePageEvents} from '../../events';
import type {CrmState} from '../../store';
import {detailConfigOf} from './accountRows';
import {BizLineAccountList} from './BizLineAccountList';

/** The accounts of a customer, a tab for each business line. */
export function AccountList() {
  const {customer_id, biz_line} = useRouteParams<'crm', 'AccountList'>();
  const {navigateNext} = usePageNavigation<'crm'>();
  const collectOperation = usePageEvents();
  const stored = useSelector(({customerDetail}: CrmState) => customerDetail.bizLineList);
  // The lines from the customer's own page, as they were at the opening. They may belong to another customer, because a
  // link opens this page without that one.
  const [known] = useState(String(stored.customerId) === String(customer_id) ? stored.lines : []);
  const {data, isLoading, state} = useRequest({
    request: async () => listOf<BizLineEntry>(await call(customerApi.getBizLineList, {customer_id})),
    defaultData: known,
    trigger: [],
    skip: known.length > 0,
  });
  const hasLines = known.length > 0;

  return (
    <Container
      title="账户详情"
      useSafeFooter={false}
      safeHeaderStyle={styles.white}
      headerProps={{
        style: styles.white,
        rightNode: [
          {
            iconType: 'search',
            handler: () => navigateNext({routeName: 'AccountSearchList', params: {customer_id}}),
          },
        ],
      }}
    >
      <LoadState {...state} isLoading={!hasLines && isLoading} isEmpty={data.length === 0}>
        <Tabs
          data={data.map(line => ({
            tabKey: String(line.biz_line),
            title: `${line.biz_line_name || '--'}(${line.account_count ?? 0})`,
            screen: (
              <View style={styles.page}>
                <BizLineAccountList
                  title={line.biz_line_name}
                  customerId={customer_id}
                  bizLine={line.biz_line}
                  detailConfig={detailConfigOf(line.biz_line)}
                  onFilterChange={({is_active}, ext_info) =>
                    collectOperation({func_type: is_active ? '活跃客户' : '全部客户', ext_info})
                  }
                />
              </View>
            ),
          }))}
          initialPage={String(biz_line)}
          tabBarAlign="left"
          useAnimated={false}
        />
      </LoadState>
    </Container>
  );
}

const styles = StyleSheet.create({white: {backgroundColor: colors.white}, page: {flex: 1}});
