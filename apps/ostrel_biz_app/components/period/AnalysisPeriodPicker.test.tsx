import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {AnalysisPeriodPicker} from './AnalysisPeriodPicker';
import {DateDimensionEnum} from './periods';

it.each([
  [DateDimensionEnum.DAY, ['2024-05-10'], ['2024-05-10', '2024-05-10']],
  [DateDimensionEnum.DAY, ['2024-05-10', '2024-05-03'], ['2024-05-03', '2024-05-10']],
  [DateDimensionEnum.MONTH, ['2月'], ['2024-02-01', '2024-02-29']],
  [DateDimensionEnum.MONTH, ['2月', '3月'], ['2024-02-01', '2024-03-31']],
])('begins a period of kind %s anew with the first tap: %j', (dimension, taps, chosen) => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 12), toFake: ['Date']});
  const onConfirm = vi.fn();
  const isMonth = dimension === DateDimensionEnum.MONTH;
  const current = isMonth ? ['2024-04-01', '2024-04-30'] : ['2024-05-14', '2024-05-14'];
  render(
    <AnalysisPeriodPicker
      visible
      value={{dimension, current, last: current} as never}
      bizWeekIns={{} as never}
      onCancel={() => {}}
      onConfirm={onConfirm}
    />,
    {wrapper: Provider},
  );
  for (const tap of taps) fireEvent.click(isMonth ? screen.getByText(tap) : screen.getByLabelText(tap));
  fireEvent.click(screen.getByText('确定'));
  expect(onConfirm.mock.lastCall?.[0].current).toEqual(chosen);
});
