import type {Salespeople, SaleVisit, VisitCounts} from '@library/shared/localLife/visits';
import type {authorise, LocalMessage} from '../../apps/local_life/pages/MessageCenter/api';
import type {Salesperson} from '../../apps/local_life/salesperson';
import type {OpenPlan, VisitInitialData} from '../../apps/local_life/visits/api';
import {
  type Answer,
  type AnswerTo,
  type Backend,
  businessEnvelope,
  type Call,
  joinTables,
  type Kind,
  type KnownFields,
  Refusal,
  refuseLost,
  strict,
  needing,
} from '../backend';
import {cutPage} from '../cut';
import {
  dayBegin,
  dayEnd,
  merchantContact,
  merchantSalesperson,
  ownMerchant,
  visitPlan,
} from '../kinds/fieldWork';
import {count, page, second, since, listText} from '../kinds/values';
import type {World} from '../world';
import {findDepartment} from '../world/departments';
import {
  contactsOfMerchant,
  DONE,
  findMerchant,
  localMessagesIn,
  type Merchant,
  OPEN,
  type Plan,
  PLAN_TYPES,
  plansIn,
} from '../world/merchants';
import {findPerson} from '../world/people';
import {accountRoutes} from './localAccounts';
import {creationRoutes} from './localCreation';
import {handoverRoutes} from './localHandover';
import {merchantRoutes} from './localMerchants';
import {type Body, done, poolRoutes} from './localPools';

const isMine = (plan: Plan, {person}: Call) => plan.operator === person.id;

function merchantOf(world: World, id: unknown): Merchant {
  const merchant = findMerchant(world, id);
  if (!merchant) throw new Refusal(-1, '商机不存在');
  return merchant;
}

function planOf(call: Call, id: unknown): Plan {
  const plan = plansIn(call.world).list.find(one => String(one.id) === String(id));
  if (!plan) throw new Refusal(-1, '拜访计划不存在');
  const {inside, outside} = merchantOf(call.world, plan.merchant);
  if (![plan.operator, inside, outside].includes(call.person.id)) throw new Refusal(-1, '无权限操作');
  return plan;
}

/** A plan that can still be changed: a finished one can't. */
function openPlanOf(call: Call, id: unknown): Plan {
  const plan = planOf(call, id);
  if (plan.status === DONE) throw new Refusal(-1, '拜访已完成，不能修改');
  return plan;
}

/** The number of visits to a merchant: all of them, or those up to one plan, which gives that plan's own number. */
const visitsOf = (call: Call, merchant: number, until: Pick<Plan, 'visit_time'> = {visit_time: '~'}) =>
  plansIn(call.world).list.filter(plan => plan.merchant === merchant && plan.visit_time <= until.visit_time)
    .length;

const rowOf = (plan: Plan, call: Call): SaleVisit => {
  const {merchant: id, operator, ...fields} = plan;
  const merchant = merchantOf(call.world, id);
  const name = findPerson(operator)?.name;
  const salesperson: Salespeople =
    operator === merchant.inside
      ? {is_sale_id: operator, is_sale_name: name}
      : {os_sale_id: operator, os_sale_name: name};
  return {
    ...fields,
    opportunity_id: id,
    opportunity_name: merchant.name,
    type_name: PLAN_TYPES[plan.type],
    status_name: plan.status === DONE ? '已完成' : '未完成',
    visits: visitsOf(call, id, plan),
    ...salesperson,
    visit_address: merchant.visitAddress ?? '',
    address: merchant.address,
  };
};

/** The caller's plans between two times, or all plans of one merchant. Open ones come first, then the latest. */
function plansAsked(call: Call) {
  const {visit_date_begin: from = '', visit_date_end: to = '~', opportunity_id: merchant} = call.query;
  return plansIn(call.world)
    .list.filter(
      plan =>
        plan.visit_time >= from &&
        plan.visit_time <= to &&
        (merchant ? String(plan.merchant) === merchant : isMine(plan, call)),
    )
    .toSorted((one, other) => one.status - other.status || other.visit_time.localeCompare(one.visit_time));
}

const counts = (call: Call): VisitCounts => {
  const plans = plansAsked(call);
  const countOf = (type: number, status: number) =>
    plans.filter(plan => plan.type === type && plan.status === status).length;
  return {
    visit_visited: countOf(2, DONE),
    visit_unvisit: countOf(2, OPEN),
    phone_visited: countOf(1, DONE),
    phone_unvisit: countOf(1, OPEN),
    other_visited: countOf(3, DONE),
    other_unvisit: countOf(3, OPEN),
  };
};

const numberOf = (value: unknown) => (value === undefined || value === '' ? undefined : Number(value));

/** Forms send numbers as texts. */
const changesOf = (body: Record<string, string>): Omit<Plan, 'id' | 'merchant' | 'operator' | 'status'> => ({
  type: Number(body['type']),
  visit_time: body['visit_time'] ?? '',
  end_time: body['end_time'] ?? '',
  theme: body['theme'] ?? '',
  os_contact_id: numberOf(body['contact_id']),
  dispatch_type: numberOf(body['dispatch_type']),
  customer_type: numberOf(body['customer_type']),
  is_follow: numberOf(body['is_follow']),
  visit_state: numberOf(body['visit_state']),
});

const PLAN_FIELDS = {
  opportunity_id: ownMerchant,
  visit_time: second,
  end_time: since('visit_time', second),
  type: [1, 2, 3],
  contact_id: merchantContact,
  theme: 'any',
  dispatch_type: [1, 2, 3, 4],
  customer_type: [1, 2, 3],
  is_follow: [1, 2, 3, 4, 5, 6],
  visit_state: [1, 2, 3, 4],
} as const;

/** Without these no client saves a plan. */
const NEEDED = ['opportunity_id', 'visit_time', 'end_time', 'type', 'customer_type', 'visit_state'];

const create: Answer = call => {
  const {body, world} = call;
  const merchant = merchantOf(world, body?.opportunity_id);
  const plans = plansIn(world);
  const open = plans.list.find(one => one.merchant === merchant.id && one.status === OPEN);
  if (open) {
    const data: OpenPlan = {sale_visit_id: open.id};
    const msg = '存在未完成的跟进任务';
    return Response.json({code: -1, msg, data, opportunity_id: merchant.id} satisfies Body & OpenPlan);
  }
  plans.list.push({
    content: '',
    ...changesOf(body),
    id: plans.numbers.next(),
    merchant: merchant.id,
    operator: Number(body.operator_id),
    status: OPEN,
  });
  return undefined;
};

const REGION = '北京';

const period: KnownFields = {visit_date_begin: dayBegin, visit_date_end: since('visit_date_begin', dayEnd)};
const PERIOD = Object.keys(period);

const visitList: KnownFields = {
  page,
  limit: page,
  opportunity_id: ownMerchant,
  ...period,
  // A day's plans come by their time, a merchant's by their number.
  sort: (order, _call, {opportunity_id}) =>
    order === `["status_asc","${opportunity_id ? 'visits_desc' : 'visit_time_desc'}"]`,
};

/** The sales back end of local services: merchants as opportunities, and plans for visiting and calling them. */
export const localSales: Backend = {
  name: 'localSales',
  roots: ['/prod/localSales/apps/v1', '/test/localSales/apps/v1'],
  settings: {localSalesHost: ['/prod/localSales', '/test/localSales']},
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(1),
  routes: joinTables(poolRoutes, merchantRoutes, creationRoutes, accountRoutes, handoverRoutes, {
    'GET /auth/sale/info/': strict({}, ({person}): Salesperson => ({
      employee_id: person.id,
      employee_name: person.name,
      employee_city: REGION,
      employee_department_id: person.department,
      employee_department_name: findDepartment(person.department)?.name ?? '',
      employee_sequence: person.sequence,
      employee_sub_sequence: '',
      protection_days: 7,
    })),
    'POST /sale_device/renew/': strict({device_id: 'any'}, () => undefined),
    'GET /sale_visit/list/count/': strict(period, needing(PERIOD, counts)),
    'GET /sale_visit/list/': strict(visitList, call => {
      const list: Answer = () =>
        cutPage(plansAsked(call), call.query['page'], call.query['limit'] ?? 15).map(one => rowOf(one, call));
      return needing(call.query['opportunity_id'] ? ['sort'] : [...PERIOD, 'sort'], list)(call);
    }),
    'GET /sale_visit/detail/': strict({id: visitPlan}, call => rowOf(planOf(call, call.query['id']), call)),
    'GET /sale_visit/generate/': strict({opportunity_id: ownMerchant}, (call): VisitInitialData => {
      const merchant = merchantOf(call.world, call.query['opportunity_id']);
      const {id, name, address, visitAddress = '', inside, outside} = merchant;
      return {
        opportunity_id: id,
        opportunity_name: name,
        visit_address: visitAddress,
        address,
        visits: visitsOf(call, id),
        is_sale_id: inside,
        is_sale_name: findPerson(inside)?.name,
        os_sale_id: outside,
        os_sale_name: findPerson(outside)?.name,
      };
    }),
    'POST /sale_visit/create/': strict(
      {...PLAN_FIELDS, visits: count, operator_id: merchantSalesperson},
      needing([...NEEDED, 'operator_id'], create),
    ),
    'POST /sale_visit/modify/': strict(
      {...PLAN_FIELDS, id: visitPlan, content: 'any'},
      needing([...NEEDED, 'id'], call => {
        const {body} = call;
        const plan = openPlanOf(call, body.id);
        const {id: _id, merchant: _merchant, operator: _operator, status: _status, ...said} = plan;
        // The form has no contact if one was chosen on another phone since.
        refuseLost({...said, os_contact_id: undefined}, body);
        Object.assign(plan, changesOf(body), {content: body.content ?? ''} satisfies Partial<Plan>);
      }),
    ),
    'POST /sale_visit/complete/': strict(
      {id: visitPlan, opportunity_id: ownMerchant},
      call => void (planOf(call, call.body?.id).status = DONE),
    ),
    'POST /sale_visit/delete/': strict({sale_visit_id: visitPlan}, call => {
      const {list} = plansIn(call.world);
      list.splice(list.indexOf(openPlanOf(call, call.body?.sale_visit_id)), 1);
      return done('删除成功');
    }),
    'GET /opportunity/contact/list/': strict(
      {opportunity_id: ownMerchant, page, limit: page},
      ({query, world}) =>
        cutPage(
          contactsOfMerchant(merchantOf(world, query['opportunity_id'])),
          query['page'],
          query['limit'],
        ),
    ),
  }),
};

const SERVICE_TOKEN = 'local-messages';
const tokenOf = ({person}: Call) => `${SERVICE_TOKEN}-${person.id}`;
/** The number of requests after which a token runs out. */
const MOST_USES = 2;
const tokenUsesIn = (world: World) => world.keep('uses of message tokens', () => new Map<string, number>());

const inbox = (call: Call) => {
  const token = tokenOf(call);
  const uses = tokenUsesIn(call.world);
  const before = uses.get(token) ?? MOST_USES;
  if (call.body?.api_token !== token || before >= MOST_USES) throw new Refusal(401, '令牌已失效');
  uses.set(token, before + 1);
  return localMessagesIn(call.world).filter(({owner}) => owner === call.person.id);
};

const ownMessage: Kind = (id, {world, person}) =>
  localMessagesIn(world).some(
    ({owner, message_id}) => owner === person.id && String(message_id) === String(id),
  );

/** The maker's message service, which gives each salesperson a token of its own. */
export const localMessages: Backend = {
  name: 'localMessages',
  roots: ['/prod/localMessages', '/test/localMessages'],
  settings: {
    localMessagesHost: ['/prod/localMessages', '/test/localMessages'],
    localMessagesKey: ['100000001', '100000002'],
    localMessagesToken: ['sandboxsandbox01', 'sandboxsandbox02'],
  },
  needs: 'session',
  ...businessEnvelope(1),
  routes: {
    'POST /api/v1/auth/': (call): AnswerTo<typeof authorise> => {
      if (!String(call.body?.token).startsWith('sandbox')) throw new Refusal(403, '密钥错误');
      tokenUsesIn(call.world).set(tokenOf(call), 0);
      return {api_token: tokenOf(call)};
    },
    'POST /api/v1/receiver/inline/messages/': strict({api_token: 'any', page, limit: page}, call =>
      cutPage(inbox(call), call.body.page, call.body.limit).map(
        ({owner: _owner, ...message}): LocalMessage => message,
      ),
    ),
    'POST /api/v1/receiver/inline/callback/messages/': strict(
      {api_token: 'any', ids: listText(ownMessage)},
      call => {
        const ids: unknown[] = JSON.parse(call.body.ids);
        for (const message of inbox(call))
          if (ids.map(String).includes(String(message.message_id))) message.is_read = 1;
      },
    ),
  },
};
