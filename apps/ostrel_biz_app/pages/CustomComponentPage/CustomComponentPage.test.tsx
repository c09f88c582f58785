/*
 * Tests the page on which users choose their home page cards, from loading through editing to
 * saving. The first test replaces the settings API itself, to make loading fail. The second
 * replaces the HTTP caller beneath it, so that the parameters and bodies of the requests are
 * checked too. Both leave the page before they look at what was saved.
 */
import {fetchCaller} from '@library/common/http';
import {pageInstance} from '@library/common/session';
import {InHost, startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {cardSettingsApi} from './cardSettings';
import {CustomComponentPage} from './CustomComponentPage';

it('restores no defaults before they are loaded, or where there are none, and then saves nothing', async () => {
  const cards = [{id: 1, code: 'a', appKey: 'crm', name: '今日客户', order: 1, show: true}];
  // Only the first read fails; the answer for the retry is set further down.
  const read = vi.spyOn(cardSettingsApi, 'read').mockRejectedValueOnce(new Error('offline'));
  const save = vi.spyOn(cardSettingsApi, 'save').mockResolvedValue(undefined);
  const {unmount} = render(
    <InHost params={{moduleId: 50}}>
      <CustomComponentPage />
    </InHost>,
  );
  await screen.findByText('加载失败');
  const restore = () => {
    fireEvent.click(screen.getByText('恢复默认'));
    // There may be no dialog to confirm, and then the loop does nothing.
    for (const button of screen.queryAllByText('确定')) fireEvent.click(button);
  };
  restore();

  read.mockResolvedValue({employeeConfig: cards, defaultConfig: []});
  act(retryFailedLoads);
  await screen.findByText('今日客户');
  restore();
  // Leaving is what triggers a save, so the check must come after it.
  unmount();
  expect(save).not.toHaveBeenCalled();
});

it('hides, adds and restores cards, and saves each choice for its area', async () => {
  const card = (id: number, order: number, show = true) => ({
    id,
    code: `c${id}`,
    appKey: 'crm',
    name: `卡片${id}`,
    order,
    show,
  });
  // The user sees card 11, with 12 and 13 hidden, while the defaults hold card 13 alone.
  const config = {
    employeeConfig: [card(11, 1), card(12, 2, false), card(13, 3, false)],
    defaultConfig: [card(13, 1)],
  };
  // Every read gives the same answer, so the second opening starts from card 11 again, whatever
  // was saved before.
  const read = vi.spyOn(fetchCaller, 'get').mockResolvedValue(config);
  const save = vi.spyOn(fetchCaller, 'post').mockResolvedValue(null);
  const press = (name: string) => fireEvent.click(screen.getByLabelText(name));
  // Has to be set before the page opens, as its `deptId` goes into the read request beside the
  // module.
  pageInstance.setHomePageLayout({...pageInstance.getHomePageLayout(), reqParams: {deptId: 7}});
  const {next, back} = startHost({HomePage: () => null, CustomComponentPage});
  const open = async () => {
    await next('CustomComponentPage', {moduleId: 50});
    await screen.findByText('卡片11');
  };
  const close = async () => {
    await back();
    await screen.findByText('保存成功');
    expect(screen.queryByText('保存中')).toBeNull();
  };
  await open();
  expect(read.mock.lastCall?.[1]).toEqual({params: {moduleId: 50, deptId: 7}});
  press('隐藏卡片11');
  fireEvent.click(screen.getByText('确定'));
  // The dialog must be gone before the next card is pressed.
  await waitFor(() => expect(screen.queryByText('确定')).toBeNull());
  press('添加卡片13');
  await close();
  await open();
  fireEvent.click(screen.getByText('恢复默认'));
  fireEvent.click(screen.getByText('确定'));
  await close();
  // Shown cards come first and the orders are counted anew: 13 becomes 1, then the hidden 12 and
  // 11 follow. Restoring sends the defaults alone, without 11 and 12.
  expect(save.mock.calls.map(([, sent]) => sent)).toEqual([
    {moduleId: 50, componentList: [card(13, 1), card(12, 2, false), card(11, 3, false)]},
    {moduleId: 50, componentList: [card(13, 1)]},
  ]);
});
