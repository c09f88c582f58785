import type {TrackingEvent} from '../analytics';
import type {EventContext, Interceptor, SurveyContext} from './pemble';
import {FEEDBACK_SURVEY_TASK_ID, type RatingSurveyTask} from './ratingTask';
import type {SurveyData} from './surveySdk';

const NOTHING_DUE: SurveyData = {taskList: [], delayTaskList: []};
const ASKED_ABOUT = ['func_operation', 'page_flow', 'screen_shot'];

const paramsOf = ({extraParams}: EventContext) => (extraParams as TrackingEvent | undefined)?.params ?? {};

/** The page in front, and the pages that have had a survey in this run. */
export type PageRecord = {page: string; visit: number; readonly asked: Set<string>};

/** Ignores events that the app measures repeatedly: they aren't actions of the user. */
export const eventFilter: Interceptor<EventContext> = {
  intercept: async (context, next) => (ASKED_ABOUT.includes(context.eventName) ? next(context) : NOTHING_DUE),
};

/** Replaces an action's name by the id that the service knows. */
export const operationNames: Interceptor<EventContext> = {
  intercept(context, next) {
    const {func_type_id: id} = paramsOf(context);
    return next(context.eventName === 'func_operation' && id ? {...context, eventName: String(id)} : context);
  },
};

/** Drops the survey if the user has left the page on which it became due. */
export const pageEvents = (record: PageRecord, rating: RatingSurveyTask): Interceptor<EventContext> => ({
  async intercept(context, next) {
    if (context.eventName === 'page_flow') {
      rating.abort();
      record.page = String(paramsOf(context)['current_page']);
      record.visit += 1;
    }
    const {visit} = record;
    const due = await next(context);
    return visit === record.visit ? due : NOTHING_DUE;
  },
});

/** Allows one survey for each page. */
export const pageSurveys = (record: PageRecord): Interceptor<SurveyContext> => ({
  async intercept(context, next) {
    if (record.asked.has(record.page)) return context.surveyData;
    record.asked.add(record.page);
    return next(context);
  },
});

/** Shows surveys for a rating itself. */
export const ratings = (rating: RatingSurveyTask): Interceptor<SurveyContext> => ({
  async intercept(context, next) {
    const {taskList, delayTaskList} = context.surveyData;
    const task = [...taskList, ...delayTaskList].find(({id}) => id === FEEDBACK_SURVEY_TASK_ID);
    if (!task) return next(context);
    // The wait may be cancelled, which is no failure.
    rating.start(task)?.catch(() => {});
    return context.surveyData;
  },
});
