import {API_HOST_PPE_SWITCH, settings} from '@library/common/config';
import appEventBus from '@library/core/eventBus';
import {collectHomePageConsumeDetailPress, TRIGGER_PV} from '../../events';
import {openBrandPage} from '../../home/brandPage';
import {store} from '../../store';

/** Leads to a department's page, or to a salesperson's page, which begins with his customers. */
function scopeQuery() {
  // Not from `contextVal`, which follows only once it is loaded.
  const {departmentText, departmentParams} = store.getState().DepartmentPicker;
  const {departmentId, employeeId} = departmentParams;
  if (departmentId) return {dept_id: departmentId};
  return {
    sales_id: employeeId,
    sales_name: departmentText,
    module: 'customer_dimension_analysis_second_tab',
    customer_tab_key: 'customer',
  };
}

/** Opens the web page with the details of the consumption. */
export function openRealtimeCost() {
  appEventBus.emit(TRIGGER_PV);
  void collectHomePageConsumeDetailPress();
  openBrandPage('/realtimeCost', {
    ...scopeQuery(),
    ppeEnv: API_HOST_PPE_SWITCH ? settings.preReleaseLane : undefined,
  });
}
