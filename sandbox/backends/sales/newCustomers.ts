import {type Answer, Refusal, strict} from '../../backend';
import {addCustomer} from '../../world/customers';
import {companies, findCompany} from '../../world/companies';

/** The companies in the state's register. */
const register = [
  {company_name: '新锐食品有限公司', certificate_id: '91110105MA01XR2024', registry: '北京市朝阳区'},
  {company_name: '晨光美妆有限公司', certificate_id: '91110108MA01CG5001', registry: '北京市海淀区'},
].map(company => ({
  ...company,
  certificate_type: '企业营业执照',
  certificate_type_id: 1,
  certificate_registry: {province_id: 110000, city_id: 110100},
}));

/** The result of a check: a customer of the CRM may be the same company. */
const SUSPECTED = 2;

const create: Answer = ({world, person, body}) => {
  const name: unknown = body?.company_name;
  if (typeof name !== 'string' || !name.trim()) throw new Refusal(400, '请选择公司');
  const company = findCompany(body.company_id);
  const {id} = addCustomer(world, {
    name,
    status: '未提交审批',
    ownerId: person.id,
    ...(company && {company}),
  });
  return {customer_id: id, customer_name: name, company_id: company?.id};
};

/** The steps from a company's name to a potential customer. */
export const newCustomers: Readonly<Record<string, Answer>> = {
  '/customer/name/orvane_check/': strict(
    {customer_name: 'any'},
    ({body}) => register.find(({company_name}) => company_name === body?.customer_name) ?? {},
  ),
  '/customer/talvex/search_company/': ({body}) =>
    companies
      .filter(({name}) => body?.company_name && name.includes(body.company_name))
      .slice(0, 20)
      .map(({id, name}) => ({company_id: id, company_name: name})),
  '/customer/talvex/check_unique/': strict(
    {subject_type: [1], company_name: 'any', certificate_type: 'any', certificate_id: 'any'},
    ({body}) => ({result: body?.company_name === '晨光美妆有限公司' ? SUSPECTED : 1}),
  ),
  '/customer/potential_customer/': create,
};
