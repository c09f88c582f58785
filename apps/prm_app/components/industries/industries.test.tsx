import {appStorage} from '@library/common/session';
import {act, fireEvent, render, renderHook, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {beforeEach, expect, it, vi} from 'vitest';
import {channelMetricsApi, type SortedIndustryQuery} from '../../api';
import {toNode} from '../home/departments';
import {IndustryPicker} from './IndustryPicker';
import type {IndustryPath} from './selection';
import {type IndustryOptionsQuery, useIndustryOptions} from './useIndustryOptions';

const industry = (value: number, label: string, level = 1) => ({value, label, level});
const [beauty, food, skin, makeUp] = [
  industry(1, '美妆'),
  industry(2, '食品'),
  industry(11, '护肤', 2),
  industry(12, '彩妆', 2),
];
const answerOf = (...all: {value: number; label: string}[]) => ({
  dataList: all.map(({value, label}) => ({industryId: value, industryName: label})),
});
const everything = async ({firstIndustryId}: SortedIndustryQuery) =>
  firstIndustryId
    ? answerOf(...(firstIndustryId === beauty.value ? [skin, makeUp] : []))
    : answerOf(beauty, food);

const KEY = 'prm_app_TEST_INDUSTRY';
const spy = () => vi.spyOn(channelMetricsApi, 'getSortedIndustry').mockImplementation(everything);
let ask: ReturnType<typeof spy>;
beforeEach(() => {
  ask = spy();
});

const of = (departmentId: number): IndustryOptionsQuery => ({
  storageKey: 'prm_app_TEST',
  departmentList: [toNode({departmentId, departmentShowName: '渠道', level: 1})],
  dateDimension: 'LAST_7_DAYS',
});
const start = (options = of(1)) => renderHook(useIndustryOptions, {initialProps: options});
type Started = ReturnType<typeof start>['result'];
const settled = (result: Started) => vi.waitFor(() => expect(result.current.industryLoading).toBe(false));
const stored = async () => JSON.parse((await appStorage.getItem(KEY)) ?? 'null') as unknown;

it.each<[what: string, stored: unknown, kept: IndustryPath[]]>([
  ['a path that there still is', [[beauty, skin]], [[beauty, skin]]],
  ['the first level alone where the second is gone', [[beauty, industry(13, '香水', 2)]], [[beauty]]],
  [
    'it once for two that are gone',
    [
      [beauty, industry(13, '香水', 2)],
      [beauty, industry(14, '美甲', 2)],
    ],
    [[beauty]],
  ],
  [
    'only what is left of the second level',
    [
      [beauty, industry(13, '香水', 2)],
      [beauty, skin],
    ],
    [[beauty, skin]],
  ],
  ['nothing of an industry that is gone', [[industry(3, '汽车')], [food]], [[food]]],
  ['nothing that an older version wrote', {industry: 1}, []],
  ['no path without an id', [[{label: '美妆'}], [], 'x'], []],
])('keeps %s', async (_what, before, kept) => {
  await appStorage.setItem(KEY, JSON.stringify(before));
  const {result} = start();
  await settled(result);
  expect(result.current.selectedIndustryList).toEqual(kept);
  expect(await stored()).toEqual(kept);
});

it('starts with what its card wants, and never again', async () => {
  const onSetDefault = vi.fn<NonNullable<IndustryOptionsQuery['onSetDefault']>>((_stored, [first]) =>
    first ? [[first]] : [],
  );
  const {result, rerender} = start({...of(1), onSetDefault});
  await settled(result);
  expect(result.current.selectedIndustryList).toEqual([[beauty]]);
  ask.mockResolvedValue(answerOf(food));
  rerender({...of(2), onSetDefault});
  expect(result.current.industryLoading).toBe(true);
  await settled(result);
  expect(result.current.selectedIndustryList).toEqual([]);
  expect(onSetDefault).toHaveBeenCalledOnce();
});

it("takes neither a former department's late answer nor an older choice for the newest", async () => {
  const answers: ((answer: ReturnType<typeof answerOf>) => void)[] = [];
  ask.mockImplementation(async () => new Promise(resolve => answers.push(resolve)));
  const {result, rerender} = start();
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  rerender(of(2));
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  act(() => result.current.onSelectedIndustryListChange([[beauty]]));
  answers[1]?.(answerOf(food));
  await settled(result);
  await act(async () => answers[0]?.(answerOf(beauty)));
  expect(result.current.industryOptions.map(({label}) => label)).toEqual(['食品']);
  expect(result.current.selectedIndustryList).toEqual([[beauty]]);
  expect(await stored()).toEqual([[beauty]]);
});

it.each([
  ['the first level', undefined],
  ['a second level', beauty.value],
])(
  'leaves the choice as it is when %s is lost, and loads that when the picker opens',
  async (_what, lost) => {
    await appStorage.setItem(KEY, JSON.stringify([[beauty, skin]]));
    ask.mockImplementation(async query => {
      if (query.firstIndustryId === lost) throw new Error('offline');
      return everything(query);
    });
    const {result} = start();
    await settled(result);
    expect(result.current.selectedIndustryList).toEqual([[beauty, skin]]);
    expect(await stored()).toEqual([[beauty, skin]]);

    ask.mockImplementation(everything);
    await act(async () => result.current.updateIndustryOptions(beauty.value));
    await settled(result);
    expect(result.current.industryOptions[0]?.children.map(({label}) => label)).toEqual(['护肤', '彩妆']);
  },
);

it('chooses one industry of either level, or all, and nothing before that is confirmed', async () => {
  function Page() {
    const industries = useIndustryOptions(of(1));
    return (
      <IndustryPicker
        {...industries}
        industry={industries.selectedIndustryList}
        onChange={industries.onSelectedIndustryListChange}
        place={{cardCode: 'x'}}
      />
    );
  }
  render(<Page />, {wrapper: Provider});
  const press = async (text: string) =>
    fireEvent.click((await screen.findAllByText(text)).at(-1) as HTMLElement);
  await press('全部行业');
  await press('美妆');
  await press('护肤');
  expect(screen.queryByText('美妆-护肤')).toBeNull();
  await press('确定');
  await vi.waitFor(() => expect(screen.queryByText('确定')).toBeNull());
  await press('美妆-护肤');
  await press('全部行业');
  await press('确定');
  await vi.waitFor(() => expect(screen.queryByText('美妆-护肤')).toBeNull());
  expect(await stored()).toEqual([[industry(-1, '全部行业')]]);
});
