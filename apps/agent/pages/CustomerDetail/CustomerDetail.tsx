import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {StyleSheet} from 'react-native';
import {Card, type Theme, useTheme} from 'vantel';
import {type AgentCustomerRow, customerApis} from '../../api/customers';
import {rowOf} from '../../api/lists';
import {CardTitle} from '../../components/CardTitle';
import {LinkRow} from '../../components/LinkRow';
import {DetailPage} from '../../details/DetailPage';
import {PeriodFigures} from '../../details/PeriodFigures';
import {useAgencyRow} from '../../details/useAgencyRow';
import {usePageEvents} from '../../events';
import {isRealTime} from '../../filters/periods';
import {requestFields} from '../../filters/request';
import {metrics} from './metrics';

const {customerRealtimeList, customerHistoryList} = customerApis;

/** A customer's figures for a period, and the way to its accounts. */
export function CustomerDetail() {
  const {companyId} = useRouteParams<'agent', 'CustomerDetail'>();
  const {navigateReset} = usePageNavigation<'agent'>();
  const looks = useTheme(cardLooks);
  const events = usePageEvents({page: '客户详情页', clickAccount: '客户详情页查看账户'});
  const detail = useAgencyRow<AgentCustomerRow>(companyId, async date => {
    const list = isRealTime(date) ? customerRealtimeList : customerHistoryList;
    const answer = await call(list, requestFields({companyId, date}));
    // A customer without figures in the period is no failure.
    return rowOf(answer, 'companyId', companyId) ?? {companyId};
  });
  const showAccounts = () => {
    events.clickAccount();
    // The list names the customer whose accounts it shows, by its id if the name isn't known yet.
    const customerName = detail.row?.companyName || String(companyId);
    const account = {companyId, customerName, timeStamp: Date.now()};
    navigateReset({routeName: 'AccountList', params: {account}});
  };
  return (
    <DetailPage title="客户详情页" id={companyId}>
      <Card style={looks.card}>
        <CardTitle title={detail.row?.companyName} showStar={detail.row?.top} />
        <PeriodFigures detail={detail} metrics={metrics(isRealTime(detail.period))} />
        <LinkRow label="查看其客户下账户" onPress={showAccounts} />
      </Card>
    </DetailPage>
  );
}

const cardLooks = (theme: Theme) => StyleSheet.create({card: {gap: theme.padding_md}});
