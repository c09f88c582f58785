/*
 * Runs the filter through its sheet as a user does: open, tap days, confirm, and look at what
 * `onChange` got. The parent never passes the new value back, so each opening starts from the
 * `value` of the first render.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {expect, it, vi} from 'vitest';
import {DateRangeFilter} from './DateRangeFilter';

it('refuses more than a year, and forgets days that were never confirmed', async () => {
  // Only `Date` is faked. The waiting helpers need real timers, or they would hang.
  vi.useFakeTimers({now: new Date('2025-05-15T12:00:00+08:00'), toFake: ['Date']});
  const onChange = vi.fn();
  const value = {dateDimension: 'LAST_7_DAYS'} as const;
  render(<DateRangeFilter value={value} onChange={onChange} place={{cardCode: 'x'}} />, {wrapper: Provider});
  // Finds the day by its number alone, so the same helper works in whichever month the calendar
  // shows.
  const pressDay = () => fireEvent.click(screen.getAllByText('15')[0] as HTMLElement);
  const open = async () => {
    fireEvent.click(screen.getAllByText('近7天')[0] as HTMLElement);
    await screen.findByText('选择时间');
  };

  await open();
  screen.getByRole('radio', {name: '近7天', checked: true});
  // The first tap already makes a full range of one day, 15 May 2025 to itself.
  pressDay();
  fireEvent.click(screen.getByLabelText('上一年'));
  await vi.waitFor(() => screen.getByText('2024年'));
  // 15 May 2024 to 15 May 2025 is 366 days with both ends counted, one more than the default
  // limit.
  pressDay();
  await screen.findByText('时间范围不能大于365天');
  const day = '2025-05-15';
  // The calendar is back at what is still chosen.
  expect(screen.queryByLabelText('2024-05-15')).toBeNull();
  fireEvent.click(screen.getByText('确定'));
  expect(onChange.mock.calls).toEqual([[{dateDimension: 'CUSTOM_TIME_RANGE', startDate: day, endDate: day}]]);

  // Opening again drops the confirmed day, because `value` is still the usual period.
  await open();
  fireEvent.click(screen.getByText('确定'));
  expect(onChange).toHaveBeenLastCalledWith(value);
});

it('takes another single day by one tap, and days by two', async () => {
  vi.useFakeTimers({now: new Date('2024-05-15T12:00:00+08:00'), toFake: ['Date']});
  const onChange = vi.fn();
  const day = '2024-05-10';
  const value = {dateDimension: 'CUSTOM_TIME_RANGE', startDate: day, endDate: day} as const;
  render(<DateRangeFilter value={value} onChange={onChange} place={{cardCode: 'x'}} />, {wrapper: Provider});
  // Opens the sheet, taps the given days, confirms, and returns the two-digit days of the first
  // and last date reported.
  const chooses = async (...days: string[]) => {
    fireEvent.click(screen.getByText(/^05\/10/));
    await screen.findByText('选择时间');
    for (const one of days) fireEvent.click(screen.getByLabelText(`2024-05-${one}`));
    fireEvent.click(screen.getByText('确定'));
    await vi.waitFor(() => expect(screen.queryByText('选择时间')).toBeNull());
    const {startDate, endDate} = onChange.mock.lastCall?.[0] ?? {};
    return [startDate, endDate].map(date => date?.slice(-2));
  };
  expect(await chooses('12')).toEqual(['12', '12']);
  // The later day is tapped first; the range still comes out in order.
  expect(await chooses('08', '03')).toEqual(['03', '08']);
});

it('takes days only within the limits that a page sets', async () => {
  vi.useFakeTimers({now: new Date('2024-05-15T12:00:00+08:00'), toFake: ['Date']});
  const onChange = vi.fn();
  const value = {dateDimension: 'LAST_7_DAYS'} as const;
  // Months count from 0 in this constructor, so these are 3 and 20 May.
  const limits = {minDate: new Date(2024, 4, 3), maxDate: new Date(2024, 4, 20), minRange: 3, maxRange: 7};
  render(<DateRangeFilter value={value} onChange={onChange} place={{cardCode: 'x'}} {...limits} />, {
    wrapper: Provider,
  });
  fireEvent.click(screen.getByText('近7天'));
  await screen.findByText('选择时间');
  const press = (day: string) => fireEvent.click(screen.getByLabelText(`2024-05-${day}`));
  // One day is shorter than `minRange`, but the tap is kept as the start of a range.
  press('10');
  await screen.findByText('时间范围不能小于3天');
  // 10 to 11 May is two days, still too short; this second refusal remounts the calendar.
  press('11');
  // The calendar is back at what is chosen: no day.
  await vi.waitFor(() => expect(screen.queryAllByRole('button', {pressed: true})).toEqual([]));
  // This day and the next one lie just outside the limits, so 3 May is to be the tap that begins a
  // range.
  press('02');
  press('21');
  press('03');
  // 3 to 10 May is eight days, one too many. With a `minRange` above 1 the next tap then begins
  // anew.
  press('10');
  await screen.findByText('时间范围不能大于7天');
  // 8 to 10 May is exactly the three days required.
  press('08');
  press('10');
  fireEvent.click(screen.getByText('确定'));
  const range = {dateDimension: 'CUSTOM_TIME_RANGE', startDate: '2024-05-08', endDate: '2024-05-10'};
  expect(onChange.mock.calls).toEqual([[range]]);
});
