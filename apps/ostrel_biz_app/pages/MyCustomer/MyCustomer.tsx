import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {usePagedRows} from '@library/shared/data';
import {LoadingStatus, Placeholder, RefreshList, View} from 'vantel';
import {FollowedCustomerCard} from './FollowedCustomerCard';
import {fetchFollowedCustomers, type FollowedCustomer} from './followedApi';
import {collectCustomerPress} from './tracking';

async function fetchAll() {
  const data = await fetchFollowedCustomers();
  return {data, hasMore: false, total: data.length};
}

const Gap = () => <View style={{height: 12}} />;

const nobody = (status: LoadingStatus) =>
  status !== LoadingStatus.Loading &&
  status !== LoadingStatus.LoadedFailure && <Placeholder title="暂无关注客户哦" description="返回重试" />;

/** The customers that the user follows. */
export function MyCustomer() {
  const {total, refresh, paging} = usePagedRows<FollowedCustomer>({request: fetchAll, trigger: []});
  const open = ({id, name}: FollowedCustomer) => {
    if (!id) return;
    void collectCustomerPress(id, name);
    appEventBus.appNavigate({
      appKey: 'crm',
      routeName: 'CustomerDetail',
      params: {customer_id: id, onCancelFocus: refresh},
    });
  };

  return (
    <Container title={total > 0 ? `关注客户(${total})` : '关注客户'} useSafeFooter={false}>
      <RefreshList
        paging={paging}
        keyExtractor={({id}, at) => String(id ?? at)}
        renderItem={customer => <FollowedCustomerCard customer={customer} onPress={() => open(customer)} />}
        renderItemSeparator={Gap}
        renderPlaceholder={nobody}
        contentStyle={{padding: 12}}
      />
    </Container>
  );
}
