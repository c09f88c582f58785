import {type Answer, type Backend, Refusal, strict} from '../backend';
import {handoversIn} from '../world/merchants';
import {findPerson} from '../world/people';
import {asked, held} from './localMerchants';

const YUANSHAN = 81_004;

const contracts = [
  {number: 'HT01', name: '框架合同', role: 1},
  {number: 'HT02', name: 'Drevo合同', role: 2},
];
const accounts = [
  {id: 71_001, kind: '信息流', system_origin: 1, login_type: [1]},
  {id: 71_002, kind: 'Drevo', system_origin: 12, login_type: []},
];

/** The fields of each part of a stored sheet. All other fields belong to the part about the ads. */
const parts = {
  material: [
    'know_price',
    'know_bail',
    'qualification',
    'qualification_details',
    'trademark',
    'trademark_normal',
    'video',
    'un_video',
    'material_time',
    'launch_date',
    'launch_specific_date',
  ],
  other: ['ostwick_payout', 'jintra_enterprise', 'budget', 'multiple_license', 'remark'],
};
const sheetFields = {
  ...Object.fromEntries(
    [
      ...Object.values(parts).flat(),
      'opportunity_id',
      'main_product',
      'operations_team',
      'platform',
      'cost',
      'quoted_price',
      'expected_conversion_cost',
      'daily_budget_range',
      'region',
      'expectation',
      'expectation_customize',
      'business_drainage_content',
      'contracts',
      'ad_info',
    ].map(name => [name, 'any'] as const),
  ),
  business_drainage: [1, 2],
};
const apart = new Set([...parts.material, ...parts.other]);

const pick = (fields: Record<string, unknown>, isWanted: (name: string) => boolean) =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => isWanted(name)));

const mailOf = (id: number) => {
  const person = findPerson(id);
  return {name: person?.name, email: `${person?.accounts[0] ?? id}@pellumo.example`};
};

const isReachable = (domains: unknown) => !!domains && !String(domains).includes('bad.example');

const info: Answer = ({body, world}) => {
  const {id, name, inside, outside} = asked(world, body?.opportunity_id);
  const stored = handoversIn(world).get(id);
  const {
    contracts: chosen = [],
    ad_info: logins = [],
    main_product = '',
    operations_team,
    ...fields
  } = stored?.fields ?? {};
  const numbers = chosen.map(({number}: {number: string}) => number);
  return {
    ...(stored && {
      ioz: {
        status: stored.status,
        material: pick(fields, field => parts.material.includes(field)),
        other: pick(fields, field => parts.other.includes(field)),
        put: {
          ...pick(fields, field => !apart.has(field)),
          ...(isReachable(fields['business_drainage_content']) && {business_drainage_valid: 1}),
        },
      },
    }),
    contracts: id === YUANSHAN ? contracts.map(one => ({...one, checked: numbers.includes(one.number)})) : [],
    ad:
      id === YUANSHAN
        ? accounts.map(({kind, ...account}) => ({
            ...account,
            name: `${name}-${kind}`,
            ...logins.find((login: {id: number}) => login.id === account.id),
          }))
        : [],
    sales: {is_sales: mailOf(inside), os_sales: mailOf(outside), csc_sales: []},
    opportunity: {id, name, industry: '餐饮', main_product, operations_team},
  };
};

/** Stores a sheet in place of the merchant's former one. */
const store = (status: 1 | 2): Answer =>
  strict(sheetFields, call => {
    const {id} = held(call);
    const {opportunity_id: _id, ...fields} = call.body;
    if (status === 2 && !fields.contracts?.length) throw new Refusal(-1, '合同信息为空');
    handoversIn(call.world).set(id, {status, fields});
  });

/** The sheets with which a merchant is handed over to the next salespeople. */
export const handoverRoutes: Backend['routes'] = {
  'POST /ioz/info/': strict({opportunity_id: 'any'}, info),
  'POST /ioz/save/': store(1),
  'POST /ioz/submit/': store(2),
  'POST /opportunity/private/tags/': strict({opportunity_id: 'any'}, ({body, world}) => ({
    tags:
      asked(world, body?.opportunity_id).id === YUANSHAN
        ? {cost: [2], interest: [1, 2]}
        : {cost: [], interest: []},
  })),
  'POST /ioz/business_drainage/check/': strict({business_drainage_content: 'any'}, ({body}) => {
    if (!isReachable(body?.business_drainage_content)) throw new Refusal(-1, '域名无法访问');
    return {business_drainage_valid: 1};
  }),
};
