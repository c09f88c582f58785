import {render} from '@testing-library/react';
import {expect, it} from 'vitest';
import {InChartHost, openChartPage} from '../../chartPage/chartPage.sample';
import {DayChart} from './DayChart';
import type {DaySeries} from './daySeries';

const series = (key: string, more: Partial<DaySeries>, ...values: [string, number][]): DaySeries => ({
  key,
  name: `${key}消耗`,
  color: '#51D5E6',
  values: new Map(values),
  ...more,
});
const ad = series('AD', {kind: 'bar'}, ['9:00', 300], ['10:00', 100]);
const merrin = series('Merrin', {kind: 'bar'}, ['10:00', 250]);
const rate = series('率', {isRight: true, isDashed: true}, ['9:00', 12.34]);

it('tells the chart page what to draw, each key once with its own hours, and what stands on what', async () => {
  render(<DayChart isStacked series={[merrin, series('AD', {}, ['9:00', 1]), ad, rate]} />, {
    wrapper: InChartHost,
  });
  const page = await openChartPage();
  expect(page.told()).toMatchObject({
    chartType: 0,
    autoHeight: false,
    legendList: [
      {key: 'Merrin', lineType: 'bar'},
      {key: 'AD', lineType: 'bar'},
      {key: '率', lineType: 'line', dashed: true},
    ],
    dataSource: {
      Merrin: [{dt: '10:00', data: 250}],
      AD: [
        {dt: '9:00', data: 300},
        {dt: '10:00', data: 100},
      ],
    },
    chartConfig: {
      xAxis: {formatter: expect.stringContaining('isFirst')},
      yAxis: {
        leftYAxis: {axisLabelFormatter: expect.stringContaining('万')},
        rightYAxis: {axisLabelFormatter: expect.stringContaining('%'), legendKeyList: ['率']},
      },
      series: {bar: {groupStack: {stack1: ['Merrin', 'AD']}}},
    },
  });
});

it('keeps what the user has taken away, while other data come', async () => {
  const {rerender} = render(<DayChart series={[ad, merrin, rate]} hiddenAtFirst={['率']} />, {
    wrapper: InChartHost,
  });
  const page = await openChartPage();
  await page.press('AD消耗');
  expect(page.shownNames()).toEqual(['Merrin消耗']);
  rerender(<DayChart series={[rate, ad, series('新', {}, ['9:00', 1])]} hiddenAtFirst={['率']} />);
  expect(page.shownNames()).toEqual(['新消耗']);
  await page.press('率消耗');
  expect(page.shownNames()).toEqual(['率消耗', '新消耗']);
});
