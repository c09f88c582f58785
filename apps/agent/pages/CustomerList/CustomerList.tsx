import {usePageNavigation} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {type AgentCustomerRow, customerApis} from '../../api/customers';
import {rowOf} from '../../api/lists';
import {CardTitle} from '../../components/CardTitle';
import {Metrics} from '../../components/Metrics';
import {usePageEvents} from '../../events';
import {AgencyListPage} from '../../lists/AgencyListPage';
import {useAgencyList} from '../../lists/useAgencyList';
import {useFollow} from '../../lists/useFollow';
import {filterNames, getExtraMetric, getFilterCollections, getMainMetric} from './customerList';

const {customerRealtimeList, customerHistoryList, customerAdd, customerDelete} = customerApis;

/** The companies whose advertising the agency looks after. */
export function CustomerList() {
  const {navigateNext} = usePageNavigation<'agent'>();
  const events = usePageEvents({
    page: '客户列表',
    leftSwipe: '客户列表左滑',
    clickAccount: '客户列表查看账户',
    clickPlan: '客户列表查看计划',
    favorite: '客户列表关注客户',
    cancelFavorite: '客户列表取消关注客户',
  });
  const list = useAgencyList<AgentCustomerRow>({
    collections: getFilterCollections,
    filterNames,
    idKey: 'companyId',
    request: (fields, isRealTime) => call(isRealTime ? customerRealtimeList : customerHistoryList, fields),
  });
  const follow = useFollow<AgentCustomerRow>({
    noun: '客户',
    idKey: 'companyId',
    save: ({companyId}, isFollowed) => call(isFollowed ? customerAdd : customerDelete, {companyId}),
    load: async ({companyId}) => rowOf(await call(customerRealtimeList, {companyId}), 'companyId', companyId),
    onPress: isFollowed => (isFollowed ? events.favorite() : events.cancelFavorite()),
    onSaved: list.refresh,
  });

  const scopeOf = ({companyId, companyName}: AgentCustomerRow) => ({
    companyId,
    customerName: companyName || String(companyId),
    timeStamp: Date.now(),
  });
  const showAccounts = (row: AgentCustomerRow) => {
    events.clickAccount();
    navigateNext({routeName: 'AccountList', params: {account: scopeOf(row)}});
  };
  const showPlans = (row: AgentCustomerRow) => {
    events.clickPlan();
    navigateNext({routeName: 'PlanList', params: {plan: scopeOf(row)}});
  };

  return (
    <AgencyListPage
      list={list}
      portalRootName="Customer_Filter_DropDown"
      actionsOf={row => [
        {text: '查看账户', onPress: () => showAccounts(row)},
        {text: '查看计划', onPress: () => showPlans(row)},
        {text: row.top ? '取消关注' : '关注', onPress: () => void follow(row)},
      ]}
      onSwiped={events.leftSwipe}
      onPress={({companyId}) => navigateNext({routeName: 'CustomerDetail', params: {companyId}})}
      renderCard={row => (
        <>
          <CardTitle title={row.companyName} showStar={row.top} />
          <Metrics metrics={getMainMetric(list.isRealTime)} row={row} />
          <Metrics isInLine look="small" metrics={getExtraMetric(list.isRealTime)} row={row} />
        </>
      )}
    />
  );
}
