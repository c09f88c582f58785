import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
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

it('links exactly the ticked projects, and stays open until it has read them', async () => {
  const stored = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(['M3', 'M2']);
  vi.spyOn(opportunityApis, 'getMerchantList').mockImplementation(async ({filter}) => {
    const items = (filter.searchSource === 'bind' ? ['M1', 'M2', 'M3'] : await stored()).map(project);
    return {items, total: items.length};
  });
  const link = vi.spyOn(opportunityApis, 'opportunityBindMerchantList').mockResolvedValue();
  render(
    <InHost params={{}}>
      <Page />
    </InHost>,
  );
  fireEvent.click(screen.getByText('关联项目'));
  for (const name of [/M3/, /M1/, /M2/]) fireEvent.click(await screen.findByRole('checkbox', {name}));
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(stored).toHaveBeenCalledOnce());
  expect(link).toHaveBeenLastCalledWith({oppId: 7, fullUpdate: true, merchantProjectNums: ['M3', 'M2']});
  expect(screen.getAllByRole('checkbox')).toHaveLength(3);

  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(screen.queryAllByRole('checkbox')).toEqual([]));
  // In the section, too, and no longer only in the drawer.
  expect(screen.getAllByText('项目M2')).toHaveLength(2);
});
