import {InHost} from '@library/core/navigation/host.sample';
import {render} from '@testing-library/react';
import {expect, it} from 'vitest';
import {CommonContext} from '../../context';
import {formatEnumMap} from '../../enums';
import type {OpportunityDetailRecord} from '../../opportunity/model';
import {CompetitiveBudget} from './CompetitiveBudget';

it("tells the budget with each competitor, and the reasons for it, in the competitor's rows", () => {
  const enumMap = formatEnumMap({
    oppoCdcBudgetType: [{code: '2', desc: '只投放两家'}],
    oppoCdcBudgetReasonType: [
      {code: '1', desc: '价格'},
      {code: '2', desc: '资源不匹配'},
      {code: '4', desc: '客户关系'},
    ],
  });
  const basicInfo = {
    carHomeBudget: 3_000_000,
    yiCheBudget: 2_000_000,
    carCustomerBudgetType: '2',
    lessThanCarHomeReasonType: ['1', '4'],
    lessThanCarHomeReason: '之家更便宜',
    lessThanYiCheReasonType: ['2'],
    lessThanYiCheReason: '易车送车展',
  } as unknown as OpportunityDetailRecord;
  const {container} = render(
    <InHost>
      <CommonContext
        value={{enumMap, recordTypes: [], isLoading: false, placeholder: {placeholderCallback: () => {}}}}
      >
        <CompetitiveBudget basicInfo={basicInfo} />
      </CommonContext>
    </InHost>,
  );
  // A text that can be unfolded stands there twice: its height is measured on a copy.
  const twice = (text: string) => text + text;
  expect(container.textContent).toBe(
    [
      '竞媒预算之家预算300万元易车预算200万元客户预算三车选择只投放两家',
      `不及之家原因分类${twice('价格、客户关系')}不及之家具体原因${twice('之家更便宜')}`,
      `不及易车原因分类${twice('资源不匹配')}不及易车具体原因${twice('易车送车展')}`,
    ].join(''),
  );
});
