import {act, renderHook} from '@testing-library/react';
import {expect, it} from 'vitest';
import {useVisitForm} from './useVisitForm';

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
