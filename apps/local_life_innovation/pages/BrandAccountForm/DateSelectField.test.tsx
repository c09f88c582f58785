import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {DateSelectField} from './DateSelectField';

it('leaves a licence without an end as it is when no day was chosen', async () => {
  const change = vi.fn();
  render(
    <InHost>
      <DateSelectField value="长期" onChange={change} />
    </InHost>,
  );
  fireEvent.click(screen.getByText('长期'));
  fireEvent.click(await screen.findByText('确认'));
  expect(change).not.toHaveBeenCalled();
});
