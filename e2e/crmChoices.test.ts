import {testChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();
const detail = (customer_id: number) => ({page: 'crm/CustomerDetail', params: {customer_id}});

testChoices(
  phone,
  'asks for the customers, accounts and contracts that a salesperson has chosen',
  async () => {
    await phone.page.context().grantPermissions(['clipboard-write']);
    await phone.start(1000011);
    await phone.seeTab('首页');
  },
  [
    {
      choose: ['客户', '客户列表', '搜索客户', 'fill:输入客户名称/客户编号进行搜索=晨光', 'key:Enter'],
      asks: {'/customer/query/': {customer_name: '晨光', page: 1}},
      shows: ['晨光美妆'],
    },
    {
      choose: ['fill:输入客户名称/客户编号进行搜索=', 'key:Enter', '晨光'],
      asks: {'/customer/query/': {customer_name: '晨光', page: 1}},
    },
    {choose: ['集团维度'], shows: ['晨光集团']},
    {choose: ['公司维度'], reads: ['晨光美妆公司详情公司ID：5001']},
    {
      // One search in the place of another.
      page: 'crm/CustomerSearch',
      choose: [
        'fill:输入客户名称/客户编号进行搜索=晨光',
        'key:Enter',
        '晨光美妆',
        'key:Escape',
        'fill:输入客户名称/客户编号进行搜索=60006',
        'key:Enter',
      ],
      asks: {'/customer/query/': {customer_id: '60006', page: 1}},
      shows: ['美妆客户06'],
      hides: ['晨光美妆'],
    },
    {
      choose: ['fill:输入客户名称/客户编号进行搜索=', 'key:Enter', '晨光'],
      asks: {'/customer/query/': {customer_name: '晨光', page: 1}},
      hides: ['美妆客户06'],
    },
    {
      page: 'crm/CustomerList',
      choose: [],
      reads: [
        '客户共计 45个美妆客户02审批中无投放客户效果直客客户ID：60002创建时间：2024-05-14 09:00:00美妆客户03',
        '美妆客户04已作废失效客户效果直客未绑定广告主客户ID：60004',
      ],
    },
    {
      choose: ['最新创建', '最早创建'],
      asks: {'/customer/query/': {order_by: [{key: 'create_time', order: 2}], page: 1, page_size: 20}},
      undo: ['最早创建', '最新创建'],
    },
    {
      choose: ['筛选', '客户状态', '审批通过', '否', '近一年', '否', '近一年', '确定'],
      asks: {'/customer/query/': {customer_status: [3], page: 1}},
      shows: ['客户共计 12个'],
      undo: ['筛选', '重置'],
    },
    {
      // One state in the place of another, in the other order, down to the last page.
      choose: [
        '最新创建',
        '最早创建',
        '筛选',
        '客户状态',
        '审批通过',
        '审批中',
        '未提交审批',
        '审批通过',
        '确定',
        'scroll:美妆客户02',
      ],
      asks: {
        '/customer/query/': {customer_status: [1, 2], order_by: [{key: 'create_time', order: 2}], page: 2},
      },
      shows: ['客户共计 22个'],
    },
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
      again: ['关注'],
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
      again: ['作废', '确定'],
      shows: ['作废成功'],
    },
    {choose: ['key:Escape'], reads: ['美妆客户02已作废']},
    {...detail(60006), choose: ['审批记录'], reads: ['客户报备-主管审批待审批']},
    {
      ...detail(60001),
      choose: [],
      reads: [
        '晨光美妆关注审批通过存量客户品牌直客客户ID：60001创建时间：2022-03-07 09:00:00跟进销售：王芳审批通过审批记录',
        '行业美妆-护肤注册地中国上海上海市客户类别广告客户',
        '账户信息广告25Corrib2Merrin0Hessel1注册账户',
        '总计120万6,002.40万20.00%广告120万6,002.40万20.00%Corrib0元0元--',
        '合同信息晨光美妆2024年广告投放合同01CG-2024-001复制已生效更多',
      ],
    },
    {choose: ['注册账户'], shows: ['广告账户'], hides: ['Hessel账户']},
    {
      choose: ['Corrib账户'],
      asks: {'/account/register_url/': {customer_id: 60001, biz_line: 3}},
    },
    {
      choose: ['注册账户', '广告账户'],
      asks: {
        '/account/risk_check/': {customer_id: 60001, biz_line: 0},
        '/account/register_url/': {customer_id: 60001, biz_line: 0},
      },
      shows: ['广告账户注册链接复制成功'],
    },
    {...detail(60001), choose: ['查看全部合同', 'scroll:晨光美妆2023年广告投放合同21']},
    {
      page: 'crm/AccountList',
      params: {customer_id: 60001, biz_line: 0},
      choose: [],
      shows: ['1个今日活跃'],
      reads: ['晨光美妆ID:70001创建日期：2022-03-07'],
    },
    {
      choose: ['Corrib(2)'],
      shows: ['0个今日活跃'],
      undo: ['广告(25)'],
    },
    {
      choose: ['first:全部账户', 'scroll:晨光美妆25'],
      asks: {'/account/cost/details/': {customer_id: 60001, biz_line: 0, is_active: false, page: 3}},
      reads: [
        '今日总消耗20.00%120万今日品牌消耗--0元今日竞价消耗20.00%120万',
        '昨日总消耗200万昨日品牌消耗0元昨日竞价消耗200万当前总余额6,002.40万当前可用余额5,402.16万当前现金余额4,801.92万',
        '账户余额6,000万昨日消耗200万',
      ],
    },
    {
      page: 'crm/AccountSearchList',
      params: {customer_id: 60001},
      choose: ['fill:请输入账户ID=70126', 'key:Enter', 'fill:请输入账户ID=70102', 'key:Enter'],
      asks: {'/account/cost/details/': {customer_id: 60001, account_id: '70102', page: 1, page_size: 20}},
      reads: ['广告晨光美妆03暂无消耗ID:70102创建日期：2022-03-07账户余额'],
    },
    {
      page: 'crm/AccountList',
      params: {customer_id: 60104, biz_line: 80},
      choose: ['全部账户'],
      asks: {'/account/cost/details/': {customer_id: 60104, biz_line: 80, is_active: false, page: 1}},
      reads: [
        '今日总消耗25.00%15万- 短视频（PC）56.25%7.50万- 直播（PC）7.14%4.50万- 小店0.00%3万',
        '昨日总消耗24万- 短视频（PC）9.60万- 直播（PC）8.40万- 小店6万',
        '当前总余额720万当前赠款余额108万当前非赠款余额612万当前可用余额648万当前现金余额576万',
        '账户余额720万今日消耗15万- 直播（PC）4.50万- 短视频（PC）7.50万- 小店3万日环比25.00%3万',
      ],
    },
    {
      page: 'crm/AccountList',
      params: {customer_id: 60105, biz_line: 3},
      choose: [],
      reads: ['总计今日总消耗40万星火服务', '今日消耗40万'],
    },
    {
      ...detail(60001),
      choose: ['编辑'],
      reads: [
        '客户名称*晨光美妆证件注册地*中国 / 上海 / 上海市证件类型*营业执照',
        '客户类型*品牌直客业务线*竞价等1项品牌事业部集团客户类型集团子公司投放端*Veltrane品牌信息晨光美妆行业*美妆 / 护肤',
      ],
    },
    {
      choose: ['fill:请输入联系人姓名=高远', '提交'],
      asks: {
        '/customer/operation/create/': {
          customer_id: 60001,
          customer_type: [1, 11],
          contacts: [{contact_name: '高远', contact_mobile: '13900060001'}],
        },
      },
      again: ['提交'],
      shows: ['报备通过'],
    },
    {
      // What has been changed before stays.
      choose: ['关闭', '编辑', '品牌直客', '效果直客', '提交'],
      asks: {
        '/customer/operation/create/': {
          customer_id: 60001,
          customer_type: [1, 12],
          product_ids: [101, 102, 201],
          contacts: [{contact_name: '高远'}],
        },
      },
    },
    {
      // A company that no register knows has no certificate, least of all that of the one before.
      page: 'crm/CustomerAdd',
      choose: [
        '请选择客户公司名称',
        'fill:请输入客户公司名称=晨曦',
        '晨曦日用',
        '请选择品牌信息',
        '晨曦日用优选',
        '确认',
        '晨曦日用',
        'fill:请输入客户公司名称=晨曦小铺',
        '输入完整公司名称查看『天眼查』结果',
        '直接填入 (手动补充证件信息)',
      ],
      shows: ['未查到该公司资质，需手动补充如下证件信息', '请选择证件注册地', '请选择证件类型'],
    },
    {
      // Another company takes the place of the first one, with its certificate and brands.
      choose: [
        '晨曦小铺',
        'fill:请输入客户公司名称=晨曦护',
        '晨曦护肤',
        '请选择品牌信息',
        '晨曦护肤优选',
        '确认',
        '请选择',
        '美妆',
        '护肤',
        '彩妆',
        '完成',
        '请选择',
        'Merrin',
        'fill:请输入客户品牌事业部=护肤事业部',
        'fill:请输入联系人姓名=沈悦',
        'fill:请输入联系人手机号=13900060009',
        'fill:请输入联系人邮箱=shenyue@customer.test',
        '提交',
      ],
      asks: {
        '/customer/operation/create/': {
          customer_id: 0,
          customer_name: '晨曦护肤',
          certificate: {
            certificate_id: '91310115MA1K408101',
            certificate_type: 1,
            certificate_registry: {city_id: 310100},
          },
          product_ids: [101, 102, 201],
          sub_name: '护肤事业部',
          group_customer_type_name: '集团子公司',
          customer_brands: [{name: '晨曦护肤优选'}],
          industry: [1901, 190_102],
          app_name_id: 2,
          contacts: [
            {contact_name: '沈悦', contact_mobile: '13900060009', contact_email: 'shenyue@customer.test'},
          ],
        },
      },
      again: ['提交'],
      shows: ['报备通过'],
    },
    {choose: ['返回客户列表'], shows: ['客户共计 46个'], reads: ['晨曦护肤审批中']},
  ],
);
