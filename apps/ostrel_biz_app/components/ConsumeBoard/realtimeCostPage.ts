import {API_HOST_PPE_SWITCH, settings} from '@library/common/config';
import appEventBus from '@library/core/eventBus';
import {collectHomePageConsumeDetailPress, TRIGGER_PV} from '../../events';
import {openBrandPage} from '../../home/brandPage';
import {store} from '../../store';

/** A department's page; else the salesperson's own, which begins with his customers. */
function scopeQuery() {
  // The newest choice: what is known of it may still be on its way.
  const {departmentCanPicker, departmentText, departmentParams} = store.getState().DepartmentPicker;
  const {departmentId, employeeId} = departmentParams;
  if (departmentCanPicker && !employeeId) return {dept_id: departmentId};
  return {
    sales_id: employeeId,
    sales_name: departmentText,
    module: 'customer_dimension_analysis_second_tab',
    customer_tab_key: 'customer',
  };
}

/** Opens the web page that tells more about the consumption of whoever is chosen. */
export function openRealtimeCost() {
  appEventBus.emit(TRIGGER_PV);
  void collectHomePageConsumeDetailPress();
  openBrandPage('/realtimeCost', {
    ...scopeQuery(),
    ppeEnv: API_HOST_PPE_SWITCH ? settings.preReleaseLane : undefined,
  });
}
