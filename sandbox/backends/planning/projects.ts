import type {Backend} from '../../backend';
import {addDays, dayOf} from '../../world/dates';
import {projects, tasks} from '../../world/projects';

const SOON = 21;

export const projectNotes: Backend['routes'] = {
  'POST /project/note_list': ({body, world}) => {
    const today = dayOf(world.now());
    const running = projects.filter(({from, to}) => from <= today && to >= today);
    return {
      projectInfos: running.slice(0, body.count).map(({id, name, from, to, isSpecial = false}) => ({
        id,
        name,
        startDate: from,
        endDate: to,
        isSpecialProject: isSpecial,
      })),
      endingSoonCount: running.filter(({to}) => to <= addDays(today, SOON)).length,
    };
  },
  'POST /assigned_task/related/list': ({body}) =>
    tasks
      .filter(({customerId}) => String(customerId) === String(body?.customerId))
      .map(({id, project, name}) => ({assignedTaskId: id, projectName: project, assignedTaskName: name})),
  // The figures that projects show.
  'GET /index/config/v2': () => [],
};
