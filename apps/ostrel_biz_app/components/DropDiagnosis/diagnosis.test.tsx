import {act, fireEvent, render, screen} from '@testing-library/react';
import {Clipboard} from '@library/common/nativeServices';
import appEventBus from '@library/core/eventBus';
import {beforeEach, expect, it, vi} from 'vitest';
import {Provider} from 'vantel';
import {EDiagnoseTypeEnum, type PlanDiagnoseResult} from '../../api/diagnosis';
import {bizAnalysisApi} from '../../api/operations';
import {store} from '../../store';
import {diagnosisRows, targetOf} from './conclusion';
import {diagnose} from './result/cache';
import {resultText} from './result/copyText';
import {DiagnosisResultDrawer} from './result/DiagnosisResultDrawer';
import {DiagnosisTableDrawer} from './table/DiagnosisTableDrawer';
import {flatten, getAllExpandKeys, toggled} from './table/tree';

const asked = vi.fn();
beforeEach(() => {
  asked.mockReset();
  vi.spyOn(bizAnalysisApi.getDiagnoseConclusion.backend, 'send').mockImplementation(asked);
});

const account = {type: EDiagnoseTypeEnum.account, id: 7, name: '远山汽车'};
const plan = {type: EDiagnoseTypeEnum.plan, id: 9, name: '试驾预约'};

it('copies an account with its figures in columns', () => {
  const result = {
    company_name: '远山汽车',
    company_id: 5004,
    sales_name: '赵敏',
    conclusions: ['消耗下降', ''],
    adv_data: [
      {key: 'cost', type_key: 1, text: '消耗', data: 100_000, format_type: 3, ratio: -12.5},
      {type_key: 1, text: '没有名字', data: 1, format_type: 2},
      {key: 'balance', type_key: 1, text: '余额', data: null, format_type: 3, ratio: 999_999_999_900},
      {key: 'cvr', type_key: 3, text: '转化率', data: 0.1234, format_type: 14},
    ],
  };
  expect(resultText(account, {kind: 'account', result}, '2024-05-15').split('\n')).toEqual([
    '账号\t远山汽车（7）',
    '',
    '所属公司\t远山汽车（5004）',
    '所属集团\t--',
    '所属销售\t--',
    '',
    '💡 诊断结论',
    '📌 消耗下降',
    '📌 ',
    '',
    '📊 账户数据',
    '指标名称\t数据\t对比周期环比',
    '📌 核心指标',
    '消耗\t10万\t-12.50%',
    '余额\t--\t上周期无数据',
    '📌 素材指标',
    '转化率\t12.34%\t0.00%',
    '2024-05-15与其前一天的数据对比，素材指标为近7日数据',
  ]);
});

it.each<[string, PlanDiagnoseResult, string[]]>([
  ['nothing', {}, ['', '✏️ 操作日志', '计划在时间段内无重点操作，操作影响可先忽略']],
  [
    'conclusions, a log without its period, and a funnel',
    {
      conclusions: [
        {type_name: '预算', status_code: 1, status_name: '异常', summary: '已用完', details: ['提高预算']},
        {type_name: '出价', status_code: 2, status_name: '正常'},
      ],
      op_log: [{key: '修改预算', text: '200'}],
      op_log_start_time: '05-09',
      funnel_steps: [{text: '召回', ratio: 45.5}],
      funnel_steps_start_time: '05-14',
      funnel_steps_end_time: '05-15',
      predict_data: [
        {text: '消耗', data: 20_000, format_type: 3},
        {text: '点击', data: 5, format_type: 99},
      ],
    },
    [
      ['', '💡 诊断结论', '预算-异常', '结论：已用完', '说明：', '📌 提高预算', '', '出价-正常'],
      ['', '✏️ 操作日志', '➢ 修改预算：200'],
      ['', '⏳ debug流量漏斗', '消耗\t点击', '2万\t\t5'],
      ['', 'debug漏斗\t通过率\t标准值', '召回\t45.50%\t--', '05-14 ~ 05-15的数据'],
    ].flat(),
  ],
])('copies a plan with %s', (_name, result, lines) => {
  const text = resultText(plan, {kind: 'plan', result}).split('\n');
  const owners = ['所属账户\t--（--）', '所属公司\t--（--）', '所属集团\t--', '所属销售\t--'];
  expect(text.slice(0, 6)).toEqual(['计划(广告)\t试驾预约', '', ...owners]);
  expect(text.slice(6)).toEqual(lines);
});

it('lists open branches below their parents, whatever order they come in', () => {
  const [far, near] = [
    {name: '远山', diff: -3, ratio: -75, child: [{id: 1, name: 'A', diff: -3, ratio: -75, child: null}]},
    {name: '味来', diff: -1, ratio: -20, child: [{id: 2, name: 'B', diff: -1, ratio: -20}]},
  ];
  const rows = diagnosisRows([far, near]);
  const seen = (open: readonly string[], among = rows) =>
    flatten(among, open, 'key').map(({name, _level, _path}) => `${_level} ${name} ${_path.join('.')}`);
  expect(seen(getAllExpandKeys(rows))).toEqual(['0 远山 0', '1 A 0.0', '0 味来 1', '1 B 1.0']);
  const open = toggled([], rows[0]?.key ?? '');
  expect(seen(open, diagnosisRows([near, far]))).toEqual(['0 味来 0', '0 远山 1', '1 A 1.0']);
  expect(toggled(['a', 'b', 'a'], 'a')).toEqual(['b', 'a']);
  const nameless = diagnosisRows([
    {...far, name: ''},
    {...near, name: ''},
  ]);
  expect(seen([nameless[1]?.key ?? ''], nameless)).toEqual(['0 -- 0', '0 -- 1', '1 B 1.0']);
});

it('asks again after two minutes, and keeps nothing for the next user', async () => {
  vi.useFakeTimers();
  asked.mockResolvedValue({data: {group_name: '远山集团'}});
  await diagnose(account);
  await diagnose({...account, name: '另一个'});
  await diagnose({...account, id: 8});
  vi.advanceTimersByTime(119_999);
  await diagnose(account);
  expect(asked).toHaveBeenCalledTimes(3);
  vi.advanceTimersByTime(1);
  await diagnose(account);
  expect(store.getState().DataBoard.diagnoseOfAccounts.map(({id, name}) => `${id} ${name}`)).toEqual([
    '7 另一个',
    '8 远山汽车',
    '7 远山汽车',
  ]);

  appEventBus.resetStore();
  expect(store.getState().DataBoard.diagnoseOfAccounts).toEqual([]);
});

it("never shows one target's diagnosis under another, and offers a retry", async () => {
  const answers: ((answer: object | undefined) => void)[] = [];
  asked.mockImplementation(() => new Promise(resolve => answers.push(data => resolve({data}))));
  const drawer = (item: typeof account | typeof plan) => (
    <Provider>
      <DiagnosisResultDrawer visible item={item} onClose={() => {}} />
    </Provider>
  );
  const {rerender} = render(drawer(account));
  rerender(drawer(plan));
  await act(async () => answers[0]?.({group_name: '账户的集团'}));
  expect([screen.queryByText('账户的集团'), screen.queryByText('复制')]).toEqual([null, null]);
  expect(store.getState().DataBoard.diagnoseOfAccounts).toHaveLength(1);

  await act(async () => answers[1]?.(undefined));
  await screen.findByText('查询超时，请刷新重试');
  fireEvent.click(screen.getByText('重试'));
  await act(async () => answers[2]?.({group_name: '计划的集团'}));
  await screen.findByText('计划的集团');
});

it('shows no old diagnosis while a target that is opened again is diagnosed anew', async () => {
  vi.useFakeTimers({toFake: ['Date']});
  const answers: ((answer: object) => void)[] = [];
  asked.mockImplementation(() => new Promise(resolve => answers.push(data => resolve({data}))));
  const drawer = (visible: boolean) => (
    <Provider>
      <DiagnosisResultDrawer visible={visible} item={{...account, id: 8}} onClose={() => {}} />
    </Provider>
  );
  const {rerender} = render(drawer(true));
  await act(async () => answers[0]?.({group_name: '先前的集团'}));
  await screen.findByText('先前的集团');
  rerender(drawer(false));
  vi.advanceTimersByTime(120_000);
  rerender(drawer(true));
  expect(screen.queryByText('先前的集团')).toBeNull();
  await act(async () => answers[1]?.({group_name: '现在的集团'}));
  await screen.findByText('现在的集团');
});

it.each([
  [
    account,
    {adv_id: 7},
    ['down-arrow', 'up-arrow'],
    {
      company_name: '远山汽车',
      company_id: 5004,
      group_name: '远山集团',
      sales_name: '赵敏',
      sales_id: 1000014,
      conclusions: ['消耗下降', null],
      need_focus_tag: ['消耗', null],
      adv_data: [
        {key: 'cost', type_key: 1, text: '消耗', data: 100_000, format_type: 3, ratio: -12.5},
        {key: 'balance', type_key: 2, text: '余额', data: 5, format_type: 3, ratio: 999_999_999_900},
        {key: 'click', type_key: 2, text: '点击', data: 8, format_type: 2, ratio: 4},
      ],
    },
    '账号：7复制所属公司远山汽车（5004）所属集团远山集团所属销售赵敏(1000014)💡 诊断结论📌 消耗下降📉 待关注指标❗消耗📊 账户数据指标名称数据对比周期环比📌 核心指标消耗10万12.50%📌 基础指标余额5元上周期无数据点击84.00%2024-05-15与其前一天的数据对比，素材指标为近7日数据',
  ],
  [
    plan,
    {ad_id: 9},
    [],
    {
      account_name: '远山汽车',
      account_id: 7,
      company_name: '远山',
      company_id: 5004,
      ad_status: ['预算已用完', null],
      conclusions: [
        {
          type_name: '预算',
          status_code: 1,
          status_name: '异常',
          summary: '已用完',
          details: ['提高预算', null],
        },
        {type_name: '出价', status_code: 2, status_name: '正常', details: []},
      ],
      op_log: [{key: '修改预算', text: '200'}],
      op_log_start_time: '05-09',
      op_log_end_time: '05-15',
      funnel_steps: [
        {text: '召回', ratio: 45.5, data: 60},
        {text: '粗排', ratio: null},
      ],
      funnel_steps_start_time: '05-14',
      funnel_steps_end_time: '05-15',
      predict_data: [{text: '预估消耗', data: 20_000, format_type: 3}],
    },
    '计划(广告)：试驾预约复制所属账户远山汽车（7）所属公司远山（5004）所属集团--所属销售--🔍 计划状态➢ 预算已用完💡 诊断结论预算-异常结论：已用完说明：📌 提高预算出价-正常✏️ 操作日志🔗05-09 ~ 05-15的操作日志➢ 修改预算：200⏳ debug流量漏斗预估消耗2万debug漏斗通过率标准值召回45.50%60.00%粗排----05-14 ~ 05-15的数据',
  ],
])(
  'shows the diagnosis of $name whole, and says whether it was copied',
  async (item, fields, arrows, result, text) => {
    vi.setSystemTime(new Date(2024, 4, 15, 15, 35));
    asked.mockResolvedValue({data: result});
    const copy = vi.spyOn(Clipboard, 'setString').mockResolvedValueOnce(undefined as never);
    copy.mockRejectedValueOnce(new Error('refused'));
    await act(
      async () =>
        void render(
          <Provider>
            <DiagnosisResultDrawer visible item={item} onClose={() => {}} />
          </Provider>,
        ),
    );
    expect(asked.mock.lastCall?.[1]).toEqual(fields);
    for (const told of ['复制成功', '复制失败请重试']) {
      await act(async () => void fireEvent.click(screen.getByText('复制')));
      screen.getByText(told);
    }
    expect(copy.mock.lastCall?.[0]).toContain(item.name);
    expect(document.body.textContent).toContain(text);
    const drawn = document.querySelectorAll('[data-icon$="-arrow"]');
    expect(Array.from(drawn, one => one.getAttribute('data-icon'))).toEqual(arrows);
  },
);

it('opens a branch of the table by its arrow or its name, and diagnoses what is in it', () => {
  const child = [
    {
      id: 7,
      name: '远山汽车',
      diff: -280_000,
      ratio: -70,
      child: [{id: 9, name: '试驾预约', diff: -40_000, ratio: -5}],
    },
    {id: 8, name: '远山租车', diff: 20_000, ratio: 3},
    {id: 10, name: '远山客车', diff: -40_000, ratio: -2},
  ];
  const rows = diagnosisRows([{name: '远山集团', diff: -300_000, ratio: -75, child}]);
  const onDiagnose = vi.fn();
  render(
    <Provider>
      <DiagnosisTableDrawer visible rows={rows} onDiagnose={onDiagnose} onClose={() => {}} />
    </Provider>,
  );
  fireEvent.click(screen.getByLabelText('展开'));
  fireEvent.click(screen.getByText('远山汽车'));
  expect(document.body.textContent).toContain(
    '掉量集团1个掉量账户2个掉量金额30万集团-账户-计划环比差值环比1远山集团-30万-75.00%户远山汽车-28万-70.00%广试驾预约-4万-5.00%户远山租车+2万+3.00%',
  );
  for (const mark of screen.getAllByLabelText(/^诊断/)) fireEvent.click(mark);
  expect(onDiagnose.mock.calls.map(([row]) => targetOf(row))).toEqual([
    account,
    plan,
    {...account, id: 8, name: '远山租车'},
    {...account, id: 10, name: '远山客车'},
  ]);
});
