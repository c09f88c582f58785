import {startHost} from '@library/core/navigation/host.sample';
import {screen, waitFor} from '@testing-library/react';
import {expect, it} from 'vitest';
import {RecordTypeSelect} from './RecordTypeSelect';

it('waits for the user under another page that comes', async () => {
  const Form = () => <RecordTypeSelect visible setVisible={() => {}} onChange={() => {}} />;
  const {next, back} = startHost({Form, Other: () => null});
  await screen.findByText('取消');
  await next('Other');
  await waitFor(() => expect(screen.queryByText('取消')).toBeNull());
  await back();
  await screen.findByText('取消');
});
