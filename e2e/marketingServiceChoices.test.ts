import {it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();
const LIST = '/app/material/v2/list';

it('asks the library for what is chosen, and opens the material that is pressed', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {
      page: 'marketing_service/MarketingBooks',
      // One of the first page's last ones.
      choose: ['营销宝典', '晨光美妆人群策略 4'],
      asks: {
        [LIST]: {menuCode: 'menu.discover1.yxbd', page: 2},
        '/material/v2/details': {materialId: '310018'},
      },
    },
    // It stands on the fourth page, which is the last one.
    {page: 'marketing_service/MarketingBooks', choose: ['营销宝典', 'scroll:星火服务人群策略 3']},
    {
      page: 'marketing_service/MarketingBooks',
      choose: ['Pellumo课堂', '更多'],
      asks: {'/topic/v2/list': {menuCode: 'menu.discover1.pkt', page: 1}},
    },
    {
      page: 'marketing_service/MarketingBooks',
      choose: ['营销宝典', '推荐排序', '最近发布', '确定'],
      asks: {[LIST]: {menuCode: 'menu.discover1.yxbd', orderClause: 'create_time'}},
    },
    {
      choose: ['筛选', '仅内部', '图文', '确定'],
      asks: {[LIST]: {canShares: [0], contextTypes: [1], orderClause: 'create_time'}},
    },
    {
      page: 'marketing_service/AllTopics',
      choose: ['新品上市'],
      asks: {[LIST]: {topicId: 4200002, page: 1}},
      hides: ['晨光美妆投放复盘'],
    },
    {
      choose: ['晨光美妆直播打法与话术 5'],
      asks: {[LIST]: {topicId: 4200002, page: 2}, '/material/v2/details': {materialId: '310022'}},
    },
    {
      page: 'marketing_service/ContentSearch',
      choose: ['fill:请输入=晨光', 'key:Enter', '更多Pellumo课堂'],
      asks: {[LIST]: {keyword: '晨光', menuCode: 'menu.discover1.pkt', page: 1}},
    },
    {
      page: 'marketing_service/MaterialsSearch',
      params: {activeTab: '1', topicId: 4200002},
      choose: ['fill:请输入=晨光', 'key:Enter', '行业案例'],
      asks: {
        [LIST]: {keyword: '晨光', firstCategoryType: 1, secondaryCategoryId: 2, topicId: 4200002, page: 1},
      },
    },
  ]);
});
