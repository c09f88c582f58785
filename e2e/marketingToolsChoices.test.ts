import {it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

it('asks the toolkit for what is chosen among cases, and opens the case that is pressed', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {
      page: 'marketing_tools/CaseHub',
      choose: ['我知道了', '全部行业', '美妆', '彩妆'],
      asks: {'/case/search/': {industry: 190102, page: 1}},
      hides: ['味来食品投放复盘'],
    },
    {
      choose: ['默认排序', '点击率排序（从高到低）'],
      asks: {'/case/search/': {industry: 190102, order: 2, page: 1}},
    },
    {
      choose: ['更多', 'KAV+', '组图', '表单提交', '确定'],
      asks: {'/case/search/': {systemOriginList: [15], imageMode: '5,15,4', externalAction: [2], order: 2}},
    },
    {
      choose: ['原生录屏', '百味餐饮周末套餐录屏'],
      asks: {'/case/native/detail/': {ugcCaseId: '805002'}},
    },
    {
      page: 'marketing_tools/CaseHubList',
      choose: ['全部行业', '美妆', '护肤', '找到3条原生案例，点击查看 >>'],
      asks: {'/case/search/native/': {industry: 190101, precision: 80, page: 1, limit: 20}},
    },
    {
      page: 'marketing_tools/MyCaseHub',
      choose: ['食品'],
      asks: {'/case/mine/': {tagId: '4171002', page: '1'}},
      hides: ['晨光美妆素材选题'],
    },
    {
      // The last one of the first page.
      choose: ['小店通新店开业'],
      asks: {
        '/case/mine/': {tagId: '4171002', page: '2'},
        '/case/detail/': {cantleCaseId: '804007'},
      },
    },
  ]);
});

it('asks for the visitors that are chosen, and opens whoever is pressed', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {
      page: 'marketing_tools/CustomerTrends',
      choose: ['我知道了', '徐雯'],
      // His company is an opportunity already.
      asks: {'/opportunity/detail/': {opportunityId: '8006'}},
    },
    {
      page: 'marketing_tools/CustomerTrends',
      choose: ['林晓'],
      asks: {'/clue/detail/': {clueId: '8001'}, '/behaviorTrack/read/': {employeeId: 1000011}},
    },
    {
      page: 'marketing_tools/CustomerTrends',
      choose: ['来源', 'Jintra'],
      asks: {'/behaviorTrack/list/': {channelTypes: [2], objectLabels: [-1], actionTypes: [-1], page: 1}},
      hides: ['林晓'],
    },
    {
      choose: ['动作', '查看'],
      asks: {'/behaviorTrack/list/': {channelTypes: [2], objectLabels: [-1], actionTypes: [1]}},
    },
    {
      page: 'marketing_tools/CustomerTrends',
      choose: ['线索'],
      asks: {'/clue/list/': {page: '1'}},
      shows: ['访问20次，最近访问 今天 15:20'],
    },
    {
      choose: ['徐建国'],
      asks: {'/clue/list/': {page: '2'}, '/clue/detail/': {clueId: '8010'}},
    },
    {choose: ['互动记录'], asks: {'/clue/track/': {clueId: '8010', page: '1'}}},
    {choose: ['跟进记录'], asks: {'/clue/log/': {clueId: '8010', page: '1'}}},
    {
      page: 'marketing_tools/OpportunityList',
      choose: ['美妆客户10'],
      asks: {
        '/opportunity/list/': {page: '2'},
        '/opportunity/detail/': {opportunityId: '8510'},
        '/opportunity/clues/': {opportunityId: '8510'},
      },
    },
    {choose: ['互动记录'], asks: {'/opportunity/track/': {opportunityId: '8510', page: '1'}}},
    {choose: ['跟进记录'], asks: {'/opportunity/log/': {opportunityId: '8510', page: '1'}}},
  ]);
});
