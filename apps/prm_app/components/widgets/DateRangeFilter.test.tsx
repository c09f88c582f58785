import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {expect, it, vi} from 'vitest';
import {DateRangeFilter} from './DateRangeFilter';

it('refuses more than a year, and forgets days that were never confirmed', async () => {
  vi.useFakeTimers({now: new Date('2025-05-15T12:00:00+08:00'), toFake: ['Date']});
  const onChange = vi.fn();
  const value = {dateDimension: 'LAST_7_DAYS'} as const;
  render(<DateRangeFilter value={value} onChange={onChange} place={{cardCode: 'x'}} />, {wrapper: Provider});
  const pressDay = () => fireEvent.click(screen.getAllByText('15')[0] as HTMLElement);
  const open = async () => {
    fireEvent.click(screen.getAllByText('近7天')[0] as HTMLElement);
    await screen.findByText('选择时间');
  };

  await open();
  pressDay();
  fireEvent.click(screen.getByLabelText('上一年'));
  await vi.waitFor(() => screen.getByText('2024年'));
  pressDay();
  await screen.findByText('时间范围不能大于365天');
  fireEvent.click(screen.getByText('确定'));
  const day = '2025-05-15';
  expect(onChange.mock.calls).toEqual([[{dateDimension: 'CUSTOM_TIME_RANGE', startDate: day, endDate: day}]]);

  await open();
  fireEvent.click(screen.getByText('确定'));
  expect(onChange).toHaveBeenLastCalledWith(value);
});
