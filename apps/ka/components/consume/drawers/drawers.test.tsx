import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {answersTo} from '../../../api/answers.sample';
import {consumeApi, ConsumeTypeEnum} from '../api';
import {defaultConfig, getIndicatorKeyList} from '../columnConfig';
import {getColumn} from '../columns';
import {DimensionAnalysisContext} from '../scope';
import {CustomizeColumnDrawer} from './CustomizeColumnDrawer';
import {GroupCompanyDrawer} from './GroupCompanyDrawer';

it('takes back what was hidden but never confirmed when the usual columns are restored', async () => {
  const columns = getColumn(ConsumeTypeEnum.COMPANY, {openCompany: () => {}});
  const onChange = vi.fn();
  const usual = () => getIndicatorKeyList(columns, defaultConfig(columns));
  const shared = {cacheKey: 'columns', visible: true, onClose: () => {}, onChange};
  const draw = () => (
    <Provider>
      <CustomizeColumnDrawer {...shared} {...usual()} onReset={() => rerender(draw())} />
    </Provider>
  );
  const {rerender} = render(draw());
  fireEvent.click(screen.getByLabelText('隐藏今日消耗'));
  fireEvent.click(screen.getByText('恢复默认'));
  await screen.findByLabelText('隐藏今日消耗');
  fireEvent.click(screen.getByText('确定'));
  expect(onChange).toHaveBeenCalledWith(usual());
});

it("opens each group by today's consumption, whatever order the group before was given", async () => {
  const list = answersTo(consumeApi.getTodayCostList).mockResolvedValue({items: [], total: 0});
  const scope = {sales_id: undefined, dept_id: 120293, currentTime: 1, business_line: [], industryTree: []};
  const draw = (groupName: string) => (
    <InHost>
      <DimensionAnalysisContext value={{...scope, isLeader: true}}>
        <GroupCompanyDrawer visible groupName={groupName} onClose={() => {}} />
      </DimensionAnalysisContext>
    </InHost>
  );
  const {rerender} = render(draw('晨光集团'));
  fireEvent.click(await screen.findByText('余额'));
  const asked = () => list.mock.calls.map(([fields]) => [fields?.type, fields?.group_name, fields?.order_by]);
  await waitFor(() => expect(asked()).toHaveLength(2));
  rerender(draw('味来集团'));
  await waitFor(() => expect(asked()).toHaveLength(3));
  expect(asked()).toEqual([
    [ConsumeTypeEnum.COMPANY, '晨光集团', {order_by_field: 'sell_cost', order: 2}],
    [ConsumeTypeEnum.COMPANY, '晨光集团', {order_by_field: 'balance', order: 2}],
    [ConsumeTypeEnum.COMPANY, '味来集团', {order_by_field: 'sell_cost', order: 2}],
  ]);
});
