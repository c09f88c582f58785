import {InHost} from '@library/core/navigation/host.sample';
import {pressBackKey} from '@platform/backKey';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {cardApi} from '../../api';
import * as pictures from '../../card/edit/pickPicture';
import {CardForm} from './CardForm';

it('lets the user stop an upload that takes too long', async () => {
  let ready = (_picture: object) => {};
  const pick = vi.spyOn(pictures, 'pickPicture').mockImplementation((_source, _isAvatar, onChosen) => {
    onChosen?.();
    return new Promise(resolve => (ready = resolve as never));
  });
  const upload = vi.spyOn(cardApi, 'uploadAvatar').mockReturnValue(new Promise(() => {}));
  render(
    <InHost params={{}}>
      <CardForm card={{}} />
    </InHost>,
  );
  fireEvent.click(screen.getByText('头像'));
  fireEvent.click(await screen.findByText('从相册选取'));
  await screen.findByLabelText('加载中');
  expect(pick.mock.lastCall?.[0]).toBe('album');
  await act(async () => ready({uri: 'file://face.jpg'}));
  act(() => void pressBackKey());
  await screen.findByText('已取消');
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  expect(upload.mock.lastCall?.[1]?.signal?.aborted).toBe(true);
});
