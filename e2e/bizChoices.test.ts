import {it} from 'vitest';
import {makeChoices, testChoices} from './choices';
import {takePhone} from './phone';

/** For a busy machine: the tests make many choices. */
const LONG = 240_000;

const phone = takePhone({homeCards: true});

const ranking = '/analysis/cost/list/';

testChoices(
  phone,
  "asks a leader's home page, rankings and search for what is chosen on them",
  async () => {
    await phone.start(1000001);
    await phone.seeTab('首页');
  },
  [
    {
      card: '业绩进度',
      choose: ['本季度'],
      asks: {'/perf/progress': {dept_id: 120293, date_type: 4}},
      reads: ['6,370.00万截至05-14目标 2.5亿业绩进度 25%时间进度 22%'],
    },
    {
      card: '业绩进度',
      choose: ['本月'],
      asks: {'/perf/progress': {dept_id: 120293, date_type: 1}},
      reads: ['目标 1.5亿业绩进度 42%时间进度 45%'],
    },
    {
      card: '重点关注指标',
      choose: ['05-10 ~ 05-14', '按月', '按日', '确定'],
      asks: {'/product/index': {dept_id: 120293, this_period_start_date: '2024-05-14'}},
    },
    {
      card: '实时消耗',
      choose: ['味来集团', '诊断味来食品'],
      asks: {'/diagnose/account': {adv_id: 70003}},
      shows: ['账号：70003'],
      undo: ['关闭', '味来集团'],
    },
    {
      card: '实时消耗',
      choose: ['远山集团', '诊断远山汽车'],
      shows: ['账号：70004'],
      undo: ['关闭', '远山集团'],
    },
    {
      choose: ['全部公司', '公司', '味来食品'],
      asks: {
        '/cost/realtime/index': {dept_id: 120293, company_id: 5003},
        '/diagnose/groups': {company_id: 5003},
      },
      reads: ['50.00万环比-20.00%活跃客户1竞价50.00万-20.00%消耗趋势实时掉量诊断每小时更新展开1个集团'],
    },
    {
      choose: ['选择公司：味来食品', '业务集团', 'fill:搜索集团或公司=晨光', '晨光集团'],
      asks: {'/cost/realtime/index': {dept_id: 120293, group_name: '晨光集团'}},
      reads: ['152.35万环比+21.88%活跃客户2竞价120.00万+20.00%品牌32.35万+29.40%消耗趋势'],
    },
    {choose: ['消耗趋势'], asks: {'/cost/realtime/trend': {group_name: '晨光集团'}}},
    {
      choose: ['选择公司：晨光集团', '重置'],
      asks: {'/diagnose/groups': {dept_id: 120293}},
      reads: ['212.35万环比-6.66%活跃客户4'],
    },
    // Chosen again from the latest ones.
    {choose: ['全部公司', '味来食品'], asks: {'/diagnose/groups': {company_id: 5003}}},
    {
      choose: ['中国销售', '行业二部', '确定'],
      asks: {
        '/perf/departments': {dept_id: 120302, date_type: 1},
        '/appraisal/home_page': {department_id: 120302},
      },
      reads: [
        '汽车组-实时消耗低于昨日同期-30万(-75.00%)',
        '汽车组1,120万+25.00%何静',
        '汽车组10万-75.00%何静',
      ],
    },
    {
      choose: ['投放形式'],
      asks: {'/cost/realtime/dimension': {dept_id: 120302, dimension: 2}},
      reads: ['投放形式今日消耗环比品牌10万-75.00%'],
    },
    {
      card: '业绩看板',
      choose: ['本月', '本季度', '业绩趋势'],
      asks: {'/perf/trend': {dept_id: 120302, date_type: 4}},
    },
    {card: '业绩看板', choose: ['部门'], asks: {'/perf/departments': {dept_id: 120302, date_type: 4}}},
    {
      card: '实时消耗',
      choose: ['部门'],
      asks: {'/cost/realtime/dimension': {dept_id: 120302, dimension: 1}},
    },
    {
      choose: ['中国销售-行业二部', '行业一部', '确定'],
      asks: {'/cost/realtime/index': {dept_id: 120301}},
      reads: ['202.35万'],
    },
    {
      card: '管理看板',
      choose: ['季度'],
      asks: {'/appraisal/home_page': {department_id: 120301, frequency: 2}},
    },
    {
      page: 'ostrel_biz_app/LeaderDataListPage',
      // It begins with the department of the home page.
      needsPageBelow: true,
      choose: ['客户', '较昨日'],
      asks: {[ranking]: {dept_id: 120301, type: 3, order_by: [{key: 'cost_ratio', order: 1}]}},
      reads: ['晨光日化ID 6010132.35万29.40%0.00元陈晨晨光美妆ID 60001已关注120.00万20.00%120.00万王芳'],
    },
    {choose: ['较昨日'], asks: {[ranking]: {type: 3, order_by: [{key: 'cost_ratio', order: 2}]}}},
    {
      choose: ['搜索', 'fill:搜索公司或客户名称=晨光', 'key:Enter'],
      asks: {[ranking]: {dept_id: 120301, type: 3, keyword: '晨光'}},
      shows: ['晨光日化'],
      hides: ['味来食品'],
    },
    {
      choose: ['fill:搜索公司或客户名称=味来', 'key:Enter'],
      asks: {[ranking]: {dept_id: 120301, type: 3, keyword: '味来'}},
      shows: ['味来食品'],
      hides: ['晨光日化'],
    },
    {
      choose: ['key:Escape', '团队排名'],
      reads: ['部门今日消耗较昨日竞价消耗美妆组152.35万21.88%120.00万食品组50.00万20.00%50.00万'],
    },
    {
      choose: ['销售', '今日消耗'],
      asks: {[ranking]: {dept_id: 120301, type: 2, order_by: [{key: 'sell_cost', order: 2}]}},
      reads: ['陈晨美妆组32.35万29.40%0.00元李强食品组50.00万20.00%50.00万王芳'],
    },
    {
      page: 'ostrel_biz_app/MyCustomer',
      choose: ['美妆客户02'],
      asks: {'/customer/brief/info/': {customer_id: 60002}},
    },
    {
      page: 'ostrel_biz_app/OstrelSearch',
      choose: ['近期客户', '远山汽车'],
      asks: {'/customer/brief/info/': {customer_id: 60103}},
    },
    {
      page: 'ostrel_biz_app/OstrelSearch',
      params: {searchText: '晨光'},
      choose: ['UID', '晨光小铺'],
      asks: {'/entity': {type: 'uid', id: '710000000002'}},
    },
    {choose: ['返回'], reads: ['晨光小铺潜力指数59分UID：710000000002Jintra号：chenguang2']},
    {choose: ['POI', '晨光餐饮（长青路店）'], asks: {'/entity': {type: 'poi', id: '6800002'}}},
    {
      choose: ['返回', 'fill:搜索客户、策略、课程、案例=味来', 'key:Enter'],
      asks: {'/material/v2/list': {keyword: '味来', menuCode: 'menu.discover1.yxbd', orderClause: '_score'}},
    },
    {choose: ['全量客户', '味来食品'], asks: {'/entity': {type: 'company', id: '味来食品'}}},
    {
      page: 'ostrel_biz_app/VormAuthApply',
      choose: ['first:请选择', 'Zorn-行业销售', '完成', '请选择', '1周', 'fill:请填写=看客户', '提交申请'],
      asks: {'/auth/application': {}},
      again: ['重新提交', '提交申请'],
      shows: ['提交成功'],
    },
    {
      page: 'ostrel_biz_app/CustomerDetail',
      params: {customer: {companyId: 5002, companyName: '晨光日化', directCusNum: 12}},
      choose: [],
      asks: {'/search/company/latest': {companyId: '5002', companyName: '晨光日化'}},
      reads: [
        '60101新客审批通过品牌直客美妆已绑定广告主报备时间: 60天前业务线：品牌客户归属：陈晨(1000012)美妆组',
      ],
    },
  ],
);

it(
  'ignores only the warnings that a salesperson has chosen, and no longer than he wants',
  async () => {
    await phone.start(1000011);
    await phone.seeTab('首页');
    phone.sandbox.fail({path: '/warning/ignore', status: 500, times: 1});
    await makeChoices(phone, [
      {
        card: '预警指标',
        choose: ['忽略', '余额预警', '本日不再提醒（本日23:59前）', '确认'],
        hides: ['忽略成功'],
      },
      {
        choose: ['确认'],
        asks: {
          '/warning/ignore': {
            businessCode: ['balance'],
            blockEndTime: Date.parse('2024-05-15T23:59:59.999+08:00'),
          },
        },
        shows: ['消耗预警'],
        hides: ['余额预警'],
      },
      // Neither the type nor the time of the first choice holds for the next one.
      {
        card: '预警指标',
        choose: ['忽略', '消耗预警', '确认'],
        asks: {
          '/warning/ignore': {
            businessCode: ['cost'],
            blockEndTime: Date.parse('2024-05-19T23:59:59.999+08:00'),
          },
        },
        hides: ['消耗预警', '余额预警'],
      },
      {
        page: 'ostrel_biz_app/LeaderDataListPage',
        choose: ['团队排名'],
        reads: [
          '实时: 15:35商业化-中国销售-行业一部-美妆组数据说明销售今日消耗较昨日竞价消耗王芳120.00万20.00%120.00万没有更多了',
        ],
      },
    ]);
  },
  LONG,
);
