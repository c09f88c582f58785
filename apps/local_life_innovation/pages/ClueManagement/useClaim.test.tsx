import {InHost, startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {act, fireEvent, renderHook, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {useClaim} from './useClaim';

it('tells who has claimed a lead, but got no answer, that it is his', async () => {
  const sent: string[] = [];
  vi.spyOn(localServices, 'send').mockImplementation(async ({path}) => {
    sent.push(path);
    if (path.endsWith('/bulkClaim')) throw new BackendFailure('timeout', '网络异常，请求超时。');
    return {data: {items: [{leadId: 760_001}]}};
  });
  const {result} = renderHook(useClaim, {wrapper: InHost});
  act(() => void result.current({leadId: 760_001, poiName: '晨光米线'}));
  const question = await screen.findByText(/确定要认领线索/);
  expect(question.parentElement?.textContent).toBe('确定要认领线索“晨光米线”吗');
  fireEvent.click(screen.getByText('确定'));
  await screen.findByText(/认领成功/);
  expect(sent).toEqual(['/app/lead/bulkClaim', '/app/lead/privateSea']);
});

it('claims another lead without a question about the one before, whose answer was lost', async () => {
  let isCutOff = true;
  const claimed: unknown[] = [];
  vi.spyOn(localServices, 'send').mockImplementation(async ({path}, fields) => {
    if (path.endsWith('/bulkClaim')) claimed.push((fields as {leadIds: unknown[]}).leadIds[0]);
    if (isCutOff) throw new BackendFailure('offline', '网络异常');
    return {data: {items: [{leadId: 760_001}]}};
  });
  function ClueManagement() {
    const claim = useClaim();
    return ['晨光米线', '海棠火锅'].map((poiName, at) => (
      <button key={poiName} onClick={() => void claim({leadId: 760_001 + at, poiName})}>
        {poiName}
      </button>
    ));
  }
  startHost({ClueManagement});
  const press = async (text: string) => act(async () => fireEvent.click(await screen.findByText(text)));
  await press('晨光米线');
  await press('取消');
  await waitFor(() => expect(screen.queryByText('取消')).toBeNull());
  expect(claimed).toEqual([]);
  await press('晨光米线');
  await press('确定');
  await screen.findByText('网络异常');
  isCutOff = false;
  await press('海棠火锅');
  await press('确定');
  await screen.findByText(/认领成功|是否继续提交/);
  expect(screen.queryByText(/是否继续提交/)?.textContent).toBeUndefined();
  expect(claimed).toEqual([760_001, 760_002]);
});
