import {fetchCaller} from '@library/common/http';
import {checkInnerNetState} from '@library/common/innerNet';
import {noteTouch, notePageStep} from '@platform/backKey';
import {act, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {InnerNetWrapper} from '.';

it('takes the back key from the web page that the prompt covers', async () => {
  const network = vi.spyOn(fetchCaller, 'get').mockResolvedValue({innerNet: true, node: 'cn'});
  await act(() => checkInnerNetState(true));
  render(
    <InnerNetWrapper keepContent>
      <p>报表</p>
    </InnerNetWrapper>,
  );
  noteTouch();
  notePageStep();
  const before = Number(history.state);
  network.mockResolvedValue({innerNet: false});
  await act(() => checkInnerNetState(true));
  screen.getByText('请连接内网');
  expect(history.state).toBe(before + 1);

  network.mockResolvedValue({innerNet: true, node: 'cn'});
  await act(() => checkInnerNetState(true));
  expect(screen.queryByText('请连接内网')).toBeNull();
});
