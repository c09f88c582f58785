import {useOpenPage, usePageInFront} from '@library/core/navigation';
import {Toast} from 'vantel';
import {useOpenCompany} from '../../hooks/useOpenCompany';
import type {ProjectRecord} from '../../projects/record';
import type {CustomerCostCardData} from './customer/customerCost';
import type {OpportunityCardData} from './opportunity/opportunityCard';

/** The ids of names on cards that lead to pages. */
export const ENTITY_DETAIL_NAME = {
  COMPANY: 'toCompanyDetail',
  OPPORTUNITY: 'toOpportunityDetail',
  PROJECT: 'toProjectDetail',
} as const;
export type EntityDetailName = (typeof ENTITY_DETAIL_NAME)[keyof typeof ENTITY_DETAIL_NAME];

/** Opens the page of a card's subject, once for several taps. `onOpen` is called first. */
export function useEntityPages(onOpen?: (name: EntityDetailName) => void) {
  const openCompany = useOpenCompany();
  const openPage = useOpenPage('ka');
  const openOpportunity = useOpenPage('opportunity_app');
  const {check} = usePageInFront();
  return {
    toCompanyDetail({company_id}: CustomerCostCardData) {
      if (!company_id) return void Toast.error('此日报暂不支持跳转');
      onOpen?.('toCompanyDetail');
      openCompany(company_id);
    },
    toOpportunityDetail({opportunity_id: opportunityId}: OpportunityCardData) {
      if (!check()) return;
      onOpen?.('toOpportunityDetail');
      openOpportunity({routeName: 'OpportunityDetail', params: {opportunityId, appKey: 'ka'}});
    },
    toProjectDetail({id: projectId, name}: ProjectRecord) {
      if (!check()) return;
      onOpen?.('toProjectDetail');
      openPage({routeName: 'ProjectDetail', params: {projectId, from: 'DailyReportDetail', name}});
    },
  } satisfies Record<EntityDetailName, (card: never) => void>;
}
