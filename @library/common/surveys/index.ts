import {onUserReset} from '@library/core/userReset';
import {eventFilter, operationNames, type PageRecord, pageEvents, pageSurveys, ratings} from './interceptors';
import {InterceptorType, Pemble} from './pemble';
import {RatingSurveyTask} from './ratingTask';

export {PembleSdk} from './surveySdk';

const rating = new RatingSurveyTask();
const pages: PageRecord = {page: '', visit: 0, asked: new Set()};

export const pembleClient = new Pemble()
  .useInterceptor(InterceptorType.EVENT, eventFilter)
  .useInterceptor(InterceptorType.EVENT, operationNames)
  .useInterceptor(InterceptorType.EVENT, pageEvents(pages, rating))
  .useInterceptor(InterceptorType.SURVEY, pageSurveys(pages))
  .useInterceptor(InterceptorType.SURVEY, ratings(rating));

onUserReset(() => {
  rating.reset();
  pages.asked.clear();
});
