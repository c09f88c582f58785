import appEventBus from '@library/core/eventBus';
import {openBrandPage} from '../../home/brandPage';
import {settings} from '../../settings';
import {type DepartmentParams, scopeOf} from '../../store/departments';
import {DateDimensionEnum, yesterday} from '../period/periods';
import {collectPerformancePredict2Opportunity, collectPerformancePredict2SendType} from './events';
import {calPerformanceDatePeriod, PREDICT_KEY} from './prediction';

export type PredictedPart = (typeof PREDICT_KEY)['BRAND' | 'CORRIB' | 'OPPORTUNITY'];

function openOpportunities(isDouble: boolean) {
  void collectPerformancePredict2Opportunity();
  const [budget_start_date, budget_end_date] = calPerformanceDatePeriod(isDouble);
  appEventBus.appNavigate({
    appKey: 'opportunity_app',
    routeName: 'OpportunityList',
    params: {budget_start_date, budget_end_date},
  });
}

function openSendType(part: 'brand' | 'corrib', scope: DepartmentParams) {
  void collectPerformancePredict2SendType(part);
  const codes = part === 'brand' ? settings.brandSendType : settings.corribSendType;
  const [p_type_code, type_code] = codes.split(',');
  const day = yesterday();
  openBrandPage('/sendTypeDimension', {
    p_type_code,
    type_code,
    analysis_dimension: DateDimensionEnum.DAY,
    date_range_start: day,
    date_range_end: day,
    from: 'app_homePage',
    ...scopeOf(scope),
  });
}

/** Opens the page with the details of a part of the prediction. */
export function openPrediction(part: PredictedPart, scope: DepartmentParams, isDouble: boolean) {
  if (part === PREDICT_KEY.OPPORTUNITY) openOpportunities(isDouble);
  else openSendType(part === PREDICT_KEY.BRAND ? 'brand' : 'corrib', scope);
}
