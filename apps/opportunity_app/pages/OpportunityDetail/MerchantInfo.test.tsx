import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {expect, it, vi} from 'vitest';
import {opportunityApis} from '../../api';
import type {MerchantProject} from '../../opportunity/model';
import {MerchantInfo} from './MerchantInfo';

const project = (merchantProjectNum: string) =>
  ({merchantProjectNum, merchantProjectName: `项目${merchantProjectNum}`}) as MerchantProject;

function Page() {
  const [list, setList] = useState<readonly MerchantProject[]>([project('M1')]);
  return (
    <MerchantInfo
      list={list}
      opportunityPk={7}
      setOpportunityInfo={({merchantList}) => merchantList && setList(merchantList)}
    />
  );
}

it('adds and removes links beside those that a colleague has changed meanwhile', async () => {
  let arrive = () => {};
  const links = new Promise<void>(resolve => (arrive = resolve));
  const load = vi.spyOn(opportunityApis, 'getMerchantList').mockImplementation(async ({filter}) => {
    const isSearch = filter.searchSource === 'bind';
    // The links come after the user's first ticks.
    if (!isSearch) await links;
    const items = (isSearch ? ['M1', 'M2', 'M3'] : ['M1', 'M2']).map(project);
    return {items, total: items.length};
  });
  const store = vi
    .spyOn(opportunityApis, 'opportunityBindMerchantList')
    .mockResolvedValue(undefined as never);
  render(
    <InHost params={{}}>
      <Page />
    </InHost>,
  );
  fireEvent.click(screen.getByText('关联项目'));
  fireEvent.click(await screen.findByRole('checkbox', {name: /M3/}));
  fireEvent.click(screen.getByRole('checkbox', {name: /M1/}));
  await act(async () => arrive());
  fireEvent.click(screen.getByText('确定'));
  await vi.waitFor(() => expect(store.mock.lastCall).toMatchObject([{merchantProjectNums: ['M3', 'M2']}]));
  load.mockRejectedValue(new Error('offline'));
  await vi.waitFor(() => expect(screen.queryAllByRole('checkbox')).toEqual([]));
});
