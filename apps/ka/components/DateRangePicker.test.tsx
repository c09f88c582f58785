import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {DateRangePicker} from './DateRangePicker';

it('begins a range with the first tap of each opening, also where one day was chosen before', () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 10)});
  const onChange = vi.fn();
  const draw = (visible: boolean) => (
    <Provider>
      <DateRangePicker
        visible={visible}
        value={[new Date(2024, 4, 15), new Date(2024, 4, 15)]}
        onClose={() => {}}
        onChange={onChange}
      />
    </Provider>
  );
  const {rerender} = render(draw(true));
  const chooses = (...days: string[]) => {
    for (const day of days) fireEvent.click(screen.getByLabelText(`2024-05-${day}`));
    fireEvent.click(screen.getByText('确认'));
    rerender(draw(false));
    rerender(draw(true));
    return onChange.mock.lastCall?.[0].map((date: Date) => date.getDate());
  };
  expect(chooses('01', '10')).toEqual([1, 10]);
  expect(chooses('06')).toEqual([6, 6]);
  expect(chooses('08', '03')).toEqual([3, 8]);
});
