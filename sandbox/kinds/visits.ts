import type {Kind} from '../backend';
import {SELF_SERVICE} from '../world/departments';
import {stages} from '../world/enums/opportunities';
import {tasks} from '../world/projects';
import {findVisit, visitsIn} from '../world/visits';
import {isOneOf} from './business';
import {nameOfCustomer, nameOfOpportunity} from './customers';

export const visit: Kind = (id, {world}) => !!findVisit(world, id);
/** What the signed-in person's plan is made from, in the system that `source` names. */
export const plannedVisit: Kind = (id, {world, person}, {source}) =>
  visitsIn(world).some(
    ({ownerId, plan}) => ownerId === person.id && plan?.by === source && String(plan?.id) === String(id),
  );
/** The name of what is visited, where another field names that by its id. */
export const visitedName: Kind = (name, call, beside) =>
  (beside['opp_id'] ? nameOfOpportunity('opp_id') : nameOfCustomer('customer_id'))(name, call, beside);
/** The type of a stage that another field names. */
export const typeOfStage: Kind = (type, _call, {opp_stage}) =>
  stages.some(({code, type: known}) => String(code) === String(opp_stage) && known === type);
/** What a visit was for. Who helps with shootings and broadcasts has services of his own. */
export const service: Kind = (code, {person}) =>
  (person.department === SELF_SERVICE ? [101, 102, 103] : [1, 2, 3, 4]).includes(code);
export const projectTask: Kind = id => isOneOf(tasks, id);
/** A task for the customer whom the visit or the request names. */
export const taskOfVisit: Kind = (id, {world}, beside) => {
  const customer = beside['customer_id'] ?? findVisit(world, beside['id'])?.customerId;
  return tasks.some(task => task.id === Number(id) && String(task.customerId) === String(customer));
};
