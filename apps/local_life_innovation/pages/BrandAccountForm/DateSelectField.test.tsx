import {InHost} from '@library/core/navigation/host.sample';
import {writeDate} from '@library/shared/dates';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {DateSelectField} from './DateSelectField';

it('takes today when the user confirms without having chosen a day', async () => {
  const change = vi.fn();
  render(
    <InHost>
      <DateSelectField value="" onChange={change} />
    </InHost>,
  );
  fireEvent.click(screen.getByText('请选择'));
  fireEvent.click(await screen.findByText('确认'));
  expect(change.mock.calls).toEqual([[writeDate(new Date())]]);
});
