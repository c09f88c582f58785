import {expect, it} from 'vitest';
import {makeChoices, testChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();

const COSTS = '/cost/index/cost/list';
const PROJECTS = '/project/list';
const CUSTOMERS = '/customer/list/v2';

testChoices(
  phone,
  'asks for the customers, projects and their figures that a leader has chosen',
  async () => {
    await phone.tell('planning/enrolmentDelay', {seconds: 0});
    await phone.start(1000001);
    await phone.seeTab('首页');
  },
  [
    {choose: ['客户'], shows: ['晨光美妆']},
    {
      choose: ['余额不足'],
      asks: {[COSTS]: {type: 4, dept_id: 120293, balance_status: [1, 2]}},
      shows: ['晨光日化', '余额不足：公司总余额为0或不足消耗7天（仅包含近60天业绩>60w的公司）'],
      hides: ['晨光美妆'],
    },
    {
      choose: ['资质异常'],
      asks: {[COSTS]: {balance_status: [1, 2], company_status: [1]}},
      hides: ['晨光日化'],
      undo: ['资质异常'],
    },
    {
      choose: ['筛选', '推荐替换', '不足7天', '确定'],
      asks: {[COSTS]: {is_tail: true, balance_status: [1]}},
      undo: ['筛选', '推荐替换', '不足7天', '确定'],
    },
    {
      choose: ['筛选', '重置'],
      asks: {[COSTS]: {balance_status: [], company_status: []}},
      shows: ['晨光日化'],
    },
    {
      choose: [
        '筛选',
        '请选择',
        '食品',
        '确定',
        '请选择',
        'fill:请输入销售名称/ID=李',
        '李强',
        '确定',
        '确定',
      ],
      asks: {[COSTS]: {industry: [1902], query_sales_ids: [1000013]}},
      shows: ['味来食品'],
      hides: ['晨光日化'],
      undo: ['筛选', '重置'],
    },
    {
      choose: ['表格', '较昨日'],
      asks: {[COSTS]: {page_number: 1, order_by: {order_by_field: 'sell_cost_diff', order: 2}}},
    },
    {choose: ['较昨日'], asks: {[COSTS]: {order_by: {order_by_field: 'sell_cost_diff', order: 1}}}},
    {
      // Also asked for by the list of groups beside this one.
      choose: ['选择部门：商业化-中国销售', '行业二部', '确定'],
      asks: {[COSTS]: {dept_id: 120302}},
      hides: ['晨光美妆'],
    },
    {
      // The order has outlived the change: the first press ends it.
      choose: ['较昨日', '较昨日'],
      asks: {[COSTS]: {dept_id: 120302, order_by: {order_by_field: 'sell_cost_diff', order: 2}}},
    },
    {
      choose: ['集团列表', '公司列表'],
      asks: {[COSTS]: {type: 4, group_name: '远山集团'}},
    },

    {choose: ['远山汽车'], asks: {'/analysis_site/company': {company_id: '5004'}}},
    {
      page: 'ka/SpecialProjectList',
      params: {specificCategory: '1'},
      choose: ['我关注的'],
      asks: {
        [PROJECTS]: {
          pageNumber: 1,
          pageSize: 20,
          filter: {category: 1, markFlag: true, participationFlag: false},
        },
      },
      reads: [
        '618大促攻坚进行中已关注大促2024-05-06 ~ 2024-06-18618大促待确认已关注大促2024-05-20 ~ 2024-06-18',
      ],
      hides: ['五月冲量'],
      undo: ['我参与的'],
    },
    {
      choose: ['更多筛选', '大促', '下双月', '确定'],
      asks: {
        [PROJECTS]: {
          filter: {
            specialTag: 1001,
            endDateGte: '2024-07-01',
            startDateLte: '2024-08-01',
            participationFlag: true,
          },
        },
      },
      hides: ['618大促攻坚'],
      undo: ['更多筛选，已选', '重置', '确定'],
    },
    {
      choose: ['更多筛选', '大促', '本双月', '确定', '我关注的'],
      asks: {
        [PROJECTS]: {
          filter: {
            specialTag: 1001,
            endDateGte: '2024-05-01',
            startDateLte: '2024-06-01',
            markFlag: true,
          },
        },
      },
      shows: ['618大促攻坚'],
    },
    {choose: ['618大促攻坚'], asks: {'/project/detail': {projectId: '9006'}}},
    {
      page: 'ka/SpecialProjectList',
      params: {specificCategory: '3'},
      choose: ['P1', '更多筛选', '公测', '成熟', '确定'],
      asks: {
        [PROJECTS]: {
          filter: {category: 3, priorityList: [2], promotionStageList: [2, 4], showStatusList: [1, 1000]},
        },
      },
    },
    {
      choose: ['搜索', 'fill:请输入项目名称=直播', 'key:Enter'],
      asks: {[PROJECTS]: {filter: {name: '直播', category: 3}}},
      shows: ['直播推广02'],
    },
    {
      page: 'ka/SpecialProjectList',
      choose: [],
      shows: ['05-01 ~ 05-31'],
      reads: [
        '05-01 ~ 05-31618会场客户返点02进行中2024-05-01 ~ 2024-06-30',
        '618专项618客户激励进行中待发放618大促激励2024-05-10 ~ 2024-06-18五月冲量进行中项目管理大促重点',
      ],
    },
    {
      choose: ['我关注的'],
      shows: ['暂无活动'],
      undo: ['我关注的'],
    },
    {
      choose: ['客户激励', '状态：全部', '已结束'],
      asks: {[PROJECTS]: {filter: {category: 5, showStatusList: [2]}}},
      reads: ['客户返点01已结束2024-04-01 ~ 2024-04-30客户返点03已结束2024-03-01 ~ 2024-03-31'],
    },
    {choose: ['行业激励机会'], hides: ['状态： 已结束'], undo: ['激励活动']},
    {
      choose: ['搜索', 'fill:请输入项目名称=返点', 'key:Enter'],
      asks: {[PROJECTS]: {pageNumber: 1, pageSize: 20, filter: {name: '返点', category: 5}}},
    },
    {
      page: 'ka/CultivateList',
      choose: [],
      asks: {[PROJECTS]: {filter: {category: 1, specialTag: 3003, participationFlag: true}}},
    },
    {
      choose: ['沙龙活动', '更多筛选，已选', '中层', '代理商', '过去1个月', '确定'],
      asks: {
        [PROJECTS]: {
          filter: {
            category: 2,
            activityType: [2, 3, 4],
            participationFlag: true,
            customerCultivateLevelType: [2],
            customerType: [3],
            endDateGte: '2024-04-14',
            startDateLte: '2024-05-14',
          },
        },
      },
    },

    {
      page: 'ka/ProjectDetail',
      params: {projectId: 9003},
      choose: ['部门：请选择部门', '中国销售', '行业一部', '确定'],
      asks: {
        [CUSTOMERS]: {
          pageNumber: 1,
          pageSize: 20,
          filter: {projectId: 9003, customerItemType: 5, departmentId: 120301},
        },
      },
      shows: ['味来食品'],
      reads: [
        '进行中激励活动618专项项目名称账户激励赛项目周期2024-05-01 ~ 2024-05-31项目负责人林青行业美妆',
        '晨光美妆7000158.40万2,920.00万+21.67%高王芳(1000011)行业一部-美妆组60001晨光美妆味来食品70003',
      ],
      hides: ['远山汽车'],
    },
    {
      choose: ['更多筛选：筛选', '高', '确认'],
      asks: {[CUSTOMERS]: {filter: {todayRewardProbability: 1, departmentId: 120301}}},
      hides: ['味来食品'],
    },
    {choose: ['更多筛选：筛选', '高', '确认'], shows: ['味来食品']},
    {
      choose: ['已报名'],
      asks: {[CUSTOMERS]: {filter: {displayCustomerType: 1}}},
      hides: ['晨光美妆'],
      undo: ['全部'],
    },
    {choose: ['未报名'], asks: {[CUSTOMERS]: {filter: {displayCustomerType: 2}}}, shows: ['晨光美妆']},
    {
      choose: ['粒度：账户粒度', '公司粒度'],
      asks: {[CUSTOMERS]: {filter: {customerItemType: 3, departmentId: 120301}}},
    },
    {
      choose: ['粒度：公司粒度', '账户粒度'],
      asks: {[CUSTOMERS]: {filter: {customerItemType: 5, displayCustomerType: 2, departmentId: 120301}}},
    },
    {
      // More rows than the first page has.
      choose: ['部门：商业化-中国销售-行业一部', '行业二部', '确定', '批量操作', '全选'],
      shows: ['已选择所有账户，共42个'],
    },
    {
      choose: ['一键报名', '确认'],
      asks: {
        '/assigned_task/enroll': {
          assignedTaskIds: [7003, 7004],
          accountIds: expect.arrayContaining([70004, 70541]),
        },
      },
      again: ['一键报名', '确认'],
    },
    {choose: ['已报名'], shows: ['远山汽车']},
    {choose: ['全选'], shows: ['已选择所有账户，共42个']},
    {
      choose: ['一键取消报名', '确认'],
      asks: {'/assigned_task/cancel_enroll': {accountIds: expect.arrayContaining([70004, 70541])}},
      again: ['一键取消报名', '确认'],
    },
    {choose: ['未报名'], shows: ['远山汽车']},
    {
      choose: ['全选', '选择', '一键报名', '确认'],
      asks: {'/assigned_task/enroll': {accountIds: {length: 41}}},
    },
    {
      choose: ['key:Escape', '已报名', '冲刺进度'],
      asks: {'/sprint_process': {projectId: 9003, advId: 70520}},
    },
    {
      choose: ['key:Escape', 'first:冲刺进度'],
      asks: {'/sprint_process': {projectId: 9003, advId: 70004}},
      reads: [
        '远山汽车刷新账户ID70004所属活动账户激励赛活动消耗1,130.00万已完成任务2 / 3 个第1阶段100.00万第2阶段500.00万第3阶段2,000.00万',
      ],
    },
    {
      page: 'ka/ProjectDetail',
      params: {projectId: 9004},
      choose: ['关注'],
      asks: {'/project/mark': {projectId: 9004, markFlag: true}},
      again: ['关注'],
      reads: ['618客户激励项目信息进行中待发放618大促激励'],
    },
    {choose: ['取消关注'], asks: {'/project/mark': {projectId: 9004, markFlag: false}}},
    {
      choose: ['活动测算', 'fill:请输入=1.5', '测算'],
      asks: {'/project/activity/calculate': {projectId: 9004, dailyCost: 15_000}},
      shows: ['1.20万'],
    },
    {
      choose: ['fill:请输入=', 'fill:请输入=3', '测算'],
      asks: {'/project/activity/calculate': {projectId: 9004, dailyCost: 30_000}},
      shows: ['2.40万'],
    },
    {
      page: 'ka/ProjectDynamics',
      params: {companyId: 5001, companyName: '晨光美妆'},
      choose: ['展开'],
      asks: {[CUSTOMERS]: {filter: {projectId: 9007, companyIdList: [5001]}}},
      reads: [
        '产品任务学习激励618专项简介品牌Merrin五月冲量周期：05-01~05-31',
        '618客户激励关联组：晨光关联组周期：05-10~06-18美妆沙龙上海集团：晨光集团周期：05-01~05-14',
        '618大促周期：05-20~06-18消耗0元消耗环比--',
      ],
    },
    {choose: ['产品'], asks: {'/project/customer_analyze/list': {companyId: 5001, type: [2]}}},
    {choose: ['全部', '账户激励赛'], asks: {'/project/detail': {projectId: '9003'}}},
  ],
);

it('shows a salesperson her own customers, and in projects those of her group', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await makeChoices(phone, [
    {choose: ['客户'], asks: {[COSTS]: {sales_id: 1000011}}, shows: ['个人数据', '晨光美妆']},
    {
      page: 'ka/ProjectDetail',
      params: {projectId: 9001},
      choose: ['部门：请选择部门', '美妆组', '确定'],
      asks: {[CUSTOMERS]: {filter: {departmentId: 120311}}},
      shows: ['晨光日化'],
      hides: ['味来食品'],
      reads: [
        '晨光美妆600012,920.00万+21.67%5001晨光美妆晨光集团护肤效果直客头部晨光日化60101732.35万+22.06%5002晨光日化晨光集团彩妆品牌直客腰部',
      ],
    },
    {choose: ['相关文档'], asks: {'/project/result/list': {projectId: '9001'}}, shows: ['激励规则']},
  ]);
});
