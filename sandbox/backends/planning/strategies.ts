import type {SystemEnumItem} from '@library/shared/enums';
import type {
  StrategyDescription,
  StrategyRecord,
  StrategyTopicRecord,
} from '../../../apps/strategy_app/api/records';
import type {
  AdapterCustomer,
  strategyApi,
  StrategyDetail,
  StrategyPage,
} from '../../../apps/strategy_app/api/strategies';
import {type Answer, type AnswerTo, type Backend, type Call, Mistake, Refusal, strict} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {
  industryCode,
  industryBelow,
  knownStrategy,
  oneOf,
  strategyCode,
  strategyTopic,
} from '../../kinds/marketing';
import {either, page, record} from '../../kinds/values';
import {customersIn} from '../../world/customers';
import {strategyEnums} from '../../world/enums/strategies';
import {industries} from '../../world/industries';
import {
  addTo,
  countOf,
  findStrategy,
  strategies,
  type Strategy,
  strategyMarks,
  topics,
  updatedAt,
} from '../../world/strategies';

const WU_DI = 1000016;

const textOf = ({text}: Strategy): StrategyDescription => ({clearContent: text});

const rowOf = (strategy: Strategy, {world, person}: Call): StrategyRecord => {
  const {likes, collections} = strategyMarks(world, person.id);
  return {
    strategyId: strategy.id,
    name: strategy.name,
    picUrl: strategy.picture ?? '',
    tags: strategy.tags,
    description: JSON.stringify(strategy.id % 2 ? textOf(strategy) : `<div>${strategy.text}</div>`),
    operationTag: strategy.operationTag ? [strategy.operationTag] : [],
    updateTime: updatedAt(world, strategy),
    likeCnt: countOf(world, strategy, 'likes'),
    likeFlag: likes.has(strategy.id),
    collectibleCnt: countOf(world, strategy, 'collections'),
    collectibleFlag: collections.has(strategy.id),
    shareCnt: countOf(world, strategy, 'shares'),
  };
};

const topKinds: Readonly<Record<number, 'likes' | 'shares' | 'views'>> = {
  1: 'likes',
  2: 'shares',
  3: 'views',
};

const holds = ({name, tags}: Strategy, word: string) => name.includes(word) || tags.includes(word);

const filters = record({
  keywords: 'any',
  topType: [1, 2, 3],
  collectFlag: [true],
  topicId: strategyTopic,
  firstIndustry: industryCode,
  secondIndustry: industryBelow('firstIndustry'),
  categoryList: strategyCode('strategyCategory'),
  operationTag: strategyCode('strategyOperationTag'),
  // 19 is the industry research, which no enumeration has.
  strategyType: either(oneOf(19), strategyCode('strategyType')),
  customerType: strategyCode('strategyCustomerType'),
  marketingScenario: strategyCode('strategyMarketingScenario'),
  productType: strategyCode('strategyProductType'),
  customerLevel: strategyCode('strategyCustomerLevel'),
  merchantType: strategyCode('strategyMerchantType'),
  openType: strategyCode('strategyOpenType'),
});
const orders = record({order: [2], orderByField: ['comprehensive', 'updateTime']});
const paged = {pageNumber: page, pageSize: page};

const codesOf = (name: string) => (strategyEnums[name] ?? []).map(({code}) => code);
/** The codes by which strategies fit customers, evenly spread over them. */
const audiences = {
  customerType: codesOf('strategyCustomerType'),
  marketingScenario: codesOf('strategyMarketingScenario'),
  productType: codesOf('strategyProductType'),
  customerLevel: codesOf('strategyCustomerLevel'),
  merchantType: codesOf('strategyMerchantType'),
  openType: codesOf('strategyOpenType'),
};

const list = (call: Call): StrategyPage => {
  const {filter = {}, orderBy, pageNumber, pageSize} = call.body ?? {};
  const {keywords = [], topType, collectFlag, topicId} = filter;
  const {collections} = strategyMarks(call.world, call.person.id);
  const topic = topics.find(one => String(one.topicId) === String(topicId));
  const found = strategies.filter(
    one =>
      keywords.every((word: string) => holds(one, word)) &&
      (!collectFlag || collections.has(one.id)) &&
      (!topicId || !!topic?.strategies.includes(one)) &&
      isAmong(filter.firstIndustry, one.industry.code) &&
      isAmong(filter.secondIndustry, one.secondIndustry) &&
      isAmong(filter.categoryList, one.category) &&
      isAmong(filter.operationTag, one.operationTag) &&
      isAmong(filter.strategyType, one.type) &&
      Object.entries(audiences).every(([key, codes]) => isAmong(filter[key], codes[one.id % codes.length])),
  );
  const kind = topKinds[topType];
  const sorted = kind
    ? found.toSorted((one, other) => other[kind] - one[kind])
    : orderBy?.orderByField === 'updateTime'
      ? found.toSorted((one, other) => one.age - other.age)
      : found;
  return {total: found.length, items: cutPage(sorted, pageNumber, pageSize).map(one => rowOf(one, call))};
};

function asked(id: unknown): Strategy {
  if (!id) throw new Mistake('No strategy is named');
  const found = findStrategy(id);
  if (!found) throw new Refusal(404, '策略不存在');
  return found;
}

const related = (call: Call): StrategyPage => {
  const {strategyId, pageNumber, pageSize} = call.body ?? {};
  const {id, industry} = asked(strategyId);
  const found = strategies.filter(one => one.industry === industry && one.id !== id);
  return {total: found.length, items: cutPage(found, pageNumber, pageSize).map(one => rowOf(one, call))};
};

/** The counter that an action changes, by the action's code, and whether it goes up or down. */
const actions: Readonly<Record<number, readonly ['likes' | 'collections' | 'shares', 1 | -1]>> = {
  1: ['likes', 1],
  2: ['collections', 1],
  3: ['shares', 1],
  4: ['likes', -1],
  5: ['collections', -1],
};

/** Counts an action, but no mark that another phone has set or removed already. */
function mark({world, person}: Call, id: number, action: number) {
  const [kind, by] = actions[action] ?? [];
  if (!kind || !by) return;
  if (kind !== 'shares') {
    const marked = strategyMarks(world, person.id)[kind];
    if (marked.has(id) === by > 0) return;
    if (by > 0) marked.add(id);
    else marked.delete(id);
  }
  addTo(world, id, kind, by);
}

const forgetCollected: Answer = call => {
  const {allFlag, strategyIds = []} = call.body ?? {};
  const {collections} = strategyMarks(call.world, call.person.id);
  for (const id of allFlag ? [...collections] : strategyIds) mark(call, Number(id), 5);
};

const customersFor = ({world, body}: Call): AnswerTo<typeof strategyApi.getAdapterCustomerList> => {
  const {strategyId, customerLevel, pageNumber, pageSize} = body ?? {};
  const {industry} = asked(strategyId);
  const fitting = customersIn(world).filter(
    ({company, kind}) => kind !== 'agent' && company?.industry.code === industry.code,
  );
  const found = fitting.filter(({id}) =>
    isAmong(customerLevel, audiences.customerLevel[id % audiences.customerLevel.length]),
  );
  return {
    total: found.length,
    items: cutPage(found, pageNumber, pageSize).map(({id, name}): AdapterCustomer => ({
      customerId: id,
      customerName: name,
    })),
  };
};

/** The library of strategies. 吴迪 has no industry in it. */
export const strategyRoutes: Backend['routes'] = {
  'POST /strategy/list': strict({...paged, filter: filters, orderBy: orders}, list),
  'POST /strategy/related/list': strict({...paged, strategyId: knownStrategy}, related),
  'GET /strategy/detail': strict({strategyId: knownStrategy}, (call): StrategyDetail => {
    const found = asked(call.query['strategyId']);
    return {
      ...rowOf(found, call),
      outsideVisible: found.isOutside ? 1 : 2,
      docUrl: `{pages}/strategy?id=${found.id}`,
    };
  }),
  'POST /strategy/topic/list': strict({firstIndustry: industryCode}, ({body, world}) =>
    topics
      .filter(({industry}) =>
        industries.some(({code, name}) => name === industry && isAmong(body?.firstIndustry, code)),
      )
      .map(({topicId, topicName, description, strategies: listed}): StrategyTopicRecord => ({
        topicId,
        topicName,
        description,
        strategyListItems: listed.map((one): StrategyRecord => ({
          strategyId: one.id,
          name: one.name,
          operationTag: one.operationTag ? [one.operationTag] : [],
          updateTime: updatedAt(world, one),
        })),
      })),
  ),
  'GET /strategy/industry/tree': strict({}, ({person}) =>
    person.id === WU_DI
      ? []
      : industries.slice(0, 3).map(({code, name, children}): SystemEnumItem => ({
          code,
          desc: name,
          children: children.map((child): SystemEnumItem => ({code: child.code, desc: child.name})),
        })),
  ),
  'GET /strategy/search_top': strict({pageSize: [20]}, () => [
    '大促',
    '晨光',
    '达人直播',
    '冷启动',
    '放量',
    '远山',
  ]),
  'POST /strategy/user_action': strict({strategyId: knownStrategy, actionType: [1, 2, 3, 4, 5, 6]}, call => {
    const {strategyId, actionType} = call.body ?? {};
    mark(call, asked(strategyId).id, Number(actionType));
  }),
  'POST /strategy/sendMsg': strict({strategyId: knownStrategy}, ({body}) => void asked(body?.strategyId)),
  'POST /strategy/customer/list': strict(
    {...paged, strategyId: knownStrategy, customerLevel: strategyCode('strategyCustomerLevel')},
    customersFor,
  ),
  'POST /strategy/cancel/collect': strict(
    {allFlag: [true, false], strategyIds: knownStrategy},
    forgetCollected,
  ),
};
