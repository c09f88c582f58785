import {isDeepStrictEqual} from 'node:util';
import type {Page} from '../../../apps/opportunity_app/api/answers';
import type {
  MarketingRecord,
  OpportunityDetailRecord,
  OpportunityMarketingInfo,
  OpportunityRow,
} from '../../../apps/opportunity_app/opportunity/model';
import {
  type Answer,
  type Backend,
  type Call,
  type Kind,
  type KnownFields,
  Mistake,
  Refusal,
  strict,
  needing,
  isFilled,
  refuseLost,
} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {customer, opportunity as anyOpportunity, seenDepartment, seenOpportunity} from '../../kinds/business';
import {
  companyOfCustomer,
  dayEnd,
  dayFrom,
  dayStart,
  merchantProject,
  nameOfCustomer,
} from '../../kinds/customers';
import {amount, codesIn, count, either, milliseconds, page, record, since} from '../../kinds/values';
import {findCustomer} from '../../world/customers';
import {departmentChain} from '../../world/departments';
import {opportunityEnums, recordTypes, stages} from '../../world/enums/opportunities';
import {
  addOpportunity,
  budgetOf,
  CANCELLED,
  findOpportunity,
  isBudgetWithin,
  changeOpportunity,
  knownOpportunity,
  messengerGroups,
  opportunitiesSeenBy,
  type Opportunity,
  ORDERED,
  stageTypeOf,
} from '../../world/opportunities';
import {findPerson, peopleSeenBy, type Person} from '../../world/people';
import {statusCodes} from './customers';

/** The kinds of opportunities that a person may create. */
function recordTypesOf({department, sees}: Person) {
  if (sees) return recordTypes;
  const sellsCars = departmentChain(department).includes(120302);
  return recordTypes.filter(
    ({name}) => name === 'opportunity_default' || (sellsCars && name.startsWith('opportunity_qiche')),
  );
}

/** The opportunity with this id, refused unless the caller may see its owner's. */
export function opportunityOf({world, person}: Call, id: unknown): Opportunity {
  const opportunity = findOpportunity(world, id);
  if (!opportunity) throw new Refusal(404, '商机不存在');
  if (!peopleSeenBy(person).some(one => one.id === opportunity.ownerId))
    throw new Refusal(403, '无权限查看该商机');
  return opportunity;
}

/** Answers about the opportunity that a request names by its usual field. */
export const ofOpportunity =
  (answer: (opportunity: Opportunity, call: Call) => unknown): Answer =>
  call =>
    answer(opportunityOf(call, call.query['opportunityPk'] ?? call.body?.opportunityPk), call);

const rowOf = (opportunity: Opportunity): OpportunityRow => {
  const {id, base, source, budget} = opportunity;
  const {total, start, end} = budgetOf(opportunity);
  const isDated = start > 0 && Number.isFinite(start);
  return {
    opportunityPk: id,
    opportunityName: base.name,
    customerName: base.customerName,
    source,
    stage: base.stage,
    stageType: stageTypeOf(opportunity),
    budget: budget.length > 0 ? total : undefined,
    budgetStartTime: isDated ? start : undefined,
    budgetEndTime: isDated ? end : undefined,
  };
};

const list = ({world, person, body}: Call): Page<OpportunityRow> => {
  const {filter = {}, pageNumber, pageSize} = body ?? {};
  const {createTimeGte = 0, createTimeLte = Infinity, budgetStartTime, budgetEndTime} = filter;
  const found = opportunitiesSeenBy(world, person).filter(opportunity => {
    const {base, source, ownerId, createdAt} = opportunity;
    const isInPeriod =
      (!budgetStartTime && !budgetEndTime) ||
      isBudgetWithin(opportunity, budgetStartTime ?? undefined, budgetEndTime ?? undefined);
    return (
      isInPeriod &&
      base.name.toLowerCase().includes(String(filter.nameLike ?? '').toLowerCase()) &&
      isAmong(filter.sourceList, source) &&
      isAmong(filter.opportunityTypeList, base.opportunityType) &&
      isAmong(filter.stageTypeList, stageTypeOf(opportunity)) &&
      isAmong(filter.stageList, base.stage) &&
      createdAt >= createTimeGte &&
      createdAt <= createTimeLte &&
      (!filter.ownerDeptId ||
        departmentChain(findPerson(ownerId)?.department).includes(Number(filter.ownerDeptId)))
    );
  });
  return {total: found.length, items: cutPage(found, pageNumber, pageSize).map(rowOf)};
};

const detail = ofOpportunity((opportunity, {world}): OpportunityDetailRecord => {
  const {id, base, source, group} = opportunity;
  const bound = messengerGroups(world).find(one => one.id === group);
  return {
    ...base,
    opportunityPk: id,
    source,
    stageType: stageTypeOf(opportunity),
    customerStatus: statusCodes[findCustomer(world, base.customerId)?.status ?? '已作废'],
    tirrelGroupInfo: bound && {groupId: bound.id, groupName: bound.name, avatar: ''},
  };
});

const marketing = (call: Call): MarketingRecord | null => {
  const {id, marketing: stored} = opportunityOf(call, call.query['zorncrmOpportunityPk']);
  return stored ? {...stored, zorncrmOpportunityPk: id} : null;
};

const codesOf = (name: string) => codesIn(opportunityEnums[name] ?? []);
const scenarios = [...codesOf('marketingScenarioV2'), ...codesOf('marketingScenarioForXiaoPinXiao')];
const products = codesOf('enum_selected_advertising_product_v3');

/** A choice that a kind of opportunity has. */
const choiceFor =
  (name: string): Kind =>
  (code, _call, {recordType}) =>
    (opportunityEnums[name] ?? []).some(
      one =>
        String(one.code) === String(code) && (one.extMap?.includeRecordType?.includes(recordType) ?? true),
    );
const ownRecordType: Kind = (name, {person}) => recordTypesOf(person).some(one => one.name === name);

const oppoBaseInfo = record({
  name: 'any',
  customerId: customer,
  customerName: nameOfCustomer('customerId'),
  companyId: companyOfCustomer('customerId'),
  opportunityType: choiceFor('enum_oppo_type'),
  stage: codesOf('enum_oppo_stage'),
  recordType: ownRecordType,
  brand: codesOf('enum_oppo_brand'),
  description: 'any',
  lostReason: 'any',
  reasonForDefeat: 'any',
  exceptOrderDate: milliseconds,
  actualOrderDate: milliseconds,
  pushProgressAndCustomerFeedback: 'any',
  stuckPointAndSupportRequired: 'any',
});
const competitiveMediaInfo = record({
  carHomeBudget: amount,
  yiCheBudget: amount,
  carCustomerBudgetType: codesOf('oppoCdcBudgetType'),
  lessThanCarHomeReasonType: codesOf('oppoCdcBudgetReasonType'),
  lessThanCarHomeReason: 'any',
  lessThanYiCheReasonType: codesOf('oppoCdcBudgetReasonType'),
  lessThanYiCheReason: 'any',
});
const oppoMarketingInfo = record({
  product: codesOf('product'),
  marketingId: (id, {world}, {zorncrmOpportunityPk}) =>
    knownOpportunity(world, zorncrmOpportunityPk)?.marketing?.['marketingId'] === id,
  zorncrmOpportunityPk: seenOpportunity,
  firstAdvertisingMetric: codesOf('advertisingMetric'),
  secondAdvertisingMetric: codesOf('advertisingMetric'),
  firstLevelMarketingScenario: scenarios,
  secondLevelMarketingScenario: scenarios,
  firstAdvertisingProduct: products,
  secondAdvertisingProduct: products,
  merchantProjectForm: codesOf('MerchantProjectFormEnum'),
  merchantProjectInfo: record({merchantProjectNumber: merchantProject}),
  budgetDepartment: codesOf('enum_selected_budget_department_v2'),
  budgetType: codesOf('enum_oppo_budget_type'),
  cooperationBusinessLineType: codesOf('enum_oppo_cooperation_business_line'),
  orderMode: codesOf('enum_oppo_cdc_order_mode'),
  contentAndTraffic: codesOf('enum_oppo_cdc_content_and_traffic'),
  reasonsForNotBuyingTraffic: 'any',
  cdcLabel: codesOf('enum_oppo_cdc_label'),
});
/** A cycle that the user has added may have no period yet. */
const unset: Kind = time => time === 0;
const oppoBudgetInfo = record({
  budgetCycleId: count,
  budgetType: ['1', '2', '3', '4'],
  budgetAdType: ['1', '2'],
  startTime: either(unset, dayStart),
  endTime: either(unset, since('startTime', dayEnd)),
  // The whole is the sum of its parts, if it has any.
  estimatedAmount: (value, call, {gmvAmount = 0, trafficAmount = 0}) =>
    amount(value, call, {}) && [0, value].includes(gmvAmount + trafficAmount),
  gmvAmount: amount,
  trafficAmount: amount,
  key: dayFrom('startTime'),
});

/** Refuses a save with fields or values that its sections don't know. */
const saving = (more: KnownFields, answer: Answer): Answer =>
  strict({oppoBaseInfo, competitiveMediaInfo, oppoMarketingInfo, oppoBudgetInfo, ...more}, call => {
    needing(['name', 'customerId', 'stage'], () => null)({...call, query: {}, body: call.body.oppoBaseInfo});
    return answer(call);
  });

type Sections = Required<Pick<Opportunity, 'base' | 'budget' | 'marketing' | 'projects'>>;

/** The sections of a save, as an opportunity keeps them. */
function sectionsOf(body: any): Sections {
  const sent: OpportunityMarketingInfo<string> = body?.oppoMarketingInfo ?? {};
  const {firstAdvertisingMetric, secondAdvertisingMetric, merchantProjectInfo, ...more} = sent;
  return {
    base: {...body?.oppoBaseInfo, ...body?.competitiveMediaInfo},
    budget: body?.oppoBudgetInfo ?? [],
    marketing: {
      ...more,
      advertisingFirstMetric: firstAdvertisingMetric,
      advertisingSecondMetric: secondAdvertisingMetric,
    },
    projects: (merchantProjectInfo?.merchantProjectNumber ?? []).map(String),
  };
}

const create: Answer = ({world, person, body}) => {
  const sections = sectionsOf(body);
  if (!sections.base.name) throw new Refusal(400, '商机名称不能为空');
  const made = addOpportunity(world, {
    ...sections,
    ownerId: person.id,
    source: '1',
    schedules: [],
    tasks: [],
  });
  made.marketing = {...sections.marketing, marketingId: 4_250_400 + (made.id % 1000)};
  return made.id;
};

/** What the user has changed would be lost without a word if its section weren't marked. */
function refuseUnmarked(stored: Readonly<Record<string, unknown>> = {}, sent: object) {
  const lost = Object.entries(sent).find(
    ([name, value]) => isFilled(value) && !isDeepStrictEqual(value, stored[name]),
  );
  if (lost) throw new Mistake(`Changed, but not marked as changed: ${lost[0]}`);
}

/** Refuses a save that loses something. */
function checkUpdate(opportunity: Opportunity, {body}: Call) {
  const {base, budget, marketing: changed, projects} = sectionsOf(body);
  const isOfAnother = String(base.customerId) !== String(opportunity.base.customerId);
  // The new customer may have no company.
  refuseLost({...opportunity.base, ...(isOfAnother && {companyId: undefined})}, base);
  if (!body.updateOppoBaseInfo) refuseUnmarked(opportunity.base, base);
  if (!body.updateOppoBudgetInfo) budget.forEach((row, at) => refuseUnmarked(opportunity.budget[at], row));
  if (!body.updateOppoMarketingInfo) {
    const {marketing: stored, projects: linked, id: zorncrmOpportunityPk} = opportunity;
    // Only here: the user can empty a choice of this section, which is left out then.
    if (body.oppoMarketingInfo) refuseLost(stored, changed);
    refuseUnmarked({...stored, projects: linked, zorncrmOpportunityPk}, {...changed, projects});
  }
}

/** Sections that aren't marked as changed stay as they are. */
const update = ofOpportunity((opportunity, call) => {
  const {body} = call;
  // A form that was opened before somebody else's change differs without the user's doing.
  if (!opportunity.isChanged) checkUpdate(opportunity, call);
  const {base, budget, marketing: changed, projects} = sectionsOf(body);
  changeOpportunity(opportunity, {
    ...(body.updateOppoBaseInfo && {base}),
    ...(body.updateOppoBudgetInfo && {budget}),
    ...(body.updateOppoMarketingInfo && {marketing: changed, projects}),
  });
});

/** Ends an opportunity, unless a colleague has done so already. */
const ending = (fieldsOf: (call: Call) => Partial<Opportunity['base']>) =>
  ofOpportunity((opportunity, call) => {
    if (stageTypeOf(opportunity) !== 'processing') throw new Refusal(400, '商机已结束，请刷新后查看');
    changeOpportunity(opportunity, {base: {...opportunity.base, ...fieldsOf(call)}});
  });

const setStage = ofOpportunity((opportunity, {body}) => {
  if (!stages.some(({code}) => code === String(body.stage))) throw new Refusal(400, '请选择商机阶段');
  changeOpportunity(opportunity, {base: {...opportunity.base, stage: String(body.stage)}});
});

const filter = record({
  nameLike: 'any',
  sourceList: codesOf('enum_oppo_source'),
  opportunityTypeList: codesOf('enum_oppo_type'),
  stageTypeList: codesOf('enum_oppo_stage_type'),
  stageList: codesOf('enum_oppo_stage'),
  ownerDeptId: seenDepartment,
  createTimeGte: milliseconds,
  createTimeLte: since('createTimeGte', dayEnd),
  budgetStartTime: dayStart,
  budgetEndTime: since('budgetStartTime', dayEnd),
});
const one = {opportunityPk: seenOpportunity};

export const opportunities: Backend['routes'] = {
  'GET /general/vandry/opportunity/recordTypeList': strict({}, ({person}) => recordTypesOf(person)),
  'POST /opportunity/list': strict(
    {filter, pageNumber: page, pageSize: page, orderBy: record({order: [1], orderByField: ['modifyTime']})},
    list,
  ),
  'POST /opportunity/create': saving({createPort: [2, 3]}, create),
  'POST /opportunity/update': saving(
    {
      ...one,
      updateOppoBaseInfo: [true, false],
      updateOppoBudgetInfo: [true, false],
      updateOppoMarketingInfo: [true, false],
    },
    update,
  ),
  'GET /opportunity/detail': strict({opportunityPk: anyOpportunity}, detail),
  'GET /opportunity/marketing/detail': strict({zorncrmOpportunityPk: anyOpportunity}, marketing),
  'POST /opportunity/set_stage': strict({...one, stage: codesOf('enum_oppo_stage')}, setStage),
  'POST /opportunity/finish': strict(
    one,
    ending(() => ({stage: ORDERED})),
  ),
  'POST /opportunity/abandon': strict(
    {...one, lostReason: 'any'},
    needing(
      ['lostReason'],
      ending(({body}) => ({stage: CANCELLED, lostReason: body.lostReason})),
    ),
  ),
  'POST /opportunity/delete': strict(
    one,
    ofOpportunity(gone => void (gone.isRemoved = true)),
  ),
};
