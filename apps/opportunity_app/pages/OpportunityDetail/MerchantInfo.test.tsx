import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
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

it('leaves what a colleague has linked, and closes once the links are stored', async () => {
  const search = vi
    .spyOn(opportunityApis, 'getMerchantList')
    .mockResolvedValue({items: [project('M1'), project('M2')], total: 2} as never);
  const store = vi
    .spyOn(opportunityApis, 'opportunityBindMerchantList')
    .mockResolvedValue(undefined as never);
  render(
    <InHost params={{}}>
      <Page />
    </InHost>,
  );
  fireEvent.click(screen.getByText('关联项目'));
  await vi.waitFor(() => expect(screen.getAllByRole('checkbox', {checked: true})).toHaveLength(2));
  search.mockRejectedValue(new Error('offline'));
  fireEvent.click(screen.getByText('确定'));
  await vi.waitFor(() => expect(screen.queryAllByRole('checkbox')).toEqual([]));
  expect(store.mock.lastCall).toMatchObject([{merchantProjectNums: ['M1', 'M2']}]);
});
