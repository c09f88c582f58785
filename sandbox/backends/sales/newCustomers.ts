import type {customerApis, KnownCompany, RegisteredCompany} from '../../../apps/opportunity_app/api/customer';
import type {PotentialCustomerResult} from '../../../apps/opportunity_app/opportunity/model';
import {type Answer, type AnswerTo, type Call, type Kind, Refusal, strict} from '../../backend';
import {company as knownCompany} from '../../kinds/business';
import {nameOfCompany} from '../../kinds/customers';
import {record} from '../../kinds/values';
import {addCustomer} from '../../world/customers';
import {companies, findCompany} from '../../world/companies';

const registeredAs = (company_name: string, certificate_id: string, registry: string): RegisteredCompany => ({
  company_name,
  certificate_type: '企业营业执照',
  certificate_type_id: 1,
  certificate_id,
  registry,
  certificate_registry: {province_id: 110000, city_id: 110100},
});

/** The companies in the state's register. */
const register = [
  registeredAs('新锐食品有限公司', '91110105MA01XR2024', '北京市朝阳区'),
  registeredAs('晨光美妆有限公司', '91110108MA01CG5001', '北京市海淀区'),
];

/** A field of the company that is sent, as the register has it. */
const registered =
  (field: keyof RegisteredCompany, sentAs: string = field): Kind =>
  (_value, _call, sent) =>
    register.some(
      one => one.company_name === sent['company_name'] && String(one[field]) === String(sent[sentAs]),
    );

/** The result of a check: a customer of the CRM may be the same company. */
const SUSPECTED = 2;

const create = ({world, person, body}: Call): PotentialCustomerResult => {
  const name: unknown = body?.company_name;
  if (typeof name !== 'string' || !name.trim()) throw new Refusal(400, '请选择公司');
  const known = findCompany(body.company_id);
  const {id} = addCustomer(world, {
    name,
    status: '未提交审批',
    ownerId: person.id,
    ...(known && {company: known}),
  });
  return {customer_id: id, customer_name: name, company_id: known?.id};
};

/** The steps from a company's name to a potential customer. */
export const newCustomers: Readonly<Record<string, Answer>> = {
  '/customer/name/orvane_check/': strict(
    {customer_name: 'any'},
    ({body}): RegisteredCompany =>
      register.find(({company_name}) => company_name === body?.customer_name) ?? {},
  ),
  '/customer/talvex/search_company/': strict({company_name: 'any'}, ({body}) =>
    companies
      .filter(({name}) => body?.company_name && name.includes(body.company_name))
      .slice(0, 20)
      .map(({id, name}): KnownCompany => ({company_id: id, company_name: name})),
  ),
  '/customer/talvex/check_unique/': strict(
    {
      subject_type: [1],
      company_name: registered('company_name'),
      certificate_type: registered('certificate_type_id', 'certificate_type'),
      certificate_id: registered('certificate_id'),
    },
    ({body}): AnswerTo<typeof customerApis.talvexCheck> => ({
      result: body?.company_name === '晨光美妆有限公司' ? SUSPECTED : 1,
    }),
  ),
  '/customer/potential_customer/': strict(
    {
      company_id: knownCompany,
      company_name: (name, call, sent) =>
        sent['company_id']
          ? nameOfCompany('company_id')(name, call, sent)
          : registered('company_name')(name, call, sent),
      certificate_id: registered('certificate_id'),
      certificate_type: registered('certificate_type_id', 'certificate_type'),
      certificate_type_id: registered('certificate_type_id'),
      certificate_registry: record({province_id: [110000], city_id: [110100]}),
      registry: registered('registry'),
    },
    create,
  ),
};
