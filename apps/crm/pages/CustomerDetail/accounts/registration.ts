import type {BizLineEntry} from '../../../api/customers';

const APPROVED = '审批通过';
/** The categories of customers that may open accounts by a link. */
const CATEGORIES: readonly unknown[] = [1, 8];
/** The business lines with such links: ads, Corrib, one without a name here, and Hessel. */
const LINES: readonly unknown[] = [0, 3, 51, 10089];

export type RegisteringCustomer = {customerStatus?: string; customerCategoryId?: number};

/** The business lines whose links the user may give to the customer. */
export const bizLinesRegisterList = (
  lines: readonly BizLineEntry[],
  {customerStatus, customerCategoryId}: RegisteringCustomer,
): readonly BizLineEntry[] =>
  customerStatus === APPROVED && CATEGORIES.includes(customerCategoryId)
    ? lines.filter(({biz_line, register_url_auth}) => LINES.includes(biz_line) && register_url_auth === true)
    : [];
