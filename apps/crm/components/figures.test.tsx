import {render, screen} from '@testing-library/react';
import {expect, it} from 'vitest';
import {DataRows} from './DataRows';
import {formatCreateDate, formatMoney, formatToPercent} from './figures';
import {RatioValue} from './RatioValue';

it('writes figures, dates and what is missing', () => {
  const amounts = [1_200_000, '625000', 0, -3.5, null, '', 'x'].map(formatMoney);
  expect(amounts).toEqual(['120万', '62.50万', '0元', '-3元', '--', '--', '--']);
  expect([20, -20, 0, undefined, ''].map(formatToPercent)).toEqual([
    '20.00%',
    '-20.00%',
    '0.00%',
    '--',
    '--',
  ]);
  expect(['2024-05-15 09:00:00', '', null, '昨天'].map(formatCreateDate)).toEqual([
    '2024-05-15',
    '--',
    '--',
    '--',
  ]);
});

it.each([
  [20, 'rgb(43, 175, 61)', 1],
  [0, 'rgb(43, 175, 61)', 0],
  [-20, 'rgb(244, 79, 82)', 1],
  [null, 'rgb(52, 51, 59)', 0],
])('colours a ratio of %s', (value, color, icons) => {
  const {container} = render(<RatioValue value={value} />);
  expect(getComputedStyle(screen.getByText(formatToPercent(value))).color).toBe(color);
  expect(container.querySelectorAll('img')).toHaveLength(icons);
});

it('draws a row for each amount, with its ratio', () => {
  const {container} = render(
    <DataRows
      configList={[
        {key: 'today_sell_cost', label: '今日消耗', ratioKey: 'cost_ratio'},
        {},
        {key: 'balance', label: '余额'},
      ]}
      data={{today_sell_cost: 500_000, cost_ratio: -20}}
    />,
  );
  expect(container.textContent).toBe('今日消耗-20.00%50万余额--');
});
