import {type Choice, testChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();
const back = 'key:Escape';

const soonest = {orderBy: {orderByField: 'protectionExpireTime', order: 1}};

/** The merchants that 孙洋 has claimed, and those that work with the company already. */
const customers: readonly Choice[] = [
  {
    page: 'local_life_innovation/CustomerManage',
    choose: ['发送开团协议'],
    asks: {'/sendOpenGroupBuyProtocol': {localCustomerId: 73007}},
    again: ['发送开团协议'],
    shows: ['发送开团协议成功，剩余2次操作权限'],
  },
  {
    choose: ['scroll:巷尾抄手', '发送代运营协议'],
    asks: {'/sendAgentOperationProtocol': {localCustomerId: 73012}},
    shows: ['发送代运营协议成功，剩余1次操作权限'],
  },
  {
    page: 'local_life_innovation/CustomerManage',
    choose: ['发送代运营授权(2/3)'],
    asks: {'/agency-operation/send/': {customer_id: '73001'}},
    again: ['发送代运营授权(2/3)'],
    shows: ['发送代运营授权成功，剩余1次操作权限'],
  },
  {
    page: 'local_life_innovation/CustomerManage',
    choose: ['scroll:南门烘焙'],
    asks: {'/localCustomer/privateSea': {pageNumber: 2, pageSize: 30}},
  },
  {
    choose: ['排序', '最快掉保'],
    asks: {'/localCustomer/privateSea': soonest},
    shows: ['5-15 掉保'],
  },
  {
    choose: ['客户类型', '个体工商户'],
    asks: {'/localCustomer/privateSea': {companyType: 3, ...soonest}},
    shows: ['味来小厨'],
    hides: ['晨光米线'],
  },
  {
    choose: ['经营状态', '低分门店'],
    asks: {'/localCustomer/privateSea': {companyType: 3, customerTagCodes: [52], ...soonest}},
  },
  {choose: [back], shows: ['星火茶饮'], hides: ['味来小厨']},
  {
    choose: ['经营状态', '可报活动'],
    asks: {'/localCustomer/privateSea': {companyType: 3, customerTagCodes: [52, 53]}},
    undo: ['可报活动', back],
  },
  {
    choose: ['客户类型', '企业'],
    asks: {'/localCustomer/privateSea': {companyType: 2, customerTagCodes: [52], ...soonest}},
    undo: ['客户类型', '个体工商户'],
  },
  {
    page: 'local_life_innovation/CustomerManage',
    choose: ['客户类型', '企业'],
    asks: {'/localCustomer/privateSea': {companyType: 2}},
    shows: ['巷口凉皮'],
  },
  {
    choose: ['立即开通'],
    asks: {'/possessed-login-link/apply/': {customer_id: '73011'}},
  },
  {
    page: 'local_life_innovation/CustomerManage',
    choose: ['商家审核中'],
    asks: {'/brand/account/detail/': {local_customer_id: '73004'}},
    shows: ['资质信息商家审核中', '提交时间：2024/05/15 10:35:00'],
  },
  {
    choose: ['查看提交信息'],
    reads: [
      '企业名称星火茶饮有限公司统一社会信用代码91110105MA01ABCD2X法定代表人陈远山注册地址北京市朝阳区建国路18号院3号楼1层102室有效期至2038-05-14',
      '商标注册号38820417中文名称星火英文名称--商标注册人星火茶饮有限公司有效期至2030-02-27',
    ],
    hides: ['重新上传', '提交'],
  },
  {
    // The audit has refused these certificates, so that they can be sent again.
    choose: [back, '返回客户私海', '平台审核中', '提交'],
    asks: {
      '/brand/account/submit/': {
        local_customer_id: 73005,
        account_cert: {subject: {company_name: '小店烘焙有限公司'}, brand_cert: {cn_name: '小店'}},
      },
    },
    again: ['提交'],
    shows: ['资质信息平台审核中'],
  },
  {
    choose: ['返回客户私海', '合作客户'],
    asks: {'/cooperationCustomerList': {pageNumber: 1}},
  },
  {
    choose: ['客户归属', '我的客户'],
    asks: {'/cooperationCustomerList': {onlyMyCooperationCustomer: true}},
    undo: ['客户归属', '全部客户'],
  },
  {
    // Choices can be taken back.
    choose: ['经营状态', '低分门店', '低分门店', '可报活动'],
    asks: {'/cooperationCustomerList': {customerTagCodes: [53], onlyMyCooperationCustomer: false}},
  },
  {
    choose: [back],
    shows: ['客户归属：孙洋(1000033)', '客户归属：何雨(1000034)'],
    hides: ['晨光餐饮'],
  },
  {
    choose: ['搜索', 'fill:请输入=南门麻辣', '南门麻辣烫总店'],
    asks: {'/cooperationCustomerList': {companyName: '南门麻辣烫总店', pageNumber: 1}},
    shows: ['合作中'],
  },
  {
    choose: ['POI门店', 'scroll:第31店'],
    asks: {'/localCustomer/relatedInfo': {localCustomerId: '72031', pageNumber: '2'}},
    shows: ['北京市朝阳区第3131号'],
  },
];

/** Reports a second store of a second merchant, and customers who are shopkeepers. */
const reports: readonly Choice[] = [
  {
    page: 'local_life_innovation/ActivityReport',
    params: {uid: 88003, customerType: 1, localCustomerId: 72003, companyName: '河西面馆总店'},
    choose: ['请选择门店', 'fill:请输入门店名称=望京'],
    asks: {'/materials/poi/fuzzySearch': {keyword: '望京', customerType: '1'}},
  },
  {
    // All but one.
    choose: ['fill:请输入门店名称=', '全部', '望京店', '完成', '请选择活动名称'],
    shows: ['已提报'],
  },
  {
    choose: ['夏日团购季'],
    asks: {'/localCustomer/queryProduct': {queryAll: 0, poiIdList: ['667200301', '667200303']}},
    reads: ['商户名称河西面馆总店*门店选择国贸店*活动名称夏日团购季'],
  },
  {
    // Other stores have other products.
    choose: ['门店选择', '国贸店', '完成'],
    asks: {'/localCustomer/queryProduct': {queryAll: 0, poiIdList: ['667200303']}},
  },
  {
    choose: ['招牌小吃拼盘（第3款）', '招牌小吃拼盘（第3款）', '招牌小吃拼盘（第3款）', '完成'],
    asks: {
      '/activity/bdSubmit': {
        activityId: 501,
        enterprisePoiList: [{enterpriseUid: 88003, poiList: [{poiName: '亚运村店'}]}],
        productList: [{productName: '招牌小吃拼盘（第3款）'}],
      },
    },
    again: ['完成'],
  },
  {
    page: 'local_life_innovation/TransformOrCreate',
    choose: [
      '个体工商户',
      'fill:请输入统一社会信用代码=110105600000009',
      'fill:请输入经营者=赵小南',
      '下一步',
    ],
    asks: {'/individual-code/check/': {individual_code: '110105600000009', operator: '赵小南'}},
  },
  {
    choose: [
      'fill:请输入手机号=13800000006',
      // Another kind of store clears the account that was typed before.
      '商户ID',
      'fill:请输入商户ID=M0',
      '品牌连锁',
      '省市',
      '北京市',
      '朝阳区',
      '完成',
      '省市',
      '广东省',
      '深圳市',
      '完成',
      '行业',
      '丽人',
      '美发',
      '完成',
      '提交',
    ],
    asks: {
      '/localCustomer/add': {
        localCustomer: {
          subject_type: 3,
          store_category: 2,
          mobile: '13800000006',
          individual_info: {
            operator: '赵小南',
            qualification_code: '110105600000009',
            province_and_city_code: ['440000', '440200'],
            industries_code: ['3', '301'],
          },
        },
      },
    },
    again: ['提交'],
    shows: ['新建客户成功'],
  },
];

const leads: readonly Choice[] = [
  {
    page: 'local_life_innovation/ClueManagement',
    choose: ['scroll:街坊小店65'],
    asks: {'/lead/publicSea': {pageNumber: 3, pageSize: 30}},
  },
  {
    page: 'local_life_innovation/ClueManagement',
    choose: ['first:认领', '确定'],
    asks: {'/lead/bulkClaim': {leadIds: [760_001]}},
    again: ['first:认领', '确定'],
    hides: ['晨光米线国贸店'],
  },
  {
    // A claimed lead is no longer offered, in what was searched neither.
    choose: ['搜索', 'fill:请输入门店、品牌或商圈名称=线望京店', 'key:Enter', '认领', '确定'],
    asks: {'/lead/bulkClaim': {leadIds: [760_002]}},
    shows: ['共找到0条线索'],
  },
  {
    choose: [back, back, '离我最近', '最近操作'],
    asks: {'/lead/publicSea': {orderBy: {orderByField: 'modifyTime', order: 2}}},
  },
  {
    choose: ['品类', '丽人', '美甲', '美发', '确定'],
    asks: {'/lead/publicSea': {orderBy: {orderByField: 'modifyTime', order: 2}, poiCategory: ['302', '301']}},
  },
  {
    choose: ['筛选', '总部下发', '未认领', '确定'],
    asks: {
      '/lead/publicSea': {
        orderBy: {orderByField: 'modifyTime', order: 2},
        poiCategory: ['302', '301'],
        source: 2,
        status: 21,
      },
    },
    undo: ['筛选', '重置', '确定'],
  },
  {choose: ['筛选', '总部下发', '确定'], asks: {'/lead/publicSea': {source: 2}}},
  {choose: ['KA连锁'], asks: {'/lead/publicSea': {source: 2, aggTagIds: [11]}}, undo: ['KA连锁']},
  {
    // One category in the place of another.
    choose: ['品类', '美甲', '美食', '火锅', '确定'],
    asks: {'/lead/publicSea': {source: 2, aggTagIds: [], poiCategory: ['301', '103']}},
  },
  {choose: ['线索私海'], undo: ['线索公海']},
  {
    choose: ['线索私海', '离我最近', '最快掉保'],
    asks: {'/lead/privateSea': {orderBy: {orderByField: 'protectionExpireTime', order: 1}}},
  },
  {
    page: 'local_life_innovation/TransformOrCreate',
    params: {leadId: 760_071},
    // The list has to show that the lead is won.
    needsPageBelow: true,
    choose: ['fill:请输入公司名称=新锐餐饮', '下一步', 'fill:请输入手机号=13800000001', '提交'],
    asks: {
      '/lead/transform': {leadId: 760_071, localCustomer: {company_info: {company_name: '新锐餐饮'}}},
      '/lead/privateSea': {pageNumber: 1},
    },
    again: ['提交'],
    shows: ['线索转客户成功'],
  },
  {
    choose: ['搜索', 'fill:请输入门店、品牌或商圈名称=邻里', '总计3个结果'],
    asks: {'/lead/privateSea': {brandName: '邻里餐厅'}},
    shows: ['邻里餐厅68'],
    hides: ['邻里餐厅69'],
  },
];

testChoices(
  phone,
  "asks a salesperson's pages for the merchants and leads that he has chosen, and acts on these",
  async () => {
    await phone.page.context().grantPermissions(['geolocation']);
    await phone.page.context().setGeolocation({latitude: 39.916527, longitude: 116.397128});
    await phone.start(1000033);
    await phone.seeTab('首页');
  },
  [...customers, ...reports, ...leads],
);
