import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {channelApi} from '../../api/endpoints';
import {ECommerceCostCard} from './ECommerceCostCard';

const days = [{date: '2024-05-14', cost: 20_000}];
const answer = (...industries: string[]) => ({
  totalVO: {totalCost: 20_000, dateVOList: days},
  industryVOList: industries.map(name => ({
    firstIndustryId: name,
    firstIndustryName: name,
    dateVOList: days,
  })),
});

it('shows every industry but the one that the user took away, and the sum only where it stands alone', async () => {
  const shownLines = () => screen.getAllByRole('checkbox', {checked: true}).map(line => line.textContent);
  const ask = vi
    .spyOn(channelApi, 'getDrainageECommerceIndustry')
    .mockResolvedValueOnce(answer('美妆', '食品'))
    .mockResolvedValueOnce(answer('美妆', '食品', '汽车'))
    .mockResolvedValueOnce({...answer(), industryVOList: null});
  render(<ECommerceCostCard departmentList={[]} />);
  fireEvent.click(await screen.findByRole('checkbox', {name: '食品'}));
  expect(shownLines()).toEqual(['美妆']);

  fireEvent.click(screen.getByText('自运营'));
  await screen.findByRole('checkbox', {name: '汽车'});
  expect(shownLines()).toEqual(['美妆', '汽车']);

  fireEvent.click(screen.getByText('非自运营'));
  await vi.waitFor(() => expect(shownLines()).toEqual(['总消耗']));
  expect(ask.mock.calls.map(([{selfOp}]) => selfOp)).toEqual([0, 1, 2]);
});
