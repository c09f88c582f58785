import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import appEventBus, {APP_ROUTE_CHANGE} from '@library/core/eventBus';
import {appEvents} from '@library/shared/analytics';
import {type GroupValue, GroupValueEnum} from './opportunity/model';

const {reporters} = appEvents({
  appId: 1908,
  appName: 'sale_core',
  event: 'opportunity_tirrel_common_events',
  header: () => ({operator_id: userInstance.getInfo().employeeId}),
});

type GroupEvent = {action: string; type: GroupValue; opportunityId: Id};

export const {pageSeen, reportTirrelGroupEvent} = reporters({
  /** Reports that an opportunity has got a messenger group, an existing or a new one. */
  reportTirrelGroupEvent: ({type, action, opportunityId}: GroupEvent) => ({
    func_type: type === GroupValueEnum.BindGroup ? 'associate_tirrel_group' : 'create_tirrel_group',
    action,
    opportunityId,
  }),
  pageSeen: (currentPage: string) => ({func_type: 'page_view', currentPage}),
});

/** Reports each page that is opened, as long as the app runs. */
export const watchRoutes = () =>
  appEventBus.addEventListener(APP_ROUTE_CHANGE, (route?: {routeName?: string}) =>
    pageSeen(route?.routeName ?? ''),
  );
