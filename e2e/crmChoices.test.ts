import {it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();
const detail = (customer_id: number) => ({page: 'crm/CustomerDetail', params: {customer_id}});

it('asks for the customers, accounts and contracts that a salesperson has chosen', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {
      choose: ['客户', '客户列表', '搜索客户', 'fill:输入客户名称/客户编号进行搜索=晨光', 'key:Enter'],
      asks: {'/customer/query/': {customer_name: '晨光', page: 1}},
      shows: ['晨光美妆'],
    },
    {choose: ['集团维度'], shows: ['晨光集团']},
    {
      page: 'crm/CustomerList',
      // The rows below the panel have the same words, so its title is pressed first.
      choose: ['筛选', '客户状态', '效果直客', '是', '近一周', '确定'],
      asks: {
        '/customer/query/': {
          customer_types: [12],
          is_bind_account: 'true',
          create_time_begin: '2024-05-09 00:00:00',
          create_time_end: '2024-05-15 23:59:59',
          order_by: [{key: 'create_time', order: 1}],
          page: 1,
        },
      },
      shows: ['客户共计 5个'],
      hides: ['美妆客户04'],
    },
    {
      choose: ['美妆客户05'],
      asks: Object.fromEntries(
        [
          '/customer/brief/info/',
          '/customer/contact/',
          '/customer/query/approval/history/',
          '/customer/detail/biz_lines/',
          '/customer/cost/summary/',
        ].map(path => [path, {customer_id: 60005}]),
      ),
    },
    {
      choose: ['关注'],
      asks: {'/updateCrmFocusCustomList': {customId: 60005, focus: true}},
      shows: ['已关注'],
    },
    {
      choose: ['已关注'],
      asks: {'/updateCrmFocusCustomList': {customId: 60005, focus: false}},
      shows: ['关注'],
    },
    {choose: ['拨打电话'], shows: ['刘敏：13900060005']},
    {...detail(60005), choose: ['编辑'], asks: {'/customer/base/info/': {customer_id: 60005}}},
    {
      page: 'crm/CustomerList',
      choose: ['美妆客户02', '作废', '确定'],
      asks: {'/operation/abandon/': {customer_id: 60002}},
      shows: ['作废成功'],
    },
    {choose: ['key:Escape'], reads: ['美妆客户02已作废']},
    {
      ...detail(60001),
      choose: ['注册账户', 'Corrib账户'],
      asks: {'/account/register_url/': {customer_id: 60001, biz_line: 3}},
    },
    {...detail(60001), choose: ['查看全部合同'], shows: ['晨光美妆2023年广告投放合同12']},
    {
      page: 'crm/AccountList',
      params: {customer_id: 60001, biz_line: 0},
      choose: ['first:全部账户', 'scroll:晨光美妆25'],
      asks: {'/account/cost/details/': {customer_id: 60001, biz_line: 0, is_active: false, page: 3}},
      reads: ['昨日品牌消耗0元昨日竞价消耗200万当前总余额6,002.40万'],
    },
    {
      page: 'crm/AccountList',
      params: {customer_id: 60104, biz_line: 80},
      choose: ['全部账户'],
      asks: {'/account/cost/details/': {customer_id: 60104, biz_line: 80, is_active: false, page: 1}},
      reads: [
        '- 短视频（PC）56.25%7.50万- 直播（PC）7.14%4.50万- 小店0.00%3万',
        '当前总余额720万当前赠款余额108万当前非赠款余额612万当前可用余额648万当前现金余额576万',
      ],
    },
  ]);
});
