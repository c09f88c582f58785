import type {TrackingEvent} from '../analytics';
import type {EventContext, Interceptor, SurveyContext} from './pemble';
import {FEEDBACK_SURVEY_TASK_ID, type RatingSurveyTask} from './ratingTask';
import type {SurveyData} from './surveySdk';

const NOTHING_DUE: SurveyData = {taskList: [], delayTaskList: []};
const ASKED_ABOUT = ['func_operation', 'page_flow', 'screen_shot'];

const paramsOf = ({extraParams}: EventContext) => (extraParams as TrackingEvent | undefined)?.params ?? {};

/** The page that the user is on, and those that have had their survey in this run. */
export type PageRecord = {page: string; visit: number; readonly asked: Set<string>};

/** What is measured over and over is nothing that the user does. */
export const eventFilter: Interceptor<EventContext> = {
  intercept: async (context, next) => (ASKED_ABOUT.includes(context.eventName) ? next(context) : NOTHING_DUE),
};

/** The service knows an action by its id. */
export const operationNames: Interceptor<EventContext> = {
  intercept(context, next) {
    const {func_type_id: id} = paramsOf(context);
    return next(context.eventName === 'func_operation' && id ? {...context, eventName: String(id)} : context);
  },
};

/** A survey is for the page on which it became due: who has left that isn't asked any more. */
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

/** One survey for a page is enough. */
export const pageSurveys = (record: PageRecord): Interceptor<SurveyContext> => ({
  async intercept(context, next) {
    if (record.asked.has(record.page)) return context.surveyData;
    record.asked.add(record.page);
    return next(context);
  },
});

/** The host asks for a rating itself. */
export const ratings = (rating: RatingSurveyTask): Interceptor<SurveyContext> => ({
  async intercept(context, next) {
    const {taskList, delayTaskList} = context.surveyData;
    const task = [...taskList, ...delayTaskList].find(({id}) => id === FEEDBACK_SURVEY_TASK_ID);
    if (!task) return next(context);
    // Its wait may be cut short, which is no failure.
    rating.start(task)?.catch(() => {});
    return context.surveyData;
  },
});
