import {appEvents} from '@library/shared/analytics';
import type {Salesperson} from './salesperson';

export const {collect, configure} = appEvents({appId: 1478, appName: 'pellumo_app'});

export const describeSalesperson = (user: Salesperson) =>
  configure(
    {
      user_id: user.employee_id,
      user_name: user.employee_name,
      user_city: user.employee_city,
      user_department: user.employee_department_name,
      user_sequence: user.employee_sequence,
      user_sub_sequence: user.employee_sub_sequence,
    },
    {user_unique_id: String(user.employee_id ?? '')},
  );

/** The user opens the page with the steps to a merchant's order. */
export const collectNavigatorToOS = (salesSequence = '') =>
  collect('opp_progress', {sales_sequence: salesSequence});

/** Stands ready: no page has such a menu yet. */
export const collectMenuClick = (params: Parameters<typeof collect>[1]) => collect('menu_click', params);

/** The salesperson's fields, for events that carry them themselves. */
export const sellerOf = (user: Salesperson) => ({
  sale_sequence: user.employee_sequence,
  department_id: user.employee_department_id,
  sub_sequence: user.employee_sub_sequence,
  sale_id: user.employee_id,
});
