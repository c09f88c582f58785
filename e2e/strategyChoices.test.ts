import {it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

it('asks for the strategies that are chosen, and opens the one that is pressed', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await makeChoices(phone, [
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
    },
    {
      choose: ['更多筛选', '精选', '节点营销', '确认'],
      asks: {'/strategy/list': {filter: {operationTag: [2], strategyType: [703], customerLevel: [402]}}},
    },
    {
      page: 'strategy_app/StrategySearch',
      choose: ['分享榜'],
      asks: {'/strategy/list': {filter: {topType: 2}}},
    },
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
    },
    {
      choose: ['长尾'],
      asks: {'/strategy/customer/list': {strategyId: 4270004, customerLevel: 403}},
    },
    {choose: ['发送到Tirrel'], asks: {'/strategy/sendMsg': {strategyId: 4270004}}, shows: ['发送成功']},
    {choose: ['相关策略'], asks: {'/strategy/related/list': {strategyId: 4270004, pageNumber: 1}}},
    {choose: ['点击加载更多'], asks: {'/strategy/related/list': {strategyId: 4270004, pageNumber: 2}}},
    // He stands on the third page.
    {choose: ['适配客户', '查看更多', 'scroll:晨光日化虚拟客户30']},
  ]);
});
