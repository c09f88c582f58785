import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Card, type Theme, useTheme} from 'vantel';
import {accountApis, type AgentAccountRow} from '../../api/accounts';
import {rowOf} from '../../api/lists';
import {CardTitle} from '../../components/CardTitle';
import {LinkRow} from '../../components/LinkRow';
import {DetailPage} from '../../details/DetailPage';
import {PeriodFigures} from '../../details/PeriodFigures';
import {useAgencyRow} from '../../details/useAgencyRow';
import {usePageEvents} from '../../events';
import {isRealTime} from '../../filters/periods';
import {requestFields} from '../../filters/request';
import {TrendSection} from './TrendSection';
import {costTrend, trends} from './trends';

const {accountList, accountListHistory} = accountApis;

/** An account's figures for a period, the trend of one of them, and the way to the account's plans. */
export function AccountDetail() {
  const {advId} = useRouteParams<'agent', 'AccountDetail'>();
  const {navigateReset} = usePageNavigation<'agent'>();
  const looks = useTheme(cardLooks);
  const events = usePageEvents({page: '账户详情页', clickPlan: '账户详情页查看计划'});
  const [drawn, draw] = useState(costTrend);
  const detail = useAgencyRow<AgentAccountRow>(advId, async date => {
    const list = isRealTime(date) ? accountList : accountListHistory;
    return rowOf(await call(list, requestFields({advId, date})), 'advId', advId);
  });
  const {row, period, refresh} = detail;
  const metrics = trends.map(trend => ({
    ...trend,
    key: isRealTime(period) ? trend.today : trend.period,
    isChosen: trend === drawn,
    onChoose: () => draw(trend),
  }));
  const showPlans = () => {
    events.clickPlan();
    // The list names the account whose plans it shows, by its id if the name isn't known yet.
    const plan = {advertiserId: advId, advName: row?.advName || String(advId), timeStamp: Date.now()};
    navigateReset({routeName: 'PlanList', params: {plan}});
  };
  return (
    <DetailPage title="账户详情页" id={advId}>
      <Card style={looks.card}>
        <CardTitle title={row?.advName} description={`ID: ${advId}`} showStar={row?.top} />
        <PeriodFigures detail={detail} metrics={metrics}>
          <TrendSection advId={advId} trend={drawn} period={period} refresh={refresh} />
        </PeriodFigures>
        <LinkRow label="查看其账户下计划" onPress={showPlans} />
      </Card>
    </DetailPage>
  );
}

const cardLooks = (theme: Theme) => StyleSheet.create({card: {gap: theme.padding_md}});
