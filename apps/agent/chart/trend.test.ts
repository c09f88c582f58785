import {expect, it} from 'vitest';
import {formatTrendData} from './trend';

it.each([
  [[{hour: 9, value: 8640}], ['9:00'], [8640]],
  [[{hour: 0, value: '80.0250000000000001'}], ['0:00'], [80.03]],
  [[{hour: '10', value: 1}], ['10:00'], [1]],
  [
    [
      {date: '2024-05-13', value: 96_000},
      {date: '2024-05-14', value: null},
    ],
    ['05-13', '05-14'],
    [96_000, null],
  ],
  [[{date: '2024'}], [''], [null]],
  [undefined, [], []],
])('draws %j', (rows, xAxis, seriesData) => expect(formatTrendData(rows)).toEqual({xAxis, seriesData}));
