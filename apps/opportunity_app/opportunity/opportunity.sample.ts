import type {CustomerRow, OpportunityRow} from './model';

export const opportunityRow = (fields: Partial<OpportunityRow> = {}): OpportunityRow => ({
  opportunityPk: 3001,
  opportunityName: '晨光618大促',
  customerName: '晨光美妆',
  source: '2',
  stage: '1616139372782',
  stageType: 'processing',
  budget: 1_123_456,
  budgetStartTime: Date.parse('2024-05-15T00:00:00+08:00'),
  budgetEndTime: Date.parse('2024-07-10T23:59:59+08:00'),
  ...fields,
});

export const customerRow = (fields: Partial<CustomerRow> = {}): CustomerRow => ({
  customerId: 60001,
  customerName: '晨光美妆',
  status: 3,
  subName: '美妆组',
  companyId: 5001,
  ...fields,
});
