import type {Kind} from '../backend';
import {tasks} from '../world/projects';
import {findVisit, visitsIn} from '../world/visits';
import {isOneOf} from './business';

export const visit: Kind = (id, {world}) => !!findVisit(world, id);
/** What the signed-in person's plan is made from, in the system that `source` names. */
export const plannedVisit: Kind = (id, {world, person}, {source}) =>
  visitsIn(world).some(
    ({id: own, ownerId, plan}) => ownerId === person.id && plan?.by === source && String(own) === String(id),
  );
export const projectTask: Kind = id => isOneOf(tasks, id);
