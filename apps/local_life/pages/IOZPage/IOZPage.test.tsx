import {startHost} from '@library/core/navigation/host.sample';
import {localSales} from '@library/shared/localLife';
import {startMicroApp} from '@library/shared/microApp';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {allFields} from '../../handover/fields';
import {IOZPage} from './IOZPage';

it('submits no sheet whose user has left it while a web address was being checked', async () => {
  let judge = (_verdict: object) => {};
  const sent: string[] = [];
  const put = {...Object.fromEntries(allFields.map(({key}) => [key, 1])), business_drainage: 2};
  vi.spyOn(localSales, 'send').mockImplementation(async ({path}) => {
    sent.push(path);
    if (path === '/ioz/business_drainage/check/') return new Promise(resolve => (judge = resolve as never));
    return {code: 1, data: {ioz: {put}, contracts: [{number: 'C1', checked: true}]}} as never;
  });
  startMicroApp({appKey: 'local_life', routes: {IOZPage}});
  const {openApp, back} = startHost({MyPage: () => null});
  const submit = async () => {
    await openApp('local_life', 'IOZPage', {opportunityId: 8101});
    fireEvent.click(await screen.findByLabelText('更多'));
    fireEvent.click(await screen.findByText('提交'));
    await vi.waitFor(() => expect(sent.at(-1)).toBe('/ioz/business_drainage/check/'));
  };
  await submit();
  await back();
  await act(async () => judge({code: 1, data: {}}));
  expect(sent).not.toContain('/ioz/submit/');
  await submit();
  await act(async () => judge({code: 1, data: {}}));
  expect(sent).toContain('/ioz/submit/');
});
