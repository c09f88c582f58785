import {settings} from '@library/common/config';
import type {Id} from '@library/core/id';
import type {EnumLists} from '@library/shared/enums';
import {type BusinessBackend, businessBackend, type OwnOptions} from '@library/shared/http';

export const planningLanes = {
  test: settings.planningTestLane || settings.testLane,
  preRelease: settings.preReleaseLane,
};

/** The planning system: opportunities and their budgets, projects, strategies, and the choices in their forms. */
export const planningBackend = (own: OwnOptions) =>
  businessBackend({
    host: settings.salesHost,
    testHost: settings.businessTestHost,
    prefix: '/apps/planning/backend',
    lanes: planningLanes,
    textFields: ['msg', 'message'],
    ...own,
  });

/** The operations that several apps use, each through a client of its own. */
export const planningOperations = (planning: BusinessBackend) => ({
  enums: planning.operation<{enumType: readonly string[]}, {enumMap?: EnumLists}>('/general/enums/v2'),
  /** Gives the id by which the messenger knows an employee. */
  openId: planning.operation<{employeeId: Id}, string>('/general/getOpenId', {method: 'GET'}),
});
