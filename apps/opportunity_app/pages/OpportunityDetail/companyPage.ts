import type {Id} from '@library/core/id';
import {isMiniProgram} from '@library/common/config';
import appEventBus from '@library/core/eventBus';
import {openSalesMiniProgram} from '../../look/messengerLinks';

export function openCompany(companyId: Id) {
  if (isMiniProgram) {
    void openSalesMiniProgram('/pages/CompanyDetails/index', {company_id: String(companyId)});
    return;
  }
  appEventBus.appNavigate({
    appKey: 'ka',
    key: 'opportunity_app_ka',
    routeName: 'CompanyDetails',
    params: {company_id: companyId},
  });
}
