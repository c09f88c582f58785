import {act, fireEvent, render, renderHook, screen, waitFor} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {useVisitForm} from './useVisitForm';
import {VisitForm} from './VisitForm';

it('keeps what was typed when the visit and its user come later, and what a picker hands back late', () => {
  const {result, rerender} = renderHook(({known}) => useVisitForm(known), {initialProps: {known: {}}});
  const [, firstChange] = result.current;
  act(() => firstChange({remark: '确认预算'}));
  rerender({known: {remark: '', obj_name: '晨光', visit_type: 1}});
  act(() => firstChange({obj_name: undefined, customer_id: 60001}));
  expect(result.current[0]).toEqual({
    remark: '确认预算',
    visit_type: 1,
    customer_id: 60001,
    obj_name: undefined,
  });
});

it.each(['拜访类型', '商机阶段'])('closes the choice of the %s without one', async row => {
  const change = vi.fn();
  render(
    <Provider>
      <VisitForm
        isCNR={false}
        value={{visit_type: 2, opp_id: 3006}}
        currentPageName="CheckIn"
        onValueChange={change}
      />
    </Provider>,
  );
  fireEvent.click(screen.getByText(row));
  fireEvent.click(await screen.findByText('取消'));
  await waitFor(() => expect(screen.queryByText('取消')).toBeNull());
  expect(change).not.toHaveBeenCalled();
});
