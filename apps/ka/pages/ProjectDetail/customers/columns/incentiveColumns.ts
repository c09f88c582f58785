import type {IncentiveMetric, MetricPeriod} from '../../../../projects/model/customerRow';
import {type CustomerColumn, textColumn} from './cells';
import {sortable, writeFigure} from './indexColumns';

/** A note on a figure, listed under "数据说明". */
export type DataNote = {readonly name: string; readonly questionMark: string};

/** A period may be a text already, and lack a day. */
const daysOf = (period: MetricPeriod | string | null | undefined) =>
  typeof period === 'string' ? period : [period?.startDate, period?.endDate].filter(Boolean).join(' ~ ');

/** The name says in which period a figure was measured, the note gives its days. */
function describe({metricName, metricUnit}: IncentiveMetric): {name: string; questionMark?: string} {
  const incentive = daysOf(metricUnit?.incentivePeriod);
  const contrast = daysOf(metricUnit?.contrastPeriod);
  const inDays = `激励期日期：${incentive}`;
  const beforeDays = `参照期日期：${contrast}`;
  if (incentive && contrast) return {name: metricName, questionMark: `${inDays}，${beforeDays}`};
  if (incentive) return {name: `激励期-${metricName}`, questionMark: inDays};
  if (contrast) return {name: `参照期-${metricName}`, questionMark: beforeDays};
  return {name: metricName};
}

export const notesOf = (metrics: readonly IncentiveMetric[]): DataNote[] =>
  metrics.flatMap(metric => {
    const {name, questionMark} = describe(metric);
    return questionMark ? {name, questionMark} : [];
  });

/** The figures of an incentive activity, as its rows name them. */
export const getMetricColumns = (metrics: readonly IncentiveMetric[]): readonly CustomerColumn[] =>
  metrics.map(metric => {
    const {metricKey, sortable: canSort = true} = metric;
    const column = textColumn(
      {title: describe(metric).name, key: metricKey, width: 120},
      (_value, {metricDataList}) => {
        const own = metricDataList?.find(one => one.metricKey === metricKey);
        return writeFigure(own?.value, own?.unitType);
      },
    );
    return {...column, ...(canSort && sortable)};
  });
