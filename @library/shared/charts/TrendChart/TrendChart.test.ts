/*
 * Checks the pure functions behind the trend chart, without drawing anything: labels on the axis,
 * the tooltip's place, steps of the scale, the options built from the data, and the description in
 * words. Most cases are about gaps, such as a missing line, an empty first line or a value that
 * isn't a number.
 */
import {expect, it} from 'vitest';
import {linesInWords} from '..';
import {buildCommonOptions, buildSeriesOptions, formatXAxisLabel, mergeOptions} from '.';
import {distinctStep} from './options';
import {tooltipLeft} from './TrendChart';

// A week is split into two lines at its `~`; a week given as a single date stays as it is, like a
// month.
it.each([
  ['2024-05-14', 'day', '05-14'],
  ['2024-05-03~2024-05-09', 'week', '05-03 ~\n 05-09'],
  ['2024-05-03', 'week', '2024-05-03'],
  ['2024-05-14 09:30:00', 'time', '09:30'],
  ['09:30', 'time', '09:30'],
  ['2024-05', 'month', '2024-05'],
] as const)('labels %s of a %s as %j', (value, dimension, label) => {
  expect(formatXAxisLabel(value, dimension)).toBe(label);
});

// With a gap of 10, the first box fits on the right at 60. The second would end at 360, so it goes
// left to 140. The third fits on neither side and is put against the right edge, 300 - 240 = 60.
it('puts the box beside the finger where there is room', () => {
  expect([tooltipLeft(50, 100, 300), tooltipLeft(250, 100, 300), tooltipLeft(60, 240, 300)]).toEqual([
    60, 140, 60,
  ]);
  // A width of 0 means that the view isn't measured yet; the finger's place is returned as it is.
  expect(tooltipLeft(50, 100, 0)).toBe(50);
});

it.each([
  [[25_000], 10_000],
  [[8000, null, '-'], 1000],
  [[2], 1],
  [[0], undefined],
])('finds for %j steps that are all written differently', (values, step) => {
  const trend = {a: values.map(data => ({dt: '', data}))};
  // Rounds to whole `万` from 10,000 on, so finer steps would repeat a label: 15,000 and 20,000 are
  // both written `2万`.
  const write = (value: number) => (value < 10_000 ? value.toFixed(0) : `${Math.round(value / 10_000)}万`);
  expect(distinctStep({legend_list: [], trend}, write)).toBe(step);
});

it('draws a line for each entry of the legend, with its marks', () => {
  // `b` is in the legend but has no values. It must still become a series, with empty data, so
  // that legend and lines keep matching.
  const dataSource = {
    legend_list: [
      {key: 'a', name: '今日'},
      {key: 'b', name: '昨日'},
    ],
    trend: {a: [{dt: '2024-05-14', data: 3}]},
  };
  const options = mergeOptions(
    buildCommonOptions(),
    buildSeriesOptions({dataSource, markConfig: {a: {showMax: true}}}),
  );
  expect(options).toMatchObject({
    xAxis: {boundaryGap: false, data: ['2024-05-14'], axisLabel: {color: '#86909c'}},
    series: [
      {id: 'a', name: '今日', data: [3], markPoint: {data: [{type: 'max', name: 'Max'}]}},
      {id: 'b', data: [], markPoint: {data: []}},
    ],
  });
});

it('names the hours below a line also where the one before it is empty', () => {
  // The legend is empty on purpose: the hours have to come from `trend`, where the first line has
  // none.
  const today = [{dt: '09:00', data: 3}];
  const dataSource = {legend_list: [], trend: {yesterday: [], today}};
  expect(buildSeriesOptions({dataSource})).toMatchObject({xAxis: {data: ['09:00']}});
});

it('tells the figures of each line in words', () => {
  // The leading gap must not count as the first value. The words therefore begin with 3 at
  // position 1, and positions still count the gap.
  const lines = [
    {name: '今日', values: [Number.NaN, 3, 9, 1, 4]},
    {name: '昨日', values: []},
  ];
  expect(linesInWords(lines, hour => `${hour}:00`, String)).toBe(
    '今日：最初3（1:00），最高9（2:00），最低1（3:00），最后4（4:00）；昨日：暂无数据',
  );
});
