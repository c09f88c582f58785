import {InHost, startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {localSales} from '@library/shared/localLife';
import {startMicroApp} from '@library/shared/microApp';
import {tapUnseen} from '@library/shared/ui/tapUnseen.sample';
import {act, cleanup, fireEvent, render, screen} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {Reject} from './Reject';

it.each([
  ['REJECT', '/opportunity/reject/', false, {}],
  ['RELEASE', '/opportunity/status/change/', false, {}],
  ['RELEASE', '/opportunity/status/change/', true, null],
  ['REJECT', '/opportunity/reject/', true, {}],
])(
  'leaves a merchant (%s) whose answer is lost once he is given back',
  async (type, path, isUnknown, rights) => {
    let isDone = isUnknown;
    let sent = 0;
    const failed = vi.spyOn(Toast, 'error').mockReturnValue(0);
    const told = vi.spyOn(Toast, 'show').mockReturnValue(0);
    vi.spyOn(localSales, 'send').mockImplementation(async operation => {
      if (operation.path === path) {
        isDone = true;
        sent += 1;
        throw new BackendFailure('timeout', '网络异常，请求超时。');
      }
      if (operation.path.includes('/header/')) return {code: 1, data: {approval: isDone}};
      if (operation.path.includes('/permission/'))
        return {code: 1, data: rights && {release: {visible: !isDone}}};
      return {code: 1, data: {}} as never;
    });
    startMicroApp({appKey: 'local_life', routes: {CustomerDetail: () => '商户' as never, Reject}});
    const {openApp, next} = startHost({MyPage: () => null});
    await openApp('local_life', 'CustomerDetail', {id: 8101});
    const confirm = () => screen.getByText('确定');
    // The button that opens the page has stood in the same place.
    await tapUnseen(() => next('Reject', {id: 8101, type, side: 'IS', isUnderApproval: isUnknown}), confirm);
    expect(sent).toBe(0);
    fireEvent.click(confirm());
    await vi.waitFor(() => expect(sent).toBe(1));
    // If he was rejected before, or his rights are missing, nothing tells whether this try has arrived.
    if (isUnknown) return vi.waitFor(() => expect(failed).toHaveBeenCalledWith('网络异常，请求超时。'));
    await vi.waitFor(() => expect(told).toHaveBeenCalledWith('操作成功'));
    return vi.waitFor(() => expect(screen.queryByText('确定')).toBeNull());
  },
);

it('begins with the reasons of the last time, which stay after an empty answer and a failure', async () => {
  const answer = (data: unknown) => ({data, status: 200}) as Awaited<ReturnType<typeof localSales.exchange>>;
  vi.spyOn(localSales, 'tell').mockImplementation(() => {});
  const ask = vi.spyOn(localSales, 'exchange').mockResolvedValueOnce(answer(['已关店']));
  const open = () =>
    render(
      <InHost params={{id: 8101, type: 'RELEASE'}}>
        <Reject />
      </InHost>,
    );
  open();
  await screen.findByText('已关店');
  cleanup();

  ask.mockResolvedValueOnce(answer([]));
  open();
  screen.getByText('已关店');
  await act(async () => {});
  screen.getByText('已关店');
  cleanup();

  ask.mockRejectedValueOnce(new Error('offline'));
  open();
  await screen.findByText('重新加载');
  screen.getByText('已关店');
});
