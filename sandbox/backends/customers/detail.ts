import type {
  CrmApprovalRecord,
  CrmContact,
  CrmCustomerInfo,
  customerApi,
} from '../../../apps/crm/api/customers';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {customer as known, seenCustomer} from '../../kinds/business';
import {record} from '../../kinds/values';
import {accountsIn} from '../../world/accounts';
import {type Customer, industryOf, ownerOf} from '../../world/customers';
import {writeTime} from '../../world/dates';
import {industries} from '../../world/industries';
import {departmentNameOf, findPerson, superiorOf} from '../../world/people';
import {certificateOf} from '../../world/reportedCompanies';
import {appNames, products, registryText} from './dictionaries';
import {createTime, customerOf} from './list';
import {contactsOf, reportOf} from './reported';

const productsOf = (customer: Customer, ids: readonly unknown[] = []) => {
  const reported = Object.entries(products).filter(([, id]) => ids.some(one => Number(one) === id));
  const used = accountsIn({customer: customer.id}).map(({product}) => product);
  return reported.length > 0 ? reported.map(([name]) => name) : [...new Set(used)];
};

const info = (call: Call): CrmCustomerInfo => {
  const customer = customerOf(call);
  const report = reportOf(call.world, customer);
  const owner = ownerOf(customer);
  const {company} = customer;
  const [firstCode, secondCode] = report?.industry ?? [industryOf(customer)?.code, company?.secondIndustry];
  const industry = industries.find(({code}) => code === Number(firstCode));
  const hasAccounts = accountsIn({customer: customer.id}).length > 0;
  return {
    customer_id: customer.id,
    customer_name: customer.name,
    create_time: createTime(customer),
    sales: owner && [
      {
        sale_name: owner.name,
        sale_id: owner.id,
        department_name: departmentNameOf(owner),
        sale_email: owner.email,
      },
    ],
    major_customer: {
      certificates: [
        {
          certificate_type: '营业执照',
          certificate_id: report?.certificate?.certificate_id ?? certificateOf(company?.id ?? customer.id),
        },
      ],
      registry: registryText,
      subject_type: '企业',
    },
    customer_category: hasAccounts ? '广告客户' : '潜在客户',
    customer_category_id: hasAccounts ? 1 : 2,
    product_lines: productsOf(customer, report?.product_ids),
    primary_industry: industry?.name,
    secondary_industry: industry?.children.find(({code}) => code === Number(secondCode))?.name,
    creator: owner && superiorOf(owner)?.name,
    customer_type: customer.type,
    customer_status: customer.status,
    approval_status_name: customer.status,
    tag_list: [customer.tag],
    is_bind_account: customer.isBound,
    group_customer_type_name: report?.group_customer_type_name ?? (company?.group ? '集团子公司' : undefined),
    customer_brand_names: report?.customer_brands?.map(({name}) => name) ?? (company ? [company.name] : []),
    app_name: Object.entries(appNames).find(
      ([, id]) => id === Number(report?.app_name_id ?? appNames.Veltrane),
    )?.[0],
  };
};

const contacts = (call: Call): CrmContact[] => {
  const customer = customerOf(call);
  const isFirst = !reportOf(call.world, customer) && customer.id === 60001;
  return contactsOf(call.world, customer).map(({contact_name, contact_mobile = ''}): CrmContact => ({
    contact_name,
    contact_tel: [contact_mobile, ...(isFirst ? ['13900160001'] : [])],
  }));
};

/** The steps of the report's approval, the latest first. */
function stepsOf(customer: Customer, {world}: Call): CrmApprovalRecord[] {
  const owner = ownerOf(customer);
  const leader = owner && superiorOf(owner)?.name;
  if (customer.status === '未提交审批') return [];
  const start_time = writeTime(customer.createdAt, 19);
  const end_time = writeTime(Math.min(customer.createdAt + 2 * 3_600_000, world.now()), 19);
  const step = (approval_result_name: string, more: Partial<CrmApprovalRecord>): CrmApprovalRecord => ({
    approval_type_name: '客户报备',
    approval_step: '主管审批',
    approval_result_name,
    start_time,
    ...more,
  });
  const submitted = step('已提交', {approval_step: '提交', operator_name: owner?.name, end_time: start_time});
  const judged = (result: string, reason?: string) => step(result, {operator_name: leader, end_time, reason});
  if (customer.status === '审批通过') return [judged('审批通过'), submitted];
  if (customer.status === '已作废') return [judged('审批驳回', '证件信息与公司不符'), submitted];
  const asked =
    customer.id === 60002 ? [1000001, 1000002, 1000003].map(id => findPerson(id)?.name) : [leader];
  return [step('待审批', {pending_approval: asked.filter(name => name !== undefined)}), submitted];
}

export const detail: Readonly<Record<string, Answer>> = {
  'POST /customer/brief/info/': strict({customer_id: known}, info),
  'POST /customer/contact/': strict({customer_id: known}, contacts),
  'POST /customer/query/approval/history/': strict(
    {
      customer_id: known,
      limit: [100],
      order_by: record({key: ['create_time'], order: [0]}),
      page: [1],
      page_size: [100],
      workflow_biz_type: [0],
    },
    (call): AnswerTo<typeof customerApi.approveHistory> => ({items: stepsOf(customerOf(call), call)}),
  ),
  'POST /customer/operation/abandon/': strict({customer_id: seenCustomer}, call => {
    const customer = customerOf(call);
    customer.status = '已作废';
    customer.tag = '失效客户';
    customer.isBound = false;
  }),
};
