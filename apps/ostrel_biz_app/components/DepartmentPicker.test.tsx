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
