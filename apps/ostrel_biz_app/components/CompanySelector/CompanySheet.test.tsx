import {fetchCaller} from '@library/common/http';
import {checkInnerNetState} from '@library/common/innerNet';
import {InHost} from '@library/core/navigation/host.sample';
import {act, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {expect, it, vi} from 'vitest';
import {store} from '../../store';
import {CompanySheet} from './CompanySheet';

it("asks for the company's network, which alone has the companies", async () => {
  const network = vi.spyOn(fetchCaller, 'get').mockResolvedValue({innerNet: false});
  await checkInnerNetState(true);
  render(
    <Provider store={store}>
      <CompanySheet visible onCancel={vi.fn()} onReset={vi.fn()} onChoose={vi.fn()} />
    </Provider>,
    {wrapper: InHost},
  );
  await screen.findByText('连接VPN');
  network.mockResolvedValue({innerNet: true, node: 'cn'});
  await act(() => checkInnerNetState(true));
  await screen.findByText('业务集团');
  expect(screen.queryByText('连接VPN')).toBeNull();
});
