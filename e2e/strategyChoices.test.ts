import {testChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

testChoices(
  phone,
  'asks for the strategies that are chosen, and opens the one that is pressed',
  async () => {
    await phone.start(1000011);
    await phone.seeTab('首页');
  },
  [
    {
      page: 'strategy_app/StrategyHomePage',
      choose: ['适配客户', '客户类型', '代理商', '营销场景', '大促', '选品类型', '新品', '确认'],
      asks: {
        '/strategy/list': {
          filter: {customerType: [103], marketingScenario: [202], productType: [302], firstIndustry: [1901]},
          pageNumber: 1,
        },
      },
    },
    {
      choose: ['适配客户', '客户层级', '腰部', '商家类型', '专营店', '开户类型', '代开户', '确认'],
      asks: {
        '/strategy/list': {
          filter: {customerType: [103], customerLevel: [402], merchantType: [502], openType: [602]},
        },
      },
      undo: ['适配客户', '客户层级', '腰部', '商家类型', '专营店', '开户类型', '代开户', '确认'],
    },
    {
      choose: ['更多筛选', '精选', '节点营销', '确认'],
      asks: {'/strategy/list': {filter: {operationTag: [2], strategyType: [703], customerType: [103]}}},
      reads: ['行业赛道策略类目适配客户3综合排序'],
      undo: ['更多筛选', '精选', '节点营销', '确认'],
    },
    {
      page: 'strategy_app/StrategyHomePage',
      choose: [
        '行业赛道',
        '彩妆',
        '护肤',
        '彩妆',
        '确认',
        '综合排序',
        '按更新时间排序',
        'scroll:花间新品冷启动打法21',
      ],
      asks: {
        '/strategy/list': {
          filter: {firstIndustry: [1901], secondIndustry: [190101]},
          orderBy: {orderByField: 'updateTime'},
          pageNumber: 2,
        },
      },
      reads: ['行业赛道1策略类目适配客户按更新时间排序'],
    },
    {
      page: 'strategy_app/StrategyTopic',
      params: {topicId: 3, firstIndustry: 1902},
      choose: ['更多筛选', '热门', '确认'],
      asks: {'/strategy/list': {filter: {topicId: 3, firstIndustry: [1902], operationTag: [3]}}},
      undo: ['更多筛选', '热门', '确认'],
    },
    {
      page: 'strategy_app/StrategyCollect',
      choose: [
        '批量操作',
        '选择晨光新品冷启动打法01',
        '选择晨光达人直播打法02',
        '选择晨光新品冷启动打法01',
        '取消收藏',
      ],
      asks: {'/strategy/cancel/collect': {allFlag: false, strategyIds: [4270002]}},
      again: ['取消收藏'],
      hides: ['晨光达人直播打法02'],
    },
    {
      page: 'strategy_app/StrategySearch',
      choose: ['分享榜'],
      asks: {'/strategy/list': {filter: {topType: 2}}},
    },
    {choose: ['点赞榜'], asks: {'/strategy/list': {filter: {topType: 1}}}},
    {choose: ['都在看'], asks: {'/strategy/list': {filter: {topType: 3}}}},
    {choose: ['都在搜', '冷启动'], asks: {'/strategy/list': {filter: {keywords: ['冷启动']}}}},
    {
      choose: ['fill:请输入搜索关键词，多个用空格隔开=晨光 案例拆解', 'key:Enter'],
      asks: {'/strategy/list': {filter: {keywords: ['晨光', '案例拆解']}}},
      hides: ['晨光达人直播打法02'],
    },
    {
      choose: ['晨光人群拓展打法04'],
      asks: {
        '/strategy/detail': {strategyId: '4270004'},
        '/strategy/customer/list': {strategyId: 4270004, pageNumber: 1},
        '/strategy/user_action': {strategyId: 4270004, actionType: 6},
      },
      reads: [
        '晨光人群拓展打法04对外可见策略美妆案例拆解美妆商家怎样做好人群拓展：先看清人群，再用三组素材小预算测试，按转化成本逐日放量。2024-05-12875742',
      ],
    },
    {choose: ['点赞'], asks: {'/strategy/user_action': {strategyId: 4270004, actionType: 1}}},
    {
      choose: ['长尾'],
      asks: {'/strategy/customer/list': {strategyId: 4270004, customerLevel: 403}},
      undo: ['全部'],
    },
    {
      choose: ['发送到Tirrel'],
      asks: {'/strategy/sendMsg': {strategyId: 4270004}},
      again: ['发送到Tirrel'],
      shows: ['发送成功'],
    },
    {choose: ['点赞'], asks: {'/strategy/user_action': {strategyId: 4270004, actionType: 4}}},
    {choose: ['相关策略'], asks: {'/strategy/related/list': {strategyId: 4270004, pageNumber: 1}}},
    {choose: ['点击加载更多'], asks: {'/strategy/related/list': {strategyId: 4270004, pageNumber: 2}}},
    {choose: ['晨光达人直播打法02', '发送到Tirrel'], asks: {'/strategy/sendMsg': {strategyId: 4270002}}},
    {choose: ['返回', '发送到Tirrel'], asks: {'/strategy/sendMsg': {strategyId: 4270004}}},
    // He stands on the third page.
    {
      choose: ['适配客户', '查看更多', 'scroll:晨光日化虚拟客户30'],
      asks: {'/strategy/customer/list': {strategyId: 4270004, pageSize: 20}},
    },
  ],
);
