/*
 * Takes `useConversion` from the button to the outcome on a small page, and checks the requests,
 * the dialogs and the callbacks. `open` replaces the sending with a queue that gives one answer
 * per request. The answers must therefore stand in the order in which the hook asks: the check,
 * the conversion, and then a look at the clue or a second conversion. `press` plays the user in
 * between.
 */
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {usePageNavigation} from '@library/core/navigation';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {Linking} from 'react-native';
import {Button} from 'vantel';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {store} from '../../store';
import {AuthDetailActions} from '../../store/authDetail';
import {useChangesOf} from '../../store/changes';
import {type Convertible, useConversion} from './useConversion';

/**
 * Has all the data the hook asks for, and a status from which it converts. Tests change single
 * fields, such as `provinceId: 0`, which counts as unknown.
 */
const complete: Convertible = {
  clueId: 8001,
  companyName: '小店通',
  provinceId: 44,
  firstIndustryId: 3,
  clueBelongingStatus: 1,
};
/**
 * The status is 200, so only the code in the body marks the refusal. `refusal(-4000)` leaves the
 * body's message empty, which makes the hook use its own text instead of '操作失败'.
 */
const refusal = (code: number, message = '') =>
  new BackendFailure('refused', message || '操作失败', {
    response: {status: 200, statusText: '', headers: {}, data: {code, message}},
  });

/** Answers of the check and of the conversions, in their order. */
function open(clue: Convertible, answers: readonly object[]) {
  // With both texts present, no request for them should take an answer from the queue.
  store.dispatch(AuthDetailActions.receiveWechatShareContent('您好'));
  store.dispatch(AuthDetailActions.receiveMessageShareContent('您好'));
  const sent: object[] = [];
  // A copy, since `shift` empties it and a test still reads `answers.length` afterwards.
  const left = [...answers];
  vi.spyOn(toolkit, 'send').mockImplementation(async (_operation, fields): Promise<any> => {
    sent.push(fields ?? {});
    // An answer may be a promise, which keeps the request open until the test resolves it. An
    // `Error` is thrown, as a failed request would do.
    const answer = await left.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  });
  /** How often each list was asked to load anew, before and after. */
  const changes: number[][] = [];
  const page = {correctInfo: vi.fn(), openOpportunity: vi.fn()};
  function Page() {
    changes.push([useChangesOf('radar'), useChangesOf('clues'), useChangesOf('opportunities')]);
    const {navigateNext} = usePageNavigation<'marketing_tools'>();
    const {showBusinessPrompt, conversionDialog} = useConversion({
      source: '雷达页',
      onStart: () => {},
      ...page,
    });
    return (
      <>
        <Button title="置为商机" onPress={() => showBusinessPrompt(clue)} />
        <Button title="离开" onPress={() => navigateNext({routeName: 'Other'} as never)} />
        {conversionDialog}
      </>
    );
  }
  startHost({Page, Other: () => '另一页'}, store);
  return {sent, page, changes};
}
/**
 * Waits for the text, as the dialogs come up only after an answer.
 */
const press = async (text: string) => fireEvent.click(await screen.findByText(text));

const done = {code: 1, message: '商机已创建，请及时跟进'};

// A row holds the answers, the buttons pressed after the first one, and the fields of each request
// after the check. In 'into his own' the check is refused with -1000, '合并商机' sends `merge: true`,
// and '我知道了' opens the result. The `{}` after the timeout is the look at the clue, which sends the
// id alone.
it.each<[string, readonly object[], readonly string[], readonly object[]]>([
  ['at once', [{code: 1}, done], ['我知道了'], [{merge: false, request: false}]],
  ['into his own', [refusal(-1000), done], ['合并商机', '我知道了'], [{merge: true, request: false}]],
  [
    'although the answer gets lost',
    [{code: 1}, new BackendFailure('timeout', '超时'), {data: {clueBelongingStatus: 3}}],
    ['我知道了'],
    [{merge: false, request: false}, {}],
  ],
  [
    'by a claim',
    [{code: 1}, refusal(-4213, '是否认领？'), done],
    ['认领'],
    [
      {merge: false, request: false},
      {merge: false, request: true},
    ],
  ],
])('makes a clue an opportunity %s, and opens that', async (_how, answers, presses, conversions) => {
  const {sent, page, changes} = open(complete, answers);
  await press('置为商机');
  for (const text of presses) await press(text);
  await waitFor(() => expect(page.openOpportunity).toHaveBeenCalledWith(8001));
  expect(sent).toEqual([{clueId: 8001}, ...conversions.map(fields => ({clueId: 8001, ...fields}))]);
  // Compares the last render with the first. The counts need only have grown, so a list may be
  // asked to load more than once.
  expect(changes.at(-1)?.every((count, at) => count > (changes[0]?.[at] ?? 0))).toBe(true);
});

it.each<[string, Convertible, readonly object[], string, string]>([
  [
    'too little is known',
    {...complete, provinceId: 0},
    [],
    '客户资料填写不完整，暂不可置为商机',
    '填写客户资料',
  ],
  ['it is somebody else’s', complete, [refusal(-1001)], '该线索的公司已被他人置为商机', '修改客户资料'],
  [
    'it is refused without a text',
    complete,
    [{code: 1}, refusal(-4000)],
    '无法创建商机，请确认所填写客户信息是否正确',
    '修改客户资料',
  ],
])('leads to the customer’s data when %s', async (_why, clue, answers, text, button) => {
  const {sent, page} = open(clue, answers);
  await press('置为商机');
  await screen.findByText(text);
  // One request per answer: none if data are missing, one if the check refuses, two if the
  // conversion does.
  expect(sent).toHaveLength(answers.length);
  await press(button);
  expect(page.correctInfo).toHaveBeenCalledWith(8001);
  expect(page.openOpportunity).not.toHaveBeenCalled();
});

it('lets the user call a visitor about whom too little is known', async () => {
  const call = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  // No answers are needed, as the missing province ends the matter before the first request.
  open({...complete, provinceId: 0, clueContactInfos: [{phone: '13900008001'}]}, []);
  await press('置为商机');
  await press('电话');
  await waitFor(() => expect(call.mock.calls).toEqual([['tel:13900008001']]));
});

// The number counts the '我知道了' buttons: one for a dialog, none for a toast.
it.each([
  ['商机数量已达上限', -4210, 1],
  ['系统繁忙', -1, 0],
])("says why a clue can't become an opportunity: %s", async (text, code, buttons) => {
  const {page} = open(complete, [{code: 1}, refusal(code, text)]);
  await press('置为商机');
  await screen.findByText(text);
  expect(screen.queryAllByText('我知道了')).toHaveLength(buttons);
  expect(page.openOpportunity).not.toHaveBeenCalled();
});

// `first` is answered at once, while `answer` is held back until the user has left. In the last
// row `first` is empty, because there the check itself is late.
it.each([
  ['商机创建成功', [{code: 1}], done, '我知道了'],
  ['无法创建商机，请确认所填写客户信息是否正确', [{code: 1}], refusal(-4000), '修改客户资料'],
  ['不能置为商机', [], refusal(-1001, '不能置为商机'), '修改客户资料'],
])(
  'tells who has gone on to another page "%s", and asks him nothing there',
  async (told, first, answer, button) => {
    let answerLate = (_answer: object) => {};
    // The promise runs its function at once, so `answerLate` is the real `resolve` from here on.
    const late = new Promise<object>(resolve => (answerLate = resolve));
    const {sent} = open(complete, [...first, late]);
    await press('置为商机');
    // The user may leave only when the late request is under way: the second one in the first two
    // rows, the first one in the last.
    await waitFor(() => expect(sent).toHaveLength(first.length + 1));
    await press('离开');
    await screen.findByText('另一页');
    answerLate(answer);
    await screen.findByText(told);
    expect(screen.queryByText(button)).toBeNull();
  },
);
