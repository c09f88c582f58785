import type {Id} from '@library/core/id';
import type {Salespeople} from '@library/shared/localLife';

type Salesperson = {label: string; value: Id | null | undefined};

/** The merchant's salespeople that have a name: first the inside one, then the outside one. */
export const salespeopleOf = ({is_sale_id, is_sale_name, os_sale_id, os_sale_name}: Salespeople) =>
  [
    {label: is_sale_name, value: is_sale_id},
    {label: os_sale_name, value: os_sale_id},
  ].filter((one): one is Salesperson => !!one.label);
