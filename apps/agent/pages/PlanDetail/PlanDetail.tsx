import {useRouteParams} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Card, Switch, Tag, type Theme, useTheme, View} from 'vantel';
import {rowOf} from '../../api/lists';
import {planApis, type PlanRecord} from '../../api/plans';
import {CardTitle} from '../../components/CardTitle';
import {DetailPage} from '../../details/DetailPage';
import {PeriodFigures} from '../../details/PeriodFigures';
import {useAgencyRow} from '../../details/useAgencyRow';
import {usePageEvents} from '../../events';
import {isRealTime, type PeriodName} from '../../filters/periods';
import {requestFields} from '../../filters/request';
import {type AmountKind, AmountSheet} from '../../plans/AmountSheet';
import {usePlanChanges} from '../../plans/changes';
import {usePlanSwitch} from '../../plans/usePlanSwitch';
import {OPT_STATUS_FROZEN} from '../../plans/vocabulary';
import {useMayChangePlans} from '../../store';
import {Amounts} from './Amounts';
import {metrics} from './metrics';
/** A plan's figures. Users with the right to it can switch the plan and change its budget and bid. */
export function PlanDetail() {
  const {adId} = useRouteParams<'agent', 'PlanDetail'>();
  const looks = useTheme(planLooks);
  const events = usePageEvents({page: '计划详情页'});

  const find = async (date: PeriodName): Promise<PlanRecord | undefined> => {
    const answer = await call(planApis.planList, requestFields({adId, date}, {datesToday: true}));
    return rowOf(answer, 'adId', adId);
  };
  const load = () => find('TODAY');
  const detail = useAgencyRow(
    adId,
    async period => {
      const found = find(period);
      const [row, now] = await Promise.all([found, isRealTime(period) ? found : load()]);
      return row && {...row, costToday: now?.cost};
    },
    usePlanChanges(),
  );
  const {row: plan, amend} = detail;
  const {isOn, isChanging, change} = usePlanSwitch({plan, onPress: events.operate, onSwitched: amend, load});
  const [editor, setEditor] = useState<{kind: AmountKind}>();
  const mayChange = useMayChangePlans() && !!plan && plan.optStatus !== OPT_STATUS_FROZEN;

  return (
    <DetailPage title="计划详情页" id={adId}>
      <Card style={looks.card}>
        <View style={looks.state}>
          {plan?.status ? <Tag size="md">{plan.status}</Tag> : <View />}
          <Switch
            accessibilityLabel="投放"
            size="sm"
            value={isOn}
            disabled={!mayChange || isChanging}
            onChange={next => void change(next)}
          />
        </View>
        <CardTitle title={plan?.adName} description={plan?.advertiserName} />
        <PeriodFigures detail={detail} metrics={metrics} />
      </Card>
      <Amounts plan={plan} onEdit={mayChange ? kind => setEditor({kind}) : undefined} />
      {editor && plan && (
        <AmountSheet
          kind={editor.kind}
          // Today's cost limits the budget, whatever period is shown.
          plan={{...plan, cost: plan.costToday}}
          // After a late answer another editor may be open.
          onClose={() => setEditor(now => (now === editor ? undefined : now))}
          onSave={events.operate}
          onSaved={amount => amend({[editor.kind]: amount})}
          load={load}
        />
      )}
    </DetailPage>
  );
}

const planLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {gap: theme.padding_md},
    state: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  });
