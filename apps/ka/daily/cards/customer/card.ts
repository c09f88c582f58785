/*
 * Draws, refreshes and multiplies the report's customer cards. A refresh asks for the costs of the
 * card's own period and lays them over the card, while a template's customer cards become one card
 * for each customer that the back end returns. Both paths run inside the helpers of `load`, which
 * catch a failed request, so a failure leaves the old card or adds none.
 */
import {lazyPage} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../../../projects/constants';
import {dailyReportApi} from '../../api';
import {DAILY_REPORT_CARD_TYPE} from '../../model/cardTypes';
import {costFields} from '../cost/figures';
import type {DailyReportCardDefinition} from '../DailyReportCard';
import {expanded, refreshed} from '../load';
import {periodOf} from '../period';
import {renderCustomerCardHtml} from './customerHtml';

/** The consumption of a customer, a company or a group. */
export const customerCard: DailyReportCardDefinition = {
  placeholder: '可填写客户跟进情况或后续跟进计划',
  toolBar: {name: '关联客户', iconName: 'client-single', authCode: 'CAN_ADD_CUSTOMER_CARD'},
  cardContainer: lazyPage(async () => (await import('../containers')).CustomerCardContainer),
  render: renderCustomerCardHtml,
  fetchData: card =>
    refreshed(card, costFields, async () => {
      const {customer_item_type, company_id, customer_id} = card as Record<string, any>;
      const period = periodOf(card);
      // Only COMPANY is looked up by `company_id`; a card of another type, or of none, goes by
      // `customer_id`.
      return customer_item_type === CUSTOMER_STATISTICS_DIMENSION_VAL.COMPANY
        ? call(dailyReportApi.getCostByCompanyId, {...period, company_id})
        : call(dailyReportApi.getCostByCustomerId, {...period, customer_id});
    }),
  async fetchTemplateData({card_type, data: template}, index, {cards, date}) {
    const isCustomer = (card: (typeof cards)[number]) => card.card_type === DAILY_REPORT_CARD_TYPE.CUSTOMER;
    // Cards that name the same rule ask for it once: ['TOP_COST'] and ['TOP_COST'] give
    // ['TOP_COST'].
    const auto_add = [...new Set(cards.filter(isCustomer).flatMap(({data}) => data?.['auto_add'] ?? []))];
    // The section's first customer card loads the customers of all of them.
    if (index !== cards.findIndex(isCustomer) || auto_add.length === 0) return [];
    return expanded(async () => {
      const request = {...date, auto_add, customer_item_type: template?.['customer_item_type']};
      const data = await call(dailyReportApi.getAutoAddCustomer, request);
      // `request` is spread last, so its fields win over those of the item. An answer without
      // items gives an empty list, hence no cards and no toast.
      return (data?.items ?? []).map(item => ({card_type, data: {content: [], ...item, ...request}}));
    });
  },
};
