import {fetchCaller} from '@library/common/http';
import {checkInnerNetState} from '@library/common/innerNet';
import {act, render} from '@testing-library/react';
import {createRef} from 'react';
import {Provider} from 'react-redux';
import {expect, it, vi} from 'vitest';
import {tamskApi} from '../api/operations';
import {store} from '../store';
import {DepartmentPicker, type DepartmentPickerHandle} from './DepartmentPicker';

it("changes no department outside the company's network, and asks for none: the header would wait for that", async () => {
  const network = vi.spyOn(fetchCaller, 'get').mockResolvedValue({innerNet: false});
  await checkInnerNetState(true);
  const send = vi.spyOn(tamskApi.getSaleInfo.backend, 'send').mockReturnValue(new Promise(() => {}));
  const picker = createRef<DepartmentPickerHandle>();
  render(
    <Provider store={store}>
      <DepartmentPicker ref={picker} />
    </Provider>,
  );
  expect(await picker.current?.setDepartment(2)).toBe(false);
  expect(send).not.toHaveBeenCalled();
  // The tests after this one stand in the network.
  network.mockResolvedValue({innerNet: true, node: 'cn'});
  await act(() => checkInnerNetState(true));
});

it('finds the department that the header names once the departments are there', async () => {
  const items = [1, 2].map(id => ({department_id: id, department_name: `部门${id}`}));
  const answer = async (operation: object) => ({
    data: operation === tamskApi.getSaleInfo ? {auth_employee: {employee_id: 9}} : {items},
  });
  vi.spyOn(tamskApi.getSaleInfo.backend, 'send').mockImplementation(answer as never);
  const picker = createRef<DepartmentPickerHandle>();
  const onConfirm = vi.fn();
  render(
    <Provider store={store}>
      <DepartmentPicker ref={picker} onConfirm={onConfirm} />
    </Provider>,
  );
  await act(async () => expect(await picker.current?.setDepartment(2)).toBe(true));
  expect(store.getState().DepartmentPicker.departmentParams).toEqual({departmentId: 2});
  expect(onConfirm.mock.calls).toEqual([[{value: 2, label: '部门2', departmentParams: {departmentId: 2}}]]);
});
