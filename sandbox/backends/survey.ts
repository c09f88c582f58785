import type {SurveyData, SurveyEvents, SurveyTask} from '@library/common/surveys/surveySdk';
import {type Backend, type Kind, portalEnvelope, strict} from '../backend';
import {findPerson} from '../world/people';
import {count} from '../kinds/values';
import type {World} from '../world';

const ratingTask: SurveyTask = {
  id: '7054070944628736008',
  delay_duration: 3,
  survey_task: {
    task_version: 1,
    form_config: {
      items: [{id: 'satisfaction', options: [{id: 'five_stars'}, {id: 'advice'}, {id: 'later'}]}],
    },
  },
};

/**
 * `event` is the one at which the app must ask for a rating, "" for none; `answered` are the users who have rated it.
 */
const dueOf = (world: World) => world.keep('survey', () => ({event: '', answered: new Set<unknown>()}));

const user: Kind = id => !!findPerson(id);
const shown = {userId: user, taskId: [ratingTask.id], taskVersion: [1]};

/** Knows one survey, the app's rating: `/sandbox/survey/due` with `{"event": "FO0001001"}` makes it due. */
export const survey: Backend = {
  name: 'survey',
  roots: ['/survey'],
  settings: {surveyHost: '/survey', surveyPages: '{pages}', feedbackSurvey: '{pages}/s/?id=feedback'},
  needs: 'nothing',
  logsBodies: true,
  ...portalEnvelope,
  routes: {
    'POST /init': strict(
      {userId: user, userName: 'any', deviceId: 'any', extraParams: 'any'},
      ({world}): SurveyEvents => ({
        events: [dueOf(world).event].filter(Boolean),
      }),
    ),
    'POST /trigger': strict(
      {userId: user, eventName: 'any', extraParams: 'any'},
      ({world, body}): SurveyData => {
        const {event, answered} = dueOf(world);
        const isDue = body?.eventName === event && !answered.has(body?.userId);
        return {taskList: isDue ? [ratingTask] : [], delayTaskList: []};
      },
    ),
    'POST /show': strict(shown, () => undefined),
    'POST /submit': strict(
      {...shown, timeCost: count, data: 'any'},
      ({world, body}) => void dueOf(world).answered.add(body?.userId),
    ),
  },
  orders: {
    'POST /due': ({body, world}) =>
      Object.assign(dueOf(world), {event: String(body.event ?? ''), answered: new Set()}),
  },
};
