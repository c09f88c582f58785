import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {it, vi} from 'vitest';
import {answersTo} from '../../../api/answers.sample';
import {consumeApi, ConsumeTypeEnum} from '../api';
import {getColumn} from '../columns';
import {useConsumeRows} from '../rows';
import {DimensionAnalysisContext} from '../scope';
import {ConsumeTable} from './ConsumeTable';

const scope = {sales_id: undefined, dept_id: 120293, currentTime: 1, business_line: [], industryTree: []};
const columns = getColumn(ConsumeTypeEnum.COMPANY, {openCompany: () => {}});
const Companies = () => (
  <ConsumeTable rows={useConsumeRows({type: ConsumeTypeEnum.COMPANY})} columns={columns} rowKey="id" />
);

it.each([[[]], [null]])(
  'ends with a page of %j, also where the back end counts more companies',
  async none => {
    vi.useFakeTimers();
    answersTo(consumeApi.getTodayCostList).mockImplementation(async ({page_number}) => ({
      items: page_number === 1 ? [{id: 1, company_name: '晨光面馆'}] : none,
      total: 3,
    }));
    render(
      <DimensionAnalysisContext value={{...scope, isLeader: true}}>
        <Companies />
      </DimensionAnalysisContext>,
      {wrapper: InHost},
    );
    await act(() => vi.advanceTimersByTimeAsync(0));
    let above: Element | null = screen.getByText('晨光面馆');
    for (; above; above = above.parentElement) fireEvent.scroll(above);
    await act(() => vi.advanceTimersByTimeAsync(200));
    screen.getByText('已加载全部内容');
  },
);
