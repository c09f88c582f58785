import {expect, it} from 'vitest';
import {buildBenchmarkSeries} from './benchmark';

const days = (...costs: (number | string | null)[]) =>
  costs.map((performanceCost, at) => ({date: `2024-05-0${at + 1}`, performanceCost}));
const above = {type: 1, name: '渠道一部', performanceList: days(5000, '6000', 5500)};
const beside = {type: 2, name: '华东渠道组', performanceList: days(900, null, 100)};
const own = days(100, 300, 200);
const both = {highLevel: true, sameLevel: true};

it.each([
  ['nothing that is not wanted', {}, {own: [100, 300, 200]}],
  ['those above on top of the own', {highLevel: true}, {own: [100, 300, 200], 渠道一部: [300, 1300, 800]}],
  [
    'those above on top of all others',
    both,
    {own: [100, 300, 200], 渠道一部: [900, 1900, 1400], 华东渠道组: [900, 0, 100]},
  ],
  [
    'those above as they are, without others',
    {highLevel: true, own: []},
    {own: [], 渠道一部: [5000, 6000, 5500]},
  ],
])('draws %s', (_what, given, expected) => {
  const series = buildBenchmarkSeries({
    ownKey: 'own',
    own,
    compared: [above, beside],
    highLevel: false,
    sameLevel: false,
    ...given,
  });
  const values = series.map(one => [one.key, [...one.values.values()]]);
  expect(Object.fromEntries(values)).toEqual(expected);
});
