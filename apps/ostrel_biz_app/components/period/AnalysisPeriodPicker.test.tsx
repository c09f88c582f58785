import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {BizWeek} from '../../store/bizWeek';
import {AnalysisPeriodPicker} from './AnalysisPeriodPicker';
import {DateDimensionEnum} from './periods';

const {DAY, WEEK, MONTH} = DateDimensionEnum;
const begun = {
  [DAY]: ['2024-05-14', '2024-05-14'],
  [WEEK]: ['2024-05-10', '2024-05-14'],
  [MONTH]: ['2024-04-01', '2024-04-30'],
};

it.each([
  [DAY, ['2024-05-10'], '2024-05-10 2024-05-10', '2024-05-09 2024-05-09'],
  [DAY, ['2024-05-10', '2024-05-03'], '2024-05-03 2024-05-10', '2024-04-25 2024-05-02'],
  [WEEK, ['05-03~05-09', '05-17~05-23'], '2024-05-03 2024-05-09', '2024-04-26 2024-05-02'],
  [WEEK, ['05-10~05-16'], '2024-05-10 2024-05-14', '2024-05-03 2024-05-07'],
  [WEEK, ['05-03~05-09', '05-10~05-16'], '2024-05-03 2024-05-14', '2024-04-19 2024-04-30'],
  [MONTH, ['5月'], '2024-05-01 2024-05-14', '2024-04-01 2024-04-14'],
  [MONTH, ['2月'], '2024-02-01 2024-02-29', '2024-01-01 2024-01-31'],
  [MONTH, ['2月', '3月'], '2024-02-01 2024-03-31', '2023-12-01 2024-01-31'],
] as const)('begins a period of kind %s anew with the first tap: %j', (dimension, taps, chosen, compared) => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 12), toFake: ['Date']});
  const onConfirm = vi.fn();
  const current = begun[dimension];
  render(
    <AnalysisPeriodPicker
      visible
      value={{dimension, current, last: current} as never}
      bizWeekIns={new BizWeek({startOfWeek: 15})}
      onCancel={() => {}}
      onConfirm={onConfirm}
    />,
    {wrapper: Provider},
  );
  for (const tap of taps)
    fireEvent.click(dimension === DAY ? screen.getByLabelText(tap) : screen.getByText(tap));
  fireEvent.click(screen.getByText('确定'));
  const period = onConfirm.mock.lastCall?.[0];
  expect([period.current.join(' '), period.last.join(' ')]).toEqual([chosen, compared]);
});
