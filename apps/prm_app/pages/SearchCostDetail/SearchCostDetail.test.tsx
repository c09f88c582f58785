import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {searchApi} from '../../api/search';
import {SearchDetailTable} from './SearchDetailTable';

const query = {deptId: 1, dateDimension: 'THIS_MONTH', selfOp: 0} as const;

it.each([
  [3, {advCompanyId: 7, dimension: 6}],
  [6, {agentCompanyId: 7, dimension: 3}],
  [5, {agentGroupCode: 7, dimension: 6}],
  [2, undefined],
])('leads from a row of dimension %i to its other side', async (dimension, sent) => {
  const ask = vi.spyOn(searchApi, 'getSearchPerformanceDetail').mockResolvedValue({
    detailVOList: [{id: 7, name: '启航', performanceCost: 0}],
  });
  render(
    <Provider>
      <SearchDetailTable tab={1} query={{...query, dimension}} />
    </Provider>,
  );
  await screen.findByText('启航');
  const way = screen.queryByRole('button', {name: '启航明细'});
  expect(way !== null).toBe(sent !== undefined);
  if (!way) return;
  fireEvent.click(way);
  await vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({...query, ...sent}, expect.anything()));
});
