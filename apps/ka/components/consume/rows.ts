import {type PageAnswer, type PagedRows, type RowSort, usePagedRows} from '@library/shared/data';
import {call} from '@library/shared/http';
import {useContext} from 'react';
import {consumeApi, type ConsumeCompanyRow, type ConsumeType} from './api';
import type {ConsumeFilterValue} from './model';
import {DimensionAnalysisContext} from './scope';

type ConsumeRowsQuery = {
  type: ConsumeType;
  filters?: ConsumeFilterValue;
  /** Only this group's companies; an empty name loads nothing. */
  group_name?: string;
};

export type ConsumeRows = PagedRows<ConsumeCompanyRow, PageAnswer<ConsumeCompanyRow>>;

export const byConsumption: RowSort = {key: 'sell_cost', order: 'descend'};
const orders = {ascend: 1, descend: 2} as const;

/** The rows of a list in the scope around it, as cards, tables and drawers draw them. */
export function useConsumeRows({type, filters, group_name}: ConsumeRowsQuery): ConsumeRows {
  const {sales_id, dept_id, currentTime} = useContext(DimensionAnalysisContext);
  const asked = {
    type,
    sales_id,
    dept_id,
    ...filters,
    query_sales_ids: filters?.query_sales_ids.map(({employee_id}) => employee_id),
    group_name,
  };
  return usePagedRows({
    async request({page, limit, sort}) {
      const data = await call(consumeApi.getTodayCostList, {
        ...asked,
        page_number: page,
        page_size: limit,
        order_by: sort && {order_by_field: sort.key, order: orders[sort.order]},
      });
      if (!data) throw new Error('An answer without data');
      return data;
    },
    trigger: [asked, currentTime],
    skip: (sales_id === undefined && dept_id === undefined) || group_name === '',
    sort: byConsumption,
  });
}
