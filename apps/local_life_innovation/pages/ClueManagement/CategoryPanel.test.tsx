import {InHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {expect, it, vi} from 'vitest';
import {LeadFilterBar} from './LeadFilterBar';
import {noFilter} from './loadLeads';
import {seas} from './seas';

it('opens again at the category that was chosen, and loads the tags again that have failed', async () => {
  let isCutOff = true;
  vi.spyOn(localServices, 'send').mockImplementation(async ({path}, fields) => {
    if (path.endsWith('/tags') && isCutOff) throw new BackendFailure('offline', '网络异常');
    if (path.endsWith('/tags')) return {data: [{tagId: 11, tagName: 'KA连锁'}]};
    if (!path.endsWith('/getPoiCategory')) return {data: []};
    const {code = ''} = fields as {code?: string};
    const names = {'': ['美食', '其他', '丽人'], 美食: ['火锅'], 丽人: ['美发']}[code] ?? [];
    return {data: names.map(name => ({name, code: name}))};
  });
  function Bar() {
    const [filter, setFilter] = useState(noFilter);
    return <LeadFilterBar sea={seas.public} value={filter} onChange={setFilter} />;
  }
  const {container} = render(<Bar />, {wrapper: InHost});
  const press = async (text: string) => {
    const one = await screen.findByText(text);
    await act(async () => fireEvent.click(one));
  };
  await screen.findByText('重试');
  isCutOff = false;
  await press('重试');
  await screen.findByText('KA连锁');
  expect(screen.queryByText('重试')).toBeNull();
  await press('品类');
  await screen.findByText('火锅');
  expect(container.textContent).toContain('美食丽人其他火锅');
  for (const text of ['丽人', '美发', '确定']) await press(text);
  await vi.waitFor(() => expect(screen.queryByText('确定')).toBeNull());
  await press('品类');
  expect((await screen.findByRole('checkbox', {name: '美发'})).ariaChecked).toBe('true');
  expect(screen.queryByText('火锅')).toBeNull();
});
