import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {expect, it, vi} from 'vitest';
import {opportunityApis} from '../../api';
import {CommonContext} from '../../context';
import {formatEnumMap} from '../../enums';
import {OpportunityCreateContext} from '../../opportunity/createContext';
import {initFormValue} from '../../opportunity/formValue';
import {MarketAppeal} from './MarketAppeal';

it('keeps the products and projects that were picked, and offers what is meant for the record type', async () => {
  const enumMap = formatEnumMap({
    enum_selected_advertising_product_v3: [
      {
        code: 1,
        desc: '开屏',
        children: [
          {code: 101, desc: '静态开屏'},
          {code: 102, desc: '动态开屏'},
        ],
      },
      {code: 4, desc: '达人合作'},
    ],
    marketingScenarioV2: [
      {code: '1', desc: '品牌曝光', children: [{code: '101', desc: '新品上市'}]},
      {
        code: '3',
        desc: '大促转化',
        children: [
          {code: '301', desc: '618大促'},
          {code: '302', desc: '双11大促'},
        ],
      },
    ],
    enum_selected_budget_department_v2: [
      {code: '1', desc: '市场部'},
      {code: '4', desc: '经销商网络部', extMap: {includeRecordType: ['opportunity_qiche']}},
    ],
  });
  const projects = ['夏日音乐节冠名', '中秋礼盒专场'].map((merchantProjectName, at) => ({
    merchantProjectNum: `425000${at}`,
    merchantProjectName,
  }));
  vi.spyOn(opportunityApis, 'getMerchantList').mockResolvedValue({items: projects, total: 2});
  let now = initFormValue.oppoMarketingInfo;
  function Form() {
    const [value, set] = useState(now);
    now = value;
    return <MarketAppeal value={value} onMarketingChange={change => set(old => ({...old, ...change}))} />;
  }
  render(
    <InHost>
      <CommonContext
        value={{enumMap, recordTypes: [], isLoading: false, placeholder: {placeholderCallback: () => {}}}}
      >
        <OpportunityCreateContext value={{recordType: 'opportunity_default'}}>
          <Form />
        </OpportunityCreateContext>
      </CommonContext>
    </InHost>,
  );
  fireEvent.click(screen.getByText('投放产品'));
  fireEvent.click(await screen.findByText('达人合作'));
  fireEvent.click(screen.getByText('确认'));
  expect(now.firstAdvertisingProduct).toEqual([4]);
  await vi.waitFor(() => expect(screen.getAllByText('达人合作')).toHaveLength(2));

  fireEvent.click(screen.getByText('营销场景'));
  for (const text of ['大促转化', '双11大促', '确认']) fireEvent.click(await screen.findByText(text));
  expect(now).toMatchObject({firstLevelMarketingScenario: ['3'], secondLevelMarketingScenario: ['302']});

  fireEvent.click(screen.getByText('招商项目'));
  fireEvent.click(await screen.findByText('中秋礼盒专场'));
  fireEvent.click(screen.getByText('确定'));
  await vi.waitFor(() => expect(now.merchantProjectInfo).toEqual({merchantProjectNumber: projects.slice(1)}));

  fireEvent.click(screen.getByText('预算部门'));
  await screen.findByText('市场部');
  expect(screen.queryByText('经销商网络部')).toBeNull();
});
