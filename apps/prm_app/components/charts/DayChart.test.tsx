import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it} from 'vitest';
import {DayChart} from './DayChart';
import {axisOf, type DaySeries, stack, stepsOf} from './daySeries';

const bars = (key: string, ...values: [string, number][]): DaySeries => ({
  key,
  name: key,
  kind: 'bar',
  values: new Map(values),
});
const day = bars('AD', ['9:00', 300], ['10:00', 100]);
const other = bars('Merrin', ['10:00', 250], ['9:00', 30]);

it('measures what stands on each other by its sum, hour after hour', () => {
  const steps = stepsOf([other, day]);
  expect(steps).toEqual(['9:00', '10:00']);
  const stacked = stack([day, other], steps, true);
  expect(stacked.map(({spans}) => spans.map(({from, to}) => [from, to]))).toEqual([
    [
      [0, 300],
      [0, 100],
    ],
    [
      [300, 330],
      [100, 350],
    ],
  ]);
  expect([0, 1].map(axisOf(stacked).valueAt)).toEqual([0, 400]);
  expect([0, 1].map(axisOf(stack([bars('-', ['9:00', -45])], steps, true)).valueAt)).toEqual([-50, 10]);
});

it('hides what the user takes away, and measures anew what is left', () => {
  const rate: DaySeries = {key: '率', name: '率', isRight: true, values: new Map([['9:00', 12.34]])};
  render(<DayChart series={[day, other, rate]} format={String} hiddenAtFirst={['Merrin']} />);
  expect([screen.queryByText('300'), screen.queryByText('20%')]).not.toContain(null);
  fireEvent.click(screen.getByRole('checkbox', {name: 'AD'}));
  fireEvent.click(screen.getByRole('checkbox', {name: 'Merrin'}));
  expect([screen.queryByText('300') !== null, screen.queryByText('150') !== null]).toEqual([true, true]);
  expect(screen.getAllByRole('checkbox', {checked: true}).map(({textContent}) => textContent)).toEqual([
    'Merrin',
    '率',
  ]);
});
