import {fetchCaller} from '@library/common/http';
import {checkInnerNetState} from '@library/common/innerNet';
import {noteTouch, notePageStep} from '@platform/backKey';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {InnerNetWrapper} from '.';

it('takes the back key from the web page that the prompt covers, and leads to the VPN and back', async () => {
  const network = vi.spyOn(fetchCaller, 'get').mockResolvedValue({innerNet: true, node: 'cn'});
  await act(() => checkInnerNetState(true));
  render(
    <Provider>
      <InnerNetWrapper keepContent>
        <p>报表</p>
      </InnerNetWrapper>
    </Provider>,
  );
  noteTouch();
  notePageStep();
  const before = Number(history.state);
  network.mockResolvedValue({innerNet: false});
  await act(() => checkInnerNetState(true));
  screen.getByText('请连接内网');
  expect(history.state).toBe(before + 1);

  fireEvent.click(screen.getByText('去连接'));
  await screen.findByText('请先安装Marlo客户端');

  network.mockResolvedValue({innerNet: true, node: 'cn'});
  fireEvent.click(screen.getByText('刷新'));
  await waitFor(() => expect(screen.queryByText('请连接内网')).toBeNull());
});
