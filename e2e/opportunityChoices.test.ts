import {it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();
const at = (time: string) => Date.parse(`${time}+08:00`);

it('asks for the opportunities, projects and schedules that a leader has chosen', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {
      page: 'opportunity_app/OpportunityList',
      choose: ['投放时间', '下双月', '确定'],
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
    },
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
    },
    {
      page: 'opportunity_app/OpportunityList',
      choose: ['筛选', '请选择时间段', '本月', '确认', '确定'],
      asks: {
        '/opportunity/list': {
          filter: {createTimeGte: at('2024-05-01T00:00:00'), createTimeLte: at('2024-05-31T23:59:59.999')},
        },
      },
      shows: ['晨光618大促'],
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
      choose: ['关联项目', '美妆新品首发日', '汽车试驾直播周', '确定'],
      asks: {
        '/merchant/bindMerchantProject': {
          oppId: 3001,
          fullUpdate: true,
          merchantProjectNums: ['4250001', '4250002', '4250004', '4250005', '4250006', '4250008'],
        },
      },
    },
    {
      choose: ['添加排期', '请选择排期', '晨光美妆话题页排期', '确认', '提交'],
      asks: {'/cart/opportunity/relate/v2': {opportunityPk: 3001, cartIds: [4250106]}},
    },
    {
      choose: ['完成', '确定'],
      asks: {'/opportunity/finish': {opportunityPk: 3001}},
      shows: ['100% - 下单完成'],
    },
    {
      page: 'opportunity_app/CustomerList',
      choose: ['审批状态', '客户状态', '审批中', '确定'],
      asks: {'/crm/customer/list': {filter: {statusList: [2], categoryList: [1, 4]}, pageNumber: 1}},
    },
    {
      page: 'opportunity_app/CustomerList',
      params: {isAgent: true},
      choose: ['搜索代理商', 'fill:请输入=味来', 'key:Enter'],
      asks: {'/crm/customer/list': {filter: {nameLike: '味来', categoryList: [2]}}},
      shows: ['味来代理'],
    },
  ]);
});
