import type {BizLineEntry} from '../../../api/customers';

const APPROVED = '审批通过';
/** Kinds of customers who may open accounts by a link. */
const CATEGORIES: readonly unknown[] = [1, 8];
/** Business lines that have such links: ads, Corrib, one without a name here, and Hessel. */
const LINES: readonly unknown[] = [0, 3, 51, 10089];

export type RegisteringCustomer = {customerStatus?: string; customerCategoryId?: number};

/** The lines whose links the user may hand to the customer. */
export const bizLinesRegisterList = (
  lines: readonly BizLineEntry[],
  {customerStatus, customerCategoryId}: RegisteringCustomer,
): readonly BizLineEntry[] =>
  customerStatus === APPROVED && CATEGORIES.includes(customerCategoryId)
    ? lines.filter(({biz_line, register_url_auth}) => LINES.includes(biz_line) && register_url_auth === true)
    : [];
