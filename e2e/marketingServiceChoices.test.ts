import {testChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();
const LIST = '/app/material/v2/list';
const SHARE = '/create/kv/object';
const CUSTOMERS = '/crm/customer/query';

testChoices(
  phone,
  'asks the library for what is chosen, and opens the material that is pressed',
  async () => {
    await phone.page.context().grantPermissions(['clipboard-write']);
    await phone.start(1000011);
    await phone.seeTab('首页');
  },
  [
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
    {
      page: 'marketing_service/MarketingBooks',
      params: {tabKey: 'yxbd'},
      choose: ['scroll:星火服务人群策略 3'],
      asks: {[LIST]: {menuCode: 'menu.discover1.yxbd', page: 4}},
    },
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
      undo: ['筛选', '重置'],
    },
    {
      choose: ['筛选', '图文', '视频', '图文', '直播', '其他', '确定'],
      asks: {[LIST]: {canShares: [], contextTypes: [2, 3, 0], orderClause: 'create_time'}},
    },
    {choose: ['Pellumo课堂'], undo: ['营销宝典']},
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
      shows: ['Pellumo课堂'],
    },
    {
      choose: ['推荐排序', '最多浏览', '确定'],
      asks: {[LIST]: {keyword: '晨光', menuCode: 'menu.discover1.pkt', orderClause: 'view_num'}},
      undo: ['最多浏览', '重置'],
    },
    {
      choose: ['fill:请输入=远山', 'key:Enter'],
      asks: {[LIST]: {keyword: '远山', menuCode: 'menu.discover1.pkt', page: 1}},
    },
    {
      page: 'marketing_service/MaterialsSearch',
      params: {activeTab: '1', topicId: 4200002},
      choose: ['fill:请输入=晨光', 'key:Enter', '行业案例'],
      asks: {
        [LIST]: {keyword: '晨光', firstCategoryType: 1, secondaryCategoryId: 2, topicId: 4200002, page: 1},
      },
      shows: ['仅内部'],
    },
    {
      choose: ['投放技巧'],
      asks: {[LIST]: {keyword: '晨光', firstCategoryType: 1, secondaryCategoryId: 1, topicId: 4200002}},
      hides: ['仅内部'],
      undo: ['行业案例'],
    },
    {
      choose: ['fill:请输入=远山', 'key:Enter'],
      asks: {[LIST]: {keyword: '远山', topicId: 4200002, page: 1}},
    },
    {
      // The last one of the third page.
      page: 'marketing_service/MaterialsSearch',
      params: {activeTab: '1'},
      choose: [
        'fill:请输入=晨光美妆',
        'key:Enter',
        'scroll:晨光美妆大促预算怎么分配，从预热到返场的全程指南 6',
        '晨光美妆大促预算怎么分配，从预热到返场的全程指南 6',
      ],
      asks: {'/material/v2/details': {materialId: '300029'}},
    },
    {
      page: 'marketing_service/MaterialDetail',
      params: {id: '310018'},
      choose: ['立即分享', '请选择此次分享的客户'],
      shows: ['美妆客户05'],
    },
    {
      choose: ['审批状态', '审批通过', '未提交审批', '确定'],
      asks: {[CUSTOMERS]: {status: [3, 1], page: 1}},
      hides: ['美妆客户02'],
      undo: ['审批状态 +2', '重置'],
    },
    {
      choose: ['美妆客户05', '复制链接'],
      asks: {[SHARE]: {params: {v: '310018', customerId: 60005}}},
      shows: ['链接复制成功'],
    },
    {
      // One customer in the place of another.
      choose: [
        '立即分享',
        '美妆客户05',
        '搜索',
        'fill:搜索我的客户=60006',
        'key:Enter',
        '美妆客户06',
        '复制链接',
      ],
      asks: {[SHARE]: {params: {v: '310018', customerId: 60006}}},
    },
    {
      page: 'marketing_service/MaterialDetail',
      params: {id: '310022'},
      choose: ['立即分享'],
      shows: ['请选择此次分享的客户'],
    },
    {
      choose: ['复制链接'],
      asks: {[SHARE]: {params: {v: '310022'}}, '/action_record': {materialId: '310022', action: 'SHARE'}},
    },
  ],
);
