import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {CommonContext} from '../../context';
import {formatEnumMap} from '../../enums';
import {initFormValue} from '../../opportunity/formValue';
import {BasicInfo} from './BasicInfo';
import {CompetitiveBudgetForm} from './CompetitiveBudgetForm';

const enumMap = formatEnumMap({
  enum_oppo_brand: [
    {code: 4251, desc: '远山'},
    {code: 4254, desc: '山岚'},
  ],
  oppoCdcBudgetReasonType: [
    {code: '1', desc: '价格'},
    {code: '4', desc: '客户关系'},
  ],
});
const context = {enumMap, recordTypes: [], isLoading: false, placeholder: {placeholderCallback: () => {}}};

it("puts what is entered for a car maker's opportunity into the field of its label", async () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 10), toFake: ['Date']});
  const told = vi.fn();
  const value = {...initFormValue, oppoBaseInfo: {stage: '1616139372780'}};
  render(
    <InHost>
      <CommonContext value={context}>
        <BasicInfo
          value={value}
          recordType="opportunity_qiche_cdc"
          onChange={told}
          onTirrelGroupChange={told}
          onOpportunityChange={told}
        />
        <CompetitiveBudgetForm value={{carHomeBudget: 2, yiCheBudget: 3}} budgetList={[]} onChange={told} />
      </CommonContext>
    </InHost>,
  );
  const texts = {
    商机名称: 'name',
    客户需求: 'description',
    '推进进展/客户反馈': 'pushProgressAndCustomerFeedback',
    '卡点/所需支持': 'stuckPointAndSupportRequired',
    不及之家具体原因: 'lessThanCarHomeReason',
    不及易车具体原因: 'lessThanYiCheReason',
  };
  const amounts = {之家预算: 'carHomeBudget', 易车预算: 'yiCheBudget'};
  const type = (label: string, text: string) =>
    fireEvent.change(screen.getByLabelText(label), {target: {value: text}});
  for (const [label, field] of Object.entries(texts)) {
    type(label, label);
    expect(told).toHaveBeenLastCalledWith({[field]: label});
  }
  for (const [label, field] of Object.entries(amounts)) {
    type(label, '7');
    expect(told).toHaveBeenLastCalledWith({[field]: 7});
  }
  const choose = async (...steps: readonly string[]) => {
    for (const step of steps) fireEvent.click((await screen.findAllByText(step)).at(-1) as HTMLElement);
  };
  await choose('子品牌名称', '山岚');
  expect(told).toHaveBeenLastCalledWith({brand: '4254'});
  await choose('不及易车原因分类', '客户关系', '确认');
  expect(told).toHaveBeenLastCalledWith({lessThanYiCheReasonType: ['4']});

  // An order can't be expected for a day that is over.
  await choose('预计下单日期');
  fireEvent.click(await screen.findByLabelText('2024-05-14'));
  await choose('确认');
  expect(told).toHaveBeenLastCalledWith({exceptOrderDate: new Date(2024, 4, 16).getTime()});
});
