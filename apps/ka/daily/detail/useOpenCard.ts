import {useOpenPage, usePageInFront, usePageNavigation} from '@library/core/navigation';
import {Toast} from 'vantel';
import {useOpenCompany} from '../../hooks/useOpenCompany';
import type {CardClick} from '../editor/handle';

/** A tap on the name that a report's card is about opens its page. */
export function useOpenCard() {
  const {navigateNext} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  const openPage = useOpenPage('opportunity_app');
  const openCompany = useOpenCompany();

  const pages: Readonly<Record<string, (card: CardClick['parsedCardData']) => void>> = {
    toCompanyDetail: ({company_id: companyId}) =>
      companyId ? openCompany(companyId) : void Toast.error('此日报暂不支持跳转'),
    toProjectDetail: ({id: projectId, name}) =>
      navigateNext({routeName: 'ProjectDetail', params: {projectId, from: 'DailyReportDetail', name}}),
    toOpportunityDetail: ({opportunity_id: opportunityId}) =>
      openPage({routeName: 'OpportunityDetail', params: {opportunityId, appKey: 'ka'}}),
  };
  return ({domId, parsedCardData}: CardClick) => {
    if (Object.hasOwn(pages, domId) && isInFront()) pages[domId]?.(parsedCardData);
  };
}
