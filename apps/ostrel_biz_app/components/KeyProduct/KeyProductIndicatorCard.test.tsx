import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen, within} from '@testing-library/react';
import {Dialog} from 'vantel';
import {beforeEach, expect, it, vi} from 'vitest';
import {bizAnalysisApi} from '../../api/operations';
import {store} from '../../store';
import {BizWeek, type WeekStart} from '../../store/bizWeek';
import {defaultContextVal} from '../../store/context';
import {KeyProductIndicatorCard} from './KeyProductIndicatorCard';

const answers: Readonly<Record<string, object>> = {
  pay_roi: {
    data: 4_062_500,
    items: {cost_penetration: {data: 17, chain_diff: -3.57}, group_count: {data: 2}},
  },
  roi2: {
    data: 810_000,
    items: {
      roi2_author_penetration: {data: 24, chain_diff: 2},
      arpu: {data: 1},
      roi2_arpu: {data: 900, chain_ratio: 12},
    },
  },
  minigame: {data: 30_000, items: {close_loop_cost: {data: 20_000, proportion: 66}}},
  playlet: {data: 40_000, items: {non_close_loop_cost: {data: 10_000, proportion: 25}}},
  brand_grass_bid: {data: 50_000, items: {group_count: {data: 3, chain_diff: 1}, arpu: {data: 700}}},
  brand_grass_treaty: {data: 0},
  self_close_loop_ec_roi_2: {
    data: 60_000,
    items: {self_cost_proportion: {data: 30, chain_diff: 4}, company_count: {data: 8, chain_diff: 3}},
  },
};
const ask = vi.fn();
beforeEach(() => {
  vi.setSystemTime(new Date(2024, 4, 15, 15, 35));
  ask.mockReset().mockImplementation(async (_operation, {module}) => {
    if (!answers[module]) throw new Error('offline');
    return {data: answers[module]};
  });
  vi.spyOn(bizAnalysisApi.getSendProductDetailsForIndex.backend, 'send').mockImplementation(ask);
});

const card = (businessLines: readonly string[] = [], startOfWeek: WeekStart = 15) => {
  const week = {startOfWeek, bizWeekIns: new BizWeek({startOfWeek})};
  const contextVal = {...defaultContextVal, departmentId: 7, businessLines, ...week};
  return <KeyProductIndicatorCard contextLoading={false} contextVal={contextVal} />;
};
const ecology = ['BIZ_ECOLOGY'];
const inApp = {
  wrapper: ({children}: {children?: React.ReactNode}) => <InHost app={store}>{children}</InHost>,
};
const reads = (text: string) =>
  vi.waitFor(() => expect(screen.getByTestId('重点关注指标').textContent).toBe(text));

it('shows the products of the business line, also while one is missing', async () => {
  const {rerender} = render(card(), inApp);
  await reads(
    [
      '重点关注指标05-10 ~ 05-14',
      '闭环支付ROI406.25万消耗渗透17%-3.57pp集团数20',
      '闭环ROI281万主播渗透率24%+2ppARPU900元+12%',
      '赛道小游戏3万闭环2万 (66%)非闭环0元 (0%)',
      '赛道短剧4万闭环0元 (0%)非闭环1万 (25%)',
      '非闭环SDK--',
      '竞价种草竞价5万集团数3+1ARPU700元--',
      '品牌种草合约0元集团数00ARPU0元--',
      '敬请期待',
    ].join(''),
  );
  expect(ask.mock.calls[0]?.[1]).toEqual({
    dept_id: 7,
    module: 'pay_roi',
    period_type: 15,
    this_period_start_date: '2024-05-10',
    this_period_end_date: '2024-05-14',
    last_period_start_date: '2024-05-03',
    last_period_end_date: '2024-05-07',
    trend_start_date: '2024-03-08',
    trend_end_date: '2024-05-14',
  });
  rerender(card(ecology));
  await reads('重点关注指标05-10 ~ 05-14闭环电商ROI26万消耗占比30%+4pp公司数8+3敬请期待');
  const tell = vi.spyOn(Dialog, 'alert').mockReturnValue(undefined as never);
  fireEvent.click(screen.getByText('消耗占比'));
  expect(tell.mock.lastCall).toMatchObject([{content: expect.stringMatching(/^消耗占比 = /)}]);
});

it('keeps the chosen weeks until a scope comes whose weeks are others, and chosen months also then', () => {
  const {rerender} = render(card(ecology), inApp);
  const period = () => within(screen.getByTestId('重点关注指标')).getByText(/ ~ /);
  const choose = (...steps: readonly string[]) => {
    fireEvent.click(period());
    for (const step of [...steps, '确定']) fireEvent.click(screen.getByText(step));
  };
  const seen: (string | null)[] = [];
  const see = () => void seen.push(period().textContent);
  choose('05-03~05-09');
  see();
  rerender(card(ecology, 11));
  see();
  choose('按月');
  see();
  rerender(card(ecology));
  see();
  expect(ask.mock.lastCall?.[1]).toMatchObject({period_type: 2, this_period_start_date: '2024-05-01'});
  expect(seen).toEqual(['05-03 ~ 05-09', '05-13 ~ 05-14', '05-01 ~ 05-14', '05-01 ~ 05-14']);
});
