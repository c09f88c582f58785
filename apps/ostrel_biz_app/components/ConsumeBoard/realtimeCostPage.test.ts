import appEventBus from '@library/core/eventBus';
import {expect, it, vi} from 'vitest';
import {store} from '../../store';
import {departmentActions} from '../../store/departments';
import {openRealtimeCost} from './realtimeCostPage';

it.each([
  [{departmentId: 120302}, ['120302', null]],
  [{employeeId: 1000011}, [null, '1000011']],
])('opens the details of %j, also before the departments are there', (scope, asked) => {
  const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  store.dispatch(departmentActions.updateDepartmentParams(scope));
  openRealtimeCost();
  const opened = open.mock.lastCall?.[0] as {params: {url: string}} | undefined;
  const {searchParams} = new URL(opened?.params.url ?? '');
  expect([searchParams.get('dept_id'), searchParams.get('sales_id')]).toEqual(asked);
});
