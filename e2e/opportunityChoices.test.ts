import {testChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();
const at = (time: string) => Date.parse(`${time}+08:00`);

testChoices(
  phone,
  'asks for the opportunities, projects and schedules that a leader has chosen',
  async () => {
    await phone.start(1000001);
    await phone.seeTab('首页');
  },
  [
    {
      page: 'opportunity_app/OpportunityList',
      choose: ['first:投放时间', '下双月', '确定'],
      asks: {
        '/opportunity/list': {
          filter: {budgetStartTime: at('2024-07-01T00:00:00'), budgetEndTime: at('2024-08-31T23:59:59.999')},
          pageNumber: 1,
        },
      },
    },
    {
      choose: ['部门', '中国销售', '行业一部', '美妆组', '确定'],
      asks: {
        '/opportunity/list': {filter: {ownerDeptId: 120311, budgetStartTime: at('2024-07-01T00:00:00')}},
      },
      undo: ['中国销售/行业一部/美妆组', '重置', '确定'],
    },
    {
      choose: ['first:投放时间', '重置', '确定'],
      shows: ['商机总计 65 个'],
    },
    {
      choose: ['部门', '中国销售', '确定', 'scroll:没有更多了'],
      asks: {'/opportunity/list': {filter: {ownerDeptId: 120293}, pageNumber: 4}},
      shows: ['美妆客户34会员日'],
    },
    {choose: ['创建商机', '汽车CDC商机'], shows: ['竞媒预算']},
    {
      page: 'opportunity_app/OpportunityList',
      choose: ['筛选', '商机模式', '系统推荐', '品牌广告', '跟进中', '60% - 方案评估', '确定'],
      asks: {
        '/opportunity/list': {
          filter: {
            sourceList: ['2'],
            opportunityTypeList: ['1'],
            stageTypeList: ['processing'],
            stageList: ['1616139372782'],
          },
        },
      },
      shows: ['晨光618大促'],
      undo: ['筛选', '重置', '确定'],
    },
    {
      choose: ['筛选', '效果广告', '重置', '品牌广告', '请选择时间段', '本月', '确认', '确定'],
      asks: {
        '/opportunity/list': {
          filter: {
            opportunityTypeList: ['1'],
            createTimeGte: at('2024-05-01T00:00:00'),
            createTimeLte: at('2024-05-31T23:59:59.999'),
          },
        },
      },
      shows: ['晨光618大促'],
      undo: ['筛选', '重置', '确定'],
    },
    {
      choose: ['晨光618大促'],
      asks: {
        ...Object.fromEntries(
          ['/opportunity/detail', '/budget/list', '/cart/list', '/oppoTask/related_oppo/list'].map(path => [
            path,
            {opportunityPk: '3001'},
          ]),
        ),
        '/opportunity/marketing/detail': {zorncrmOpportunityPk: '3001'},
        '/merchant/searchProject': {filter: {searchSource: 'oppInner', oppId: 3001}},
      },
    },
    {
      // What was ticked before a search is linked, too.
      choose: [
        '关联项目',
        '美妆新品首发日',
        '汽车试驾直播周',
        'fill:请输入=中秋',
        'key:Enter',
        '中秋礼盒专场',
        '确定',
      ],
      asks: {
        '/merchant/bindMerchantProject': {
          oppId: 3001,
          fullUpdate: true,
          merchantProjectNums: [1, 2, 4, 5, 6, 8, 7].map(last => `425000${last}`),
        },
      },
      again: ['确定'],
      shows: ['全部7个招商项目'],
    },
    {
      choose: ['全部5个下单信息项目'],
      reads: ['4250105晨光美妆直播间排期120,000,0002024-06-17 ~\n2024-06-23执行中'],
    },
    {
      choose: [
        '添加排期',
        '请选择排期',
        '晨光美妆话题页排期',
        'fill:搜索排期名称或ID=贴纸',
        'key:Enter',
        '晨光美妆贴纸排期',
        '确认',
      ],
      shows: ['已选2个排期'],
    },
    {
      choose: ['已选2个排期', '晨光美妆贴纸排期', '确认'],
      reads: ['排期ID4250106金额306,172.5投放周期2024-06-24 ~ 2024-06-30排期状态待确认'],
    },
    {
      // What was ticked without a confirmation isn't linked.
      choose: ['已选1个排期', '晨光美妆贴纸排期', 'key:Escape', '提交'],
      asks: {'/cart/opportunity/relate/v2': {opportunityPk: 3001, cartIds: [4250106]}},
      again: ['提交'],
      shows: ['全部6个下单信息项目'],
    },
    {
      choose: ['完成', '确定'],
      asks: {'/opportunity/finish': {opportunityPk: 3001}},
      again: ['确定'],
      shows: ['商机已完成', '100% - 下单完成'],
      hides: ['完成', '放弃'],
    },
    {
      page: 'opportunity_app/OpportunitySearch',
      choose: ['fill:请输入=618', 'key:Enter', '晨光618大促', '返回', 'fill:请输入=中秋', 'key:Enter'],
      asks: {'/opportunity/list': {filter: {nameLike: '中秋'}, pageNumber: 1}},
    },
    {
      choose: ['味来中秋礼盒'],
      asks: Object.fromEntries(
        ['/opportunity/detail', '/budget/list', '/cart/list', '/oppoTask/related_oppo/list'].map(path => [
          path,
          {opportunityPk: '3002'},
        ]),
      ),
      reads: [
        '投放时间2024-06-01 ~ 06-30详情拆分类型按月填写投放预算(万元)30GMV金额(万元)10流量金额(万元)20',
        '中秋礼盒专场意向单味来中秋礼盒专场意向单意向状态已提交审批状态审批通过总净价1.23亿总硬广净价1.00亿商业化成本2345.67万',
      ],
    },
    {
      choose: ['详情'],
      reads: ['062024投放金额(万)30GVM金额(万)10流量金额(万)20汇总金额(万): 30'],
      undo: ['关闭'],
    },
    {
      choose: ['放弃', 'fill:请输入取消原因=预算取消', '确定'],
      asks: {'/opportunity/abandon': {opportunityPk: 3002, lostReason: '预算取消'}},
      again: ['确定'],
      shows: ['0% - 取消商机'],
      hides: ['完成', '放弃'],
    },
    {
      page: 'opportunity_app/OpportunityDetail',
      params: {opportunityId: 3003},
      choose: [],
      reads: [
        '远山新车上市跟进中GMV与流量客户名称远山汽车Tirrel群远山汽车项目群子品牌名称远山新能源预计下单日期2024-05-31',
        '商机阶段80% - 方案确认客户需求新能源车型上市，要求覆盖重点城市的到店试驾人群。',
        '推进进展/客户反馈方案已通过客户初审，等待总部确认预算。卡点/所需支持需要产品侧支持试驾组件。',
        '营销场景线索收集（到店试驾）推广产品新品投放产品信息流（合约信息流）核心投放指标线索量次要投放指标曝光量',
        '预算类型项目预算下单模式经代理商下单内容/流量内容、流量不买流量原因-标签新车上市、试驾招商信息',
        '竞媒预算之家预算300万元易车预算200万元客户预算三车选择三家都投放不及之家原因分类--',
      ],
    },
    {
      choose: ['编辑'],
      reads: [
        '客户名称远山汽车商机模式GMV与流量商机阶段80% - 方案确认',
        '群名称远山汽车项目群子品牌名称远山新能源预计下单日期2024-05-31',
        '营销场景到店试驾投放产品合约信息流推广产品新品核心投放指标线索量次要投放指标曝光量招商项目形式赛事合作',
        '招商项目汽车试驾直播周预算部门经销商网络部预算类型项目预算',
        '下单模式经代理商下单内容/流量内容,流量2不买流量原因标签新车上市,试驾2',
        '客户预算三车选择三家都投放不及之家原因分类请选择不及之家具体原因1. 客户需求',
      ],
    },
    {
      choose: ['商机阶段', '0% - 商机战败'],
      shows: ['战败原因'],
      hides: ['预计下单日期'],
      undo: ['商机阶段', '80% - 方案确认'],
    },
    {
      page: 'opportunity_app/OpportunityDetail',
      params: {opportunityId: 3005},
      choose: [
        '编辑',
        '添加投放周期',
        '投放周期',
        '本双月',
        '确认',
        'fill:总金额=5',
        '广告类型',
        '竞价',
        '提交',
      ],
      asks: {
        '/opportunity/update': {
          updateOppoBudgetInfo: true,
          oppoBudgetInfo: [
            {estimatedAmount: 1_000_000, budgetAdType: '1'},
            {estimatedAmount: 500_000, budgetAdType: '2'},
            {estimatedAmount: 50_000, budgetAdType: '2'},
          ],
        },
      },
      again: ['提交'],
      reads: ['投放时间2024-05-01 ~ 06-30拆分类型汇总金额投放预算(万元)5广告类型竞价'],
    },
    {
      choose: ['删除', '确定'],
      asks: {'/opportunity/delete': {opportunityPk: 3005}},
      again: ['确定'],
      shows: ['删除成功'],
    },
    {
      page: 'opportunity_app/ActiveOpportunityCreate',
      choose: [
        '通用商机',
        'fill:商机名称=端午快闪',
        '客户名称',
        '晨光美妆',
        '商机模式',
        '效果广告',
        '商机阶段',
        '40% - 提报方案',
        'fill:客户需求=到店快闪',
        '投放周期',
        '本月',
        '确认',
        'fill:总金额=8',
        '提交',
      ],
      asks: {
        '/opportunity/create': {
          oppoBaseInfo: {
            name: '端午快闪',
            customerId: 60001,
            companyId: 5001,
            opportunityType: '3',
            stage: '1655709225356',
            recordType: 'opportunity_default',
            description: '到店快闪',
          },
          oppoBudgetInfo: [{estimatedAmount: 80_000}],
        },
      },
      again: ['提交'],
    },
    {
      page: 'opportunity_app/OpportunityCreate',
      params: {opportunityId: 3006, recordType: 'opportunity_default'},
      choose: ['商机模式', '效果广告', '核心投放指标', '点击率', '预算部门', '市场部', '提交'],
      asks: {
        '/opportunity/update': {
          updateOppoBaseInfo: true,
          oppoBaseInfo: {opportunityType: '3'},
          oppoMarketingInfo: {firstAdvertisingMetric: '2', budgetDepartment: '1'},
        },
      },
      again: ['提交'],
    },
    {
      page: 'opportunity_app/OpportunityDetail',
      // Another one than above: only the first edit of an opportunity is refused if it loses something.
      params: {opportunityId: 3010},
      choose: ['编辑', '客户名称', '美妆客户02', '绑定已有群', '味来食品项目群', '新建群', '提交'],
      asks: {'/opportunity/update': {oppoBaseInfo: {customerId: 60002}}},
    },
    {choose: [], reads: ['Tirrel群美妆客户06品牌日']},
    {
      page: 'opportunity_app/CustomerList',
      choose: ['审批状态', '审批通过', '重置', '审批中', '确定'],
      asks: {'/crm/customer/list': {filter: {statusList: [2], categoryList: [1, 4]}, pageNumber: 1}},
      reads: ['美妆客户02审批中客户ID：60002品牌事业部：美妆组'],
      undo: ['审批状态', '重置', '确定'],
    },
    {
      choose: ['创建潜客', 'fill:请输入公司名称=新锐食品有限公司', '新锐食品有限公司', '确定'],
      asks: {'/customer/potential_customer/': {company_name: '新锐食品有限公司', certificate_type_id: 1}},
      again: ['确定'],
    },
    {
      page: 'opportunity_app/CustomerList',
      params: {isAgent: true},
      choose: [],
      reads: ['味来代理审批通过代理商ID：60402'],
      hides: ['创建潜客'],
    },
    {
      choose: ['搜索代理商', 'fill:请输入=味来', 'key:Enter'],
      asks: {'/crm/customer/list': {filter: {nameLike: '味来', categoryList: [2]}}},
      shows: ['味来代理'],
    },
  ],
);
