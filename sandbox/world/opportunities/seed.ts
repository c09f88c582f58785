import type {BudgetRow} from '../../../apps/opportunity_app/budget/model';
import type {World} from '..';
import {customersOf, findCustomer} from '../customers';
import {addDays, dayOf, monthStart, timeAt} from '../dates';
import {stages} from '../enums/opportunities';
import type {Opportunity} from './types';

export const FIRST = 3001;
const DAY_END = 86_400_000 - 1;

/** A row of a budget, from the first to the last day. */
const row = (from: string, to: string, yuan: number, more: Partial<BudgetRow> = {}): BudgetRow => ({
  budgetCycleId: '1',
  budgetType: '1',
  budgetAdType: '1',
  startTime: timeAt(from),
  endTime: timeAt(to) + DAY_END,
  estimatedAmount: yuan,
  gmvAmount: 0,
  trafficAmount: 0,
  ...more,
});

const parts = (gmvAmount: number, trafficAmount: number): Partial<BudgetRow> => ({gmvAmount, trafficAmount});

type Named = Partial<Omit<Opportunity, 'base'>> & {customer: number; base: Opportunity['base']};

const named: readonly Named[] = [
  {
    customer: 60001,
    ownerId: 1000011,
    source: '2',
    base: {
      name: '晨光618大促',
      recordType: 'opportunity_default',
      opportunityType: '1',
      stage: '1616139372782',
      description: '618期间主推夏季防晒系列，希望在开屏与信息流集中曝光，\n并配合达人种草。',
    },
    budget: [
      row('2024-05-15', '2024-05-31', 300_000, {budgetType: '2'}),
      row('2024-06-01', '2024-06-30', 700_000, {budgetType: '2'}),
      row('2024-07-01', '2024-07-10', 123_456, {budgetType: '2'}),
    ],
    marketing: {
      marketingId: 4250401,
      product: ['2'],
      advertisingFirstMetric: '1',
      advertisingSecondMetric: ['2', '4'],
      firstLevelMarketingScenario: ['3'],
      secondLevelMarketingScenario: ['301'],
      firstAdvertisingProduct: ['1', '2'],
      secondAdvertisingProduct: ['101', '201'],
      merchantProjectForm: ['3'],
      budgetDepartment: '1',
    },
    projects: [1, 2, 3, 4, 5, 6].map(at => String(4_250_000 + at)),
    schedules: [1, 2, 3, 4, 5].map(at => 4_250_100 + at),
    tasks: ['提交618投放方案', '确认达人名单', '核对排期', '签订合同', '素材审核'].map((name, at) => ({
      id: 4_250_201 + at,
      name,
      followers: at === 4 ? [0] : [1000011, 1000012].slice(0, (at % 2) + 1),
      confirmers: [1000021],
      type: at % 2 ? '执行任务' : '方案任务',
      completionTime: timeAt(addDays('2024-05-17', at * 3), 18),
      detail: `${name}，完成后在群内同步进展。`,
    })),
    group: 4250301,
  },
  {
    customer: 60102,
    ownerId: 1000013,
    base: {
      name: '味来中秋礼盒',
      recordType: 'opportunity_default',
      opportunityType: '14',
      stage: '1616139372777',
    },
    budget: [row('2024-06-01', '2024-06-30', 300_000, {budgetType: '2', ...parts(100_000, 200_000)})],
    marketing: {marketingId: 4250402, product: ['2']},
    projects: ['4250007'],
    intention: {
      project: '4250007',
      intentionNum: '4250501',
      intentionName: '味来中秋礼盒专场意向单',
      intentionStatusDesc: '已提交',
      intentionAuditStatusDesc: '审批通过',
      intentionPrice: 123_456_789,
      intentionHardAdPrice: 100_000_000,
      intentionCommercialCost: 23_456_789,
    },
  },
  {
    customer: 60103,
    ownerId: 1000014,
    base: {
      name: '远山新车上市',
      recordType: 'opportunity_qiche_cdc',
      opportunityType: '14',
      stage: '1616139372780',
      brand: '4252',
      description: '新能源车型上市，要求覆盖重点城市的到店试驾人群。',
      exceptOrderDate: timeAt('2024-05-31'),
      pushProgressAndCustomerFeedback: '方案已通过客户初审，等待总部确认预算。',
      stuckPointAndSupportRequired: '需要产品侧支持试驾组件。',
      carHomeBudget: 3_000_000,
      yiCheBudget: 2_000_000,
      carCustomerBudgetType: '1',
    },
    budget: [row('2024-06-01', '2024-08-31', 2_500_000, parts(1_500_000, 1_000_000))],
    marketing: {
      marketingId: 4250403,
      product: ['1'],
      advertisingFirstMetric: '5',
      advertisingSecondMetric: ['1'],
      firstLevelMarketingScenario: ['4'],
      secondLevelMarketingScenario: ['401'],
      firstAdvertisingProduct: ['2'],
      secondAdvertisingProduct: ['202'],
      merchantProjectForm: ['2'],
      budgetDepartment: '4',
      budgetType: '3',
      cooperationBusinessLineType: ['1'],
      orderMode: 3,
      contentAndTraffic: [101, 102],
      cdcLabel: ['1', '2'],
    },
    projects: ['4250008'],
    schedules: [4250112],
    group: 4250303,
  },
  {
    customer: 60103,
    ownerId: 1000014,
    base: {
      name: '远山试驾季',
      recordType: 'opportunity_qiche',
      opportunityType: '2',
      stage: '1713430239723',
      brand: '4251',
      reasonForDefeat: '客户选择了其他平台',
    },
  },
  {
    customer: 60102,
    ownerId: 1000013,
    base: {
      name: '味来年度框架',
      recordType: 'opportunity_default',
      opportunityType: '12',
      stage: '1616139372778',
      actualOrderDate: timeAt('2024-03-01'),
    },
    budget: [
      row('2024-03-01', '2024-12-31', 1_000_000),
      row('2024-03-01', '2024-12-31', 500_000, {budgetCycleId: '2', budgetAdType: '2'}),
    ],
    marketing: {
      marketingId: 4250405,
      firstLevelMarketingScenario: ['1'],
      secondLevelMarketingScenario: ['102'],
    },
  },
];

const occasions = ['夏季新品', '会员日', '新客首单', '直播专场', '品牌日', '暑期促销'];
/** 王芳 has as many of these opportunities as all her colleagues together. */
const OWN = 30;
const colleagues = [1000012, 1000013, 1000014, 1000015, 1000016];

const generated = (world: World): Named[] => {
  // The month of yesterday, like that of the figures.
  const thisMonth = monthStart(addDays(dayOf(world.now()), -1));
  return Array.from({length: 2 * OWN}, (_, at): Named => {
    const turn = at % OWN;
    const ownerId = at < OWN ? 1000011 : (colleagues[turn % colleagues.length] ?? 0);
    const customers = customersOf(world, ownerId).filter(({status}) => status !== '已作废');
    const round = at < OWN ? turn : Math.floor(turn / colleagues.length);
    const customer = customers[round % customers.length];
    const start = monthStart(thisMonth, turn % 4);
    return {
      customer: customer?.id ?? 0,
      ownerId,
      source: turn % 5 === 4 ? '2' : '1',
      base: {
        name: `${customer?.name.replace('晨光美妆', '晨光')}${occasions[round % occasions.length]}`,
        recordType: 'opportunity_default',
        opportunityType: turn % 3 === 2 ? '3' : '1',
        stage: at === 0 ? '1616139372777' : (stages[(turn * 5 + 4) % stages.length]?.code ?? ''),
      },
      // Some opportunities have no budget yet.
      budget: turn % 10 === 9 ? [] : [row(start, addDays(monthStart(start, 1), -1), 8000 * (turn + 1))],
    };
  });
};

/** The first one is the newest: each is a day older than the one before. */
export const seedOpportunities = (world: World): Opportunity[] =>
  [...named, ...generated(world)].map(({customer, base, ...fields}, at): Opportunity => ({
    id: FIRST + at,
    ownerId: 1000011,
    source: '1',
    budget: [],
    projects: [],
    schedules: [],
    tasks: [],
    createdAt: timeAt(addDays(dayOf(world.now()), -at), 9),
    ...fields,
    base: {
      ...base,
      customerId: customer,
      customerName: findCustomer(world, customer)?.name ?? '',
      companyId: findCustomer(world, customer)?.company?.id,
    },
  }));
