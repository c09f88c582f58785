import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ComponentType} from 'react';
import {Dialog} from 'vantel';
import {expect, it, vi} from 'vitest';
import {bizAnalysisApi, selfServiceBizApi} from '../api/operations';
import {store} from '../store';
import {businessLineTags} from '../store/businessLines';
import {defaultContextVal} from '../store/context';
import {dataBoardActions} from '../store/dataBoard';
import {departmentActions} from '../store/departments';
import {AchievementBoardCard} from './AchievementBoard/AchievementBoardCard';
import {FestivalStrip} from './ConsumeBoard/FestivalStrip';
import {DropDiagnosisCard} from './DropDiagnosis/DropDiagnosisCard';
import {GoldCoinCard} from './GoldCoinCard';
import {HourlyConsumeTrend} from './leader/HourlyConsumeTrend';
import {LeaderAchievementBoardCard} from './leader/LeaderAchievementBoardCard';
import {LeaderConsumeBoardCard} from './leader/LeaderConsumeBoardCard';
import {SendProductCard} from './SendProduct/SendProductCard';
import type {BizCardProps} from './withContext';

type Case = {
  name: string;
  Card: ComponentType<BizCardProps>;
  line?: keyof typeof businessLineTags;
  scope: {departmentId: number} | {employeeId: number};
  answers: Readonly<Record<string, object>>;
  /** All its texts. */
  reads: string;
  /** What it asks for again in a new hour. */
  live?: readonly string[];
  /** How far its bars and their marks of time go. */
  bars?: readonly string[];
  /** How the explanations of its figures begin. */
  explains?: readonly string[];
  /** The pages that open when these texts are pressed. */
  opens?: Readonly<Record<string, object>>;
};

const department = {departmentId: 7};
const salesperson = {employeeId: 9};

const reached = {
  progress_info: {
    perf_cost: 63_700_000,
    perf_cost_limit: 3_000_000,
    target_perf_cost: 150_000_000,
    progress: 42,
  },
  time_progress: 45,
  perf_cost_date: '2024-05-14',
  predict_info: {
    EXIST_PERFORMANCE: 63_700_000,
    predict_bid_perf_cost: 20_000_000,
    predict_brand_perf_cost: 3_000_000,
    predict_corrib_perf_cost: -5,
    predict_opportunity_perf_cost: 1_000_000,
  },
};
const parts = {
  items: [
    {
      name: '中国销售-行业一部',
      perf_cost: 52_500_000,
      chain_ratio: 25,
      year_ratio: -4,
      managerId: 1,
      managerName: '林青',
    },
    {name: '中国销售-行业二部', perf_cost: 11_200_000, chain_ratio: -3.5},
  ],
  progress: {
    perf_cost: 63_700_000,
    target_cost: 150_000_000,
    cost_progress: 42,
    time_progress: 45,
    time_progress_diff: -3,
  },
};

it.each<Case>([
  {
    name: 'coins',
    Card: GoldCoinCard,
    line: 'CSM_OR_SELF_VIRTUAL_DEPT',
    scope: salesperson,
    answers: {
      '/gold_coin/index': {
        monthReceivedGolds: 120,
        goldRank: 2,
        claimableGoldCnt: 30,
        todayFinishTaskGoldCnt: 14,
        taskCompletionRate: 60,
      },
    },
    reads: '本月完成金币数15:35120已领金币小组排名: 2待领取: 30今日金币: 14任务完成率: 60%',
    live: ['/gold_coin/index'],
  },
  {name: 'no coins to others', Card: GoldCoinCard, scope: salesperson, answers: {}, reads: ''},
  {name: 'no sold products to others', Card: SendProductCard, scope: department, answers: {}, reads: ''},
  {
    name: 'performance and prediction',
    Card: AchievementBoardCard,
    scope: department,
    answers: {
      '/perf/progress': {industry: reached, self: {}, oppo_strategy_type: 1, bid_strategy_type: 2},
    },
    reads:
      '业绩进度本月本季度详情6,370.00万截至05-14目标 1.5亿业绩进度 42%时间进度 45%预估业绩8,770.00万已有业绩6,370.00万预估竞价2,000.00万待消耗品牌300.00万待结算Corrib--靠谱品牌商机100.00万',
    bars: ['42%', '45%'],
    explains: ['基于部门历史', '已下单未消耗', '近7天已发布', '阶段为60%'],
    opens: {
      详情: {appKey: 'ka', routeName: 'DailyAnalysis', params: {dept_id: 7}},
      靠谱品牌商机: {
        appKey: 'opportunity_app',
        routeName: 'OpportunityList',
        params: {
          budget_start_date: new Date(2024, 4, 1),
          budget_end_date: new Date(2024, 4, 31, 23, 59, 59, 999),
        },
      },
      待消耗品牌: {params: {url: expect.stringMatching(/type_code=brand_order.*dept_id=7/)}},
    },
  },
  {
    name: 'performance up to a limit',
    Card: AchievementBoardCard,
    line: 'CSM_OR_SELF_VIRTUAL_DEPT',
    scope: salesperson,
    answers: {
      '/perf/progress': {
        industry: {},
        self: {...reached, progress_info: {perf_cost: 63_700_000, perf_cost_limit: 3_000_000, progress: 0}},
      },
    },
    reads: '业绩进度本月本季度详情300.00万（封顶）截至05-14不封顶: 6,370.00万目标 --业绩进度 --时间进度 45%',
    bars: ['45%'],
    opens: {详情: {appKey: 'ka', routeName: 'DailyAnalysis', params: {sales_id: 9}}},
  },
  {
    name: 'the performance of departments',
    Card: LeaderAchievementBoardCard,
    scope: department,
    answers: {'/perf/departments': parts},
    reads:
      '业绩看板本月部门业绩趋势部门业绩消耗环比负责人行业一部5,250万+25.00%林青行业二部1,120万-3.50%--中国销售6,370万目标业绩 1.50亿业绩进度 42%较时间-3pp',
    bars: ['42%', '45%'],
  },
  {
    name: 'the performance of the ecology',
    Card: LeaderAchievementBoardCard,
    line: 'BIZ_ECOLOGY',
    scope: department,
    answers: {'/perf/departments': {...parts, progress: {perf_cost: 63_700_000, cost_progress: 0}}},
    reads:
      '业绩看板本月单双计业绩趋势维度业绩消耗环比同比行业一部5,250万+25.00%-4.00%行业二部1,120万-3.50%--中国销售6,370万目标业绩 未录入业绩进度 --较时间--',
  },
  {
    name: 'the consumption of departments',
    Card: LeaderConsumeBoardCard,
    scope: department,
    answers: {
      '/cost/realtime/dimension': {
        items: [{name: '中国销售-行业一部', cost: 2_023_500, ratio: 7, managerId: 1, managerName: '林青'}],
      },
      '/cost/realtime/index': {
        total_cost: 2_123_500,
        today_active_count: 4,
        total_cost_diff_ratio: -6.66,
        cost_items: [{name: '竞价', cost: 1_700_000, ratio: 3}],
      },
    },
    reads:
      '实时消耗15:35详情212.35万环比-6.66%活跃客户4竞价170.00万+3.00%部门投放形式小时级趋势部门今日消耗环比负责人行业一部202万+7.00%林青',
    live: ['/cost/realtime/dimension', '/cost/realtime/index'],
  },
  {
    name: 'a festival',
    Card: FestivalStrip,
    scope: department,
    answers: {
      '/festival/realtime': {
        festival_name: '618',
        total_cost: 11_220_000,
        progress: 56.1,
        progress_lower: true,
      },
    },
    reads: '618消耗1,122万目标进度56%慢于时间查看',
    live: ['/festival/realtime'],
    opens: {
      查看: {
        appKey: 'ka',
        routeName: 'DailyAnalysis',
        params: {dept_id: 7, _id: 'festival-promotion', from: 'homePageRealTimeCost'},
      },
    },
  },
  {
    name: 'that no group spends less',
    Card: DropDiagnosisCard,
    scope: department,
    answers: {'/diagnose/groups': {}},
    reads: '实时掉量诊断每小时更新暂无掉量集团',
    live: ['/diagnose/groups'],
  },
  {
    name: 'each hour',
    Card: context => <HourlyConsumeTrend {...context} hasTypes />,
    scope: department,
    answers: {
      '/cost/realtime/trend': {
        legend_list: [
          {key: 'today', name: '今日'},
          {key: 'yesterday', name: '昨日'},
        ],
      },
    },
    reads: '看实时今日消耗昨日消耗',
    live: ['/cost/realtime/trend'],
  },
  {
    name: 'groups that spend less',
    Card: DropDiagnosisCard,
    scope: department,
    answers: {
      '/diagnose/groups': {
        group_list: [
          {
            name: '远山集团',
            diff: -300_000,
            ratio: -75,
            child: [
              {
                id: 70004,
                name: '远山汽车',
                diff: -280_000,
                ratio: -70,
                child: [{id: 9, name: '试驾预约', diff: -40_000, ratio: -1200}],
              },
            ],
          },
          {name: '味来集团', diff: -120_000, ratio: -20, child: null},
        ],
      },
    },
    reads:
      '实时掉量诊断每小时更新展开2个集团消耗下降远山集团、味来集团查看更多1远山集团-30万(-75.00%)账远山汽车-28万-70.00%诊断广试驾预约-4万上周期无数据2味来集团-12万(-20.00%)',
    live: ['/diagnose/groups'],
  },
])(
  'shows $name',
  async ({Card, line, scope, answers, reads, live = [], bars = [], explains = [], opens = {}}) => {
    vi.useFakeTimers({now: new Date(2024, 4, 15, 15, 35), toFake: ['Date']});
    let asked: {path: string; fields: object}[] = [];
    const send = async ({path}: {path: string}, fields: object) => {
      asked.push({path, fields});
      return {data: answers[path]};
    };
    for (const {backend} of [bizAnalysisApi.getCostIndex, selfServiceBizApi.getGoldCoin])
      vi.spyOn(backend, 'send').mockImplementation(send as never);
    const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
    vi.stubGlobal('IntersectionObserver', ResizeObserver);
    store.dispatch(departmentActions.updateDepartmentParams(scope));
    store.dispatch(departmentActions.updateDepartmentText('中国销售'));
    store.dispatch(dataBoardActions.updateRefreshTag());
    const contextVal = {...defaultContextVal, ...scope, businessLines: line ? [line] : []};
    const {container} = render(
      <InHost app={store}>
        <Card contextLoading={false} contextVal={contextVal} />
      </InHost>,
    );
    await vi.waitFor(() => expect(container.textContent).toBe(reads));
    const drawn = container.querySelectorAll<HTMLElement>('[style*="%"]');
    const lengths = Array.from(drawn, ({style}) => style.left || style.width);
    expect(lengths.filter(length => /^\d\d%$/.test(length))).toEqual(bars);
    const own = 'employeeId' in scope ? {sales_id: 9} : {dept_id: 7};
    expect(asked).toEqual(Object.keys(answers).map(path => ({path, fields: expect.objectContaining(own)})));

    asked = [];
    vi.setSystemTime(new Date(2024, 4, 15, 16, 5));
    await act(async () => void store.dispatch(dataBoardActions.updateRefreshTag()));
    expect(asked.map(({path}) => path)).toEqual(live);

    const tell = vi.spyOn(Dialog, 'alert').mockReturnValue(undefined as never);
    const marks = container.querySelectorAll('[data-icon=question-outline]');
    if (explains.length > 0) for (const mark of marks) fireEvent.click(mark);
    expect(tell.mock.calls).toMatchObject(
      explains.map(text => [{content: expect.stringMatching(`^${text}`)}]),
    );

    for (const [text, page] of Object.entries(opens)) {
      fireEvent.click(screen.getByText(text));
      expect(open.mock.lastCall?.[0]).toMatchObject(page);
    }
  },
);
