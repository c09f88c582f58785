import {useRequest} from '@library/shared/data';
import {OptionSheet} from '@library/shared/pickers';
import {LoadState} from '@library/shared/ui';
import {Fragment, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text} from 'vantel';
import {budgetApis} from '../api';
import {OPPORTUNITY_TYPE} from '../enums';
import {BudgetAmountDrawer} from './BudgetAmountDrawer';
import {type CycleDrawer, CycleRows} from './CycleRows';
import {
  type BudgetAdType,
  type BudgetCycle,
  type BudgetType,
  convertBudgetListToChunks,
  convertChunksToBudgetList,
  hasPeriod,
} from './model';
import {budgetAdTypeMap, budgetTypeMap} from './names';
import {PeriodCalendar} from './PeriodCalendar';
import type {BudgetEditorProps} from './PlainBudgetEditor';
import {changeCycle, hasParts, newCycle} from './split';

const unknown: readonly BudgetType[] = [];

/** A budget of one or more cycles, each split into months, weeks or days. */
export function BudgetSplitEditor({
  value,
  opportunityType = '',
  onChange,
}: BudgetEditorProps & {opportunityType?: string}) {
  const isGmvSplit = opportunityType === OPPORTUNITY_TYPE.GMV_TRAFFIC;
  const hasSeveral = opportunityType === OPPORTUNITY_TYPE.EBE;
  // An empty cycle for the start. It comes into the form only when the user fills it in.
  const [first] = useState(newCycle);
  const cycles = value.length > 0 ? convertBudgetListToChunks(value) : [first];
  const {
    data: offered,
    error,
    reload,
  } = useRequest({
    request: () => budgetApis.getBudgetSplitType({opportunityType}),
    defaultData: unknown,
    trigger: [opportunityType],
    skip: opportunityType === '',
  });

  const [asked, setAsked] = useState<{at: number; for?: CycleDrawer}>({at: 0});
  const close = () => setAsked({at: asked.at});
  const current = cycles[asked.at] ?? first;
  const hand = (next: readonly BudgetCycle[]) => onChange(convertChunksToBudgetList(next));
  const set = (at: number, cycle: BudgetCycle) =>
    hand(cycles.map((one, place) => (place === at ? cycle : one)));
  const change = (next: Parameters<typeof changeCycle>[1]) => set(asked.at, changeCycle(current, next));

  return (
    <>
      {cycles.map((cycle, at) => (
        <Fragment key={cycle.id}>
          <CycleRows
            cycle={cycle}
            hasParts={isGmvSplit && hasParts(cycle.budgetType)}
            hasSplit={offered.length > 1}
            hasAdType={hasSeveral}
            onRemove={hasSeveral || cycles.length > 1 ? () => hand(cycles.toSpliced(at, 1)) : undefined}
            onOpenDrawer={drawer => setAsked({at, for: drawer})}
            onChange={changed => set(at, changed)}
          />
          {/* Each cycle has a drawer of its own, which keeps what is typed in it, unless that is in parts or not. */}
          <BudgetAmountDrawer
            key={String(isGmvSplit)}
            visible={asked.for === 'amounts' && asked.at === at}
            splitType={cycle.budgetType}
            dates={cycle.timeRange}
            budgetList={cycle.budgetList}
            isGmvSplit={isGmvSplit}
            onCancel={close}
            onConfirm={budgetList => {
              close();
              set(at, {...cycle, budgetList});
            }}
          />
        </Fragment>
      ))}
      {error !== undefined && (
        <LoadState isSmall hasFailed failedText="金额拆分加载失败" onRetry={() => void reload()} />
      )}
      {hasSeveral && (
        <Pressable
          accessibilityRole="button"
          style={styles.add}
          onPress={() => hand([...cycles, newCycle()])}
        >
          <Icon name="plus" size={16} color={colors.primary_6} />
          <Text style={styles.addText}>添加投放周期</Text>
        </Pressable>
      )}
      <PeriodCalendar
        visible={asked.for === 'period'}
        value={hasPeriod(current) ? current.timeRange : []}
        onClose={close}
        onConfirm={timeRange => change({timeRange})}
      />
      <OptionSheet<BudgetType>
        isRuled
        visible={asked.for === 'split'}
        title="金额拆分"
        options={offered.map(code => budgetTypeMap[code])}
        value={current.budgetType}
        onClose={close}
        onConfirm={budgetType => budgetType !== undefined && change({budgetType})}
      />
      <OptionSheet<BudgetAdType>
        isRuled
        visible={asked.for === 'adType'}
        title="广告类型"
        options={Object.values(budgetAdTypeMap)}
        value={current.budgetAdType}
        onClose={close}
        onConfirm={budgetAdType => budgetAdType !== undefined && change({budgetAdType})}
      />
    </>
  );
}

const styles = StyleSheet.create({
  add: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, height: 48},
  addText: {fontSize: 14, color: colors.primary_6},
});
