import type {Option} from '@library/shared/pickers';
import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {type PeriodQuery, readTaskPeriod, taskPeriods} from '../../api';
import {PeriodPicker} from '../../components/card/CostFilters';
import {DetailPanel} from '../../components/detail/DetailPanel';
import type {DetailTableDefinition} from '../../components/detail/DetailTable';
import {ScopePage, usePageScope} from '../../components/detail/ScopePage';
import {useDetailTable} from '../../components/detail/useDetailTable';
import {formatDeptRequestParams} from '../../components/home/departments';
export const NAME_WIDTH = 120;

type Query<Field extends string, Tab> = PeriodQuery & Record<Field, Tab>;

export type TaskBreakdownProps<Field extends string, Tab extends string, Answer, Row> = {
  page: {cardName: string; cardCode: string};
  /** The page's parameters, which may have any value if a link has opened it. */
  params: {dept?: unknown; dateDimension?: unknown};
  /** Tabs for different tasks. `field` is the field of the request that names the tab. */
  tabs: readonly Option<Tab>[];
  field: Field;
  firstTab: Tab;
  onTab?: (label: string) => void;
  table: Pick<
    DetailTableDefinition<Query<Field, Tab>, Answer, Row>,
    'request' | 'rows' | 'nameOf' | 'nameWidth' | 'columns'
  >;
  reportsStay?: boolean;
};

/** The progress of each department or salesperson with its task. */
export function TaskBreakdown<Field extends string, Tab extends string, Answer, Row extends object>({
  page,
  params,
  tabs,
  field,
  firstTab,
  onTab,
  table: definition,
  reportsStay,
}: TaskBreakdownProps<Field, Tab, Answer, Row>) {
  const scope = usePageScope(params.dept);
  const [{dateDimension}, setPeriod] = useState(() => readTaskPeriod(params));
  const [tab, setTab] = useState(firstTab);
  const question = {...formatDeptRequestParams(scope.path), dateDimension, [field]: tab} as Query<Field, Tab>;
  const {table} = useDetailTable(
    {nameTitle: () => '部门名称', wholeNameTitle: '名称', nameWidth: () => NAME_WIDTH, ...definition},
    question,
  );
  return (
    <ScopePage
      page={page}
      scope={scope}
      reportsStay={reportsStay}
      filter={
        <PeriodPicker
          isPlain
          options={taskPeriods}
          value={dateDimension}
          onChange={chosen => setPeriod({dateDimension: chosen})}
          place={page}
        />
      }
    >
      <DetailPanel
        title="明细"
        choices={
          tabs.length > 1 && (
            <ModeSwitch<Tab>
              data={tabs}
              value={tab}
              onChange={(chosen, _at, {label}) => {
                setTab(chosen);
                onTab?.(label);
              }}
            />
          )
        }
      >
        {table}
      </DetailPanel>
    </ScopePage>
  );
}
