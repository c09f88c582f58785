/*
 * Checks what is left of a half-filled form once its page has gone, by looking at the fields and
 * at the stored text. A page lays the kept changes over its start values through useKept or
 * useKeptForm, and its changes are kept under the form's name. Resetting the store stands for a
 * user who is thrown out or closes the app. Where the text is to survive, the reset comes before
 * the unmount, since an unmount alone means leaving. After a reset, ready is awaited again, so
 * that the texts are read from storage.
 */
import {appStorage} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {InHost, startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render as draw, screen} from '@testing-library/react';
import {useOneAtATime} from '@library/shared/data';
import {Toast} from 'vantel';
import {isoDay} from 'vantel/inner';
import {type ReactNode, useEffect} from 'react';
import {expect, it, vi} from 'vitest';
import {
  Field,
  firstFault,
  isId,
  isListOf,
  isSection,
  isText,
  keptForms,
  type KeptForm,
  useKept,
  useKeptForm,
} from '.';

const render = (page: ReactNode) => draw(page, {wrapper: InHost});

type Visit = {remark: string; contact: string; stage?: number};
/**
 * With null as its fit a value is never kept: isFitting turns it down, so stage begins at its
 * start value again.
 */
const fits = {remark: isText, contact: isText, stage: null};
const visits = keptForms<Visit>({key: 'TEST_VISITS', fits});

type PageProps = {merchant: number; contact?: string};

/**
 * The form's name holds the merchant, so each customer has a text of its own. The save button only
 * forgets the form, as a page does after a successful save.
 */
function VisitPage({merchant, contact = '林晓'}: PageProps) {
  const [visit, change, {forget}] = useKept(visits, `new ${merchant}`, {remark: '', contact});
  return (
    <>
      <input aria-label="备注" value={visit.remark} onChange={({target}) => change({remark: target.value})} />
      <p>{`${visit.contact} ${visit.stage}`}</p>
      <button onClick={() => change({stage: 3})}>阶段</button>
      <button onClick={() => forget()}>保存</button>
    </>
  );
}

const open = async (props: PageProps) => {
  const page = render(<VisitPage {...props} />);
  await act(visits.ready);
  return page;
};
const type = (value: string) => fireEvent.change(screen.getByLabelText('备注'), {target: {value}});
const written = () => screen.getByLabelText<HTMLInputElement>('备注').value;
const stored = async () => JSON.parse((await appStorage.getItem('TEST_VISITS')) ?? '{}').texts;

it('keeps what was typed for who is thrown out, at that customer only, and nothing of who leaves or has saved', async () => {
  const thrownOut = await open({merchant: 1});
  type('老板不在');
  fireEvent.click(screen.getByText('阶段'));
  await act(async () => {});
  // Must come before the unmount. The other way round the page would count as left and its text
  // would be given up, as happens with 再约 below.
  await act(async () => appEventBus.resetStore());
  thrownOut.unmount();
  expect(await stored()).toMatchObject({'new 1': {changes: {remark: '老板不在'}}});

  const other = await open({merchant: 2});
  expect(written()).toBe('');
  other.unmount();

  // His contact has changed since; what can't be kept is as at the start.
  const back = await open({merchant: 1, contact: '唐宁'});
  expect(written()).toBe('老板不在');
  screen.getByText('唐宁 undefined');
  fireEvent.click(screen.getByText('保存'));
  await act(async () => {});
  expect(await stored()).toEqual({});
  type('再约');
  back.unmount();
  await act(async () => {});
  expect(await stored()).toEqual({});
});

it('has who opens a form that is still being sent wait, and then begin anew or go on with what has failed', async () => {
  const wait = vi.spyOn(Toast, 'loading').mockReturnValue(1);
  const tell = vi.spyOn(Toast, 'show').mockReturnValue(1);
  // The resolvers of the requests without an answer, oldest first. Their number also shows whether
  // something was sent twice.
  const answers: ((isStored: boolean) => void)[] = [];
  function Visit() {
    const about = {title: '拜访', about: () => '晨光面馆'};
    const [{remark}, change, {forget, tellIfGone}] = useKept(
      visits,
      'new 7',
      {remark: '', contact: ''},
      about,
    );
    const [send] = useOneAtATime(
      async () => {
        if (!(await new Promise<boolean>(resolve => void answers.push(resolve)))) return;
        // leaveToRequest waits for the request and one more timer before it asks whether the form
        // is saved, so forget has to be called by then. A failed request returns earlier and
        // leaves the text kept.
        forget();
        tellIfGone('保存成功');
      },
      {sendsPage: true},
    );
    return (
      <>
        <input aria-label="备注" value={remark} onChange={({target}) => change({remark: target.value})} />
        <button onClick={() => void send()}>保存</button>
      </>
    );
  }
  const {next, back} = startHost({Home: () => <p>首页</p>, Visit});
  const reopen = async () => {
    await next('Visit');
    return written();
  };
  const sendAndLeave = async (text: string) => {
    type(text);
    fireEvent.click(screen.getByText('保存'));
    await back();
  };
  // The 5 ms let the timer in leaveToRequest run out, after which the form is no longer on its way
  // and a waiting page can go on.
  const end = async (isStored: boolean) =>
    act(async () => {
      answers.shift()?.(isStored);
      await new Promise(resolve => setTimeout(resolve, 5));
    });

  expect(await reopen()).toBe('');
  await sendAndLeave('老板不在');
  expect(await reopen()).toBe('老板不在');
  expect(wait).toHaveBeenCalledWith({content: '上次填写的拜访正在提交', duration: 0});
  // While the page waits, a tap must not send the same text again, so there is still just one
  // request.
  fireEvent.click(screen.getByText('保存'));
  expect(answers).toHaveLength(1);
  await end(false);
  // The page was drawn anew, and holds what has failed.
  expect(written()).toBe('老板不在');
  await sendAndLeave('再约');
  expect(await reopen()).toBe('再约');
  await end(true);
  expect(written()).toBe('');
  // The failed request told nothing here, and the saved one did so once, because its page had
  // gone.
  expect(tell.mock.calls).toEqual([['晨光面馆：保存成功']]);
});

it('tells who leaves a form while it is checked that it was not sent, and gives him the text again', async () => {
  const name = 'new 8';
  const faults: unknown[] = [];
  function Visit() {
    const [form] = useKeptForm(
      visits,
      name,
      {remark: '', contact: ''},
      {title: '拜访', about: () => '晨光面馆'},
    );
    // Never settles, so the form is still being checked when the user goes back.
    const rules = [() => new Promise<undefined>(() => {})];
    return (
      <>
        <Field form={form} name="remark" rules={rules}>
          {({value, onChange}) => (
            <input aria-label="备注" value={value} onChange={({target}) => onChange(target.value)} />
          )}
        </Field>
        <button onClick={() => void firstFault(form).then(fault => faults.push(fault?.message))}>提交</button>
      </>
    );
  }
  const {next, back} = startHost({Home: () => <p>首页</p>, Visit});
  await next('Visit');
  type('老板不在');
  fireEvent.click(screen.getByText('提交'));
  await back();
  // Leaving ends the open check with a fault, so code that awaits firstFault gets an answer and
  // doesn't take the form for a good one.
  expect(faults).toEqual(['晨光面馆：拜访尚未提交']);
  await next('Visit');
  expect(written()).toBe('老板不在');
  // Nothing is being checked this time, so leaving gives the text up.
  await back();
  await next('Visit');
  expect(written()).toBe('');
});

it('leaves alone what the user types before the stored text is read, and takes nothing that does not fit', async () => {
  const day = isoDay(new Date());
  // In the first entry the remark is no text and toString is no own field of fits, so only the
  // contact gets through. The last two, no record and one without a day, are dropped by read.
  const texts = {
    'new 1': {day, changes: {remark: 7, contact: '唐宁', toString: 'x'}},
    'new 2': {day, changes: {remark: '旧'}},
    'new 3': null,
    'new 4': {remark: '旧'},
  };
  await appStorage.setItem('TEST_VISITS', JSON.stringify({version: 1, texts}));
  const first = await open({merchant: 1});
  expect(written()).toBe('');
  screen.getByText('唐宁 undefined');
  first.unmount();

  await act(async () => appEventBus.resetStore());
  // Drawn without open, which would wait for the texts: the typing has to come before they are
  // read.
  render(<VisitPage merchant={2} />);
  type('新');
  await act(visits.ready);
  expect(written()).toBe('新');
});

it('forgets on the next day what was noted on site, and after a week all else', async () => {
  const start = {remark: '', contact: ''};
  const onSite = keptForms<Visit>({key: 'TEST_ON_SITE', fits, isForToday: name => name === 'in'});
  // Only Date is faked, so real timers still drive vi.waitFor. The clock stands one minute before
  // midnight.
  vi.useFakeTimers({toFake: ['Date'], now: new Date(2024, 4, 15, 23, 59)});
  for (const name of ['in', 'out']) onSite.keep(name, {...start, remark: '老板不在'}, start);
  const known = () => ['in', 'out'].map(name => onSite.changesOf(name, start).remark);
  expect(known()).toEqual(['老板不在', '老板不在']);
  // Two minutes later it is another day, and current passes over the entry "in" because its day is
  // not today's.
  vi.setSystemTime(new Date(2024, 4, 16, 0, 1));
  expect(known()).toEqual([undefined, '老板不在']);

  const storage = () => appStorage.getItem('TEST_ON_SITE');
  await vi.waitFor(async () => expect(String(await storage())).toContain('老板不在'));
  // Eight days after the texts were kept, one more than read allows. That limit is applied on
  // reading, hence the reset and the new ready.
  vi.setSystemTime(new Date(2024, 4, 23, 0, 1));
  await act(async () => appEventBus.resetStore());
  await onSite.ready();
  expect(known()).toEqual([undefined, undefined]);
  await vi.waitFor(async () => expect(await storage()).not.toContain('老板不在'));
});

type Order = {
  customer?: number | undefined;
  company?: number | undefined;
  phones: readonly string[];
  remark: string;
};
const trademarks = keptForms<{name: string}>({key: 'TEST_TRADEMARKS', fits: {name: isText}});
/**
 * Customer and company are kept as a pair even if only one was changed. Forgetting an order also
 * forgets the trademark form under its name.
 */
const orders = keptForms<Order>({
  key: 'TEST_ORDERS',
  fits: {customer: isId, company: isId, phones: isListOf(isText), remark: isText},
  together: [['customer', 'company']],
  inner: [trademarks],
});

it('keeps an emptied value, and what belongs to a changed one', async () => {
  const start = {customer: 1, company: 11, phones: [], remark: ''};
  // The emptied company is kept as null, because JSON would drop undefined and with it the fact
  // that it was emptied.
  orders.keep('7', {...start, customer: 2, company: undefined}, start);
  await orders.ready();
  await act(async () => appEventBus.resetStore());
  await orders.ready();
  expect(orders.changesOf('7', start)).toEqual({customer: 2, company: undefined});
  // The new customer has the company of the one before.
  orders.keep('7', {...start, customer: 3}, start);
  // The kept pair is 3 and 11. Without its company, customer 3 would be shown with 14, which
  // belongs to customer 4.
  expect(orders.changesOf('7', {...start, customer: 4, company: 14})).toEqual({customer: 3, company: 11});
});

it('shows a list that others have changed meanwhile in place of the own, and says so', async () => {
  const tell = vi.spyOn(Toast, 'info').mockReturnValue(1);
  const start = {phones: ['138'], remark: ''};
  orders.keep('7', {phones: ['138', '139'], remark: '改'}, start);
  expect(orders.changesOf('7', start)).toEqual({phones: ['138', '139'], remark: '改'});
  const Page = ({phones}: {phones: readonly string[]}) => {
    const [values] = useKept(orders, '7', {phones, remark: ''});
    return `${values.phones.join()} ${values.remark}`;
  };
  // This list is neither the former one nor the user's own, so it is taken for a colleague's and
  // shown. The remark's former value isn't kept, as orders are not shared, and the user's own
  // stays.
  const page = render(<Page phones={['138', '137']} />);
  await act(orders.ready);
  expect([page.container.textContent, tell.mock.calls.length]).toEqual(['138,137 改', 1]);
});

it('ends what was filled in on top of a form with the form', () => {
  trademarks.keep('7', {name: '晨光'}, {name: ''});
  orders.forget('7');
  expect(trademarks.changesOf('7', {name: ''})).toEqual({});
});

it('knows after the app was closed what is on its way, and drops it with the form', async () => {
  let kept: KeptForm<Order> | undefined;
  const Page = () => {
    const [values, , own] = useKept(orders, '7', {phones: [], remark: ''});
    // Hands the form's handle out of the page, so that it can still be used after the unmount.
    useEffect(() => void (kept = own), [own]);
    return values.remark;
  };
  const before = render(<Page />);
  await act(orders.ready);
  // JSON stores the missing argument as null, and sendingOf makes undefined of it again.
  kept?.sending.set({sent: ['x', undefined], since: 5});
  kept?.lack(2);
  await vi.waitFor(async () => expect(await appStorage.getItem('TEST_ORDERS')).toContain('since'));
  await act(async () => appEventBus.resetStore());
  before.unmount();
  await act(orders.ready);

  const tell = vi.spyOn(Toast, 'info').mockReturnValue(1);
  const again = render(<Page />);
  await act(orders.ready);
  expect(kept?.sending.get()).toEqual({sent: ['x', undefined], since: 5});
  expect(tell.mock.calls).toEqual([['有2张图片未上传，请重新添加']]);
  again.unmount();
  // The page was left without a reset, so its form is given up, and a late call can't bring it
  // back.
  kept?.sending.set({sent: ['x'], since: 6});
  expect(kept?.sending.get()).toBeUndefined();
});

it('asks today about nothing that was on its way from a place yesterday', async () => {
  const onSite = keptForms<Visit>({key: 'TEST_SENT_ON_SITE', fits, isForToday: name => name === 'in'});
  await onSite.ready();
  vi.useFakeTimers({toFake: ['Date'], now: new Date(2024, 4, 15, 18, 0)});
  const start = {remark: '', contact: ''};
  const known = () => ['in', 'out'].map(name => !!onSite.sendingOf(name));
  // Nothing was typed, yet change keeps an entry for the request alone.
  for (const name of ['in', 'out']) onSite.send(name, {sent: ['x'], since: 5});
  expect(known()).toEqual([true, true]);
  vi.setSystemTime(new Date(2024, 4, 16, 9, 0));
  expect(known()).toEqual([false, true]);
  // keep builds on current, which has nothing of yesterday for "in", so the old request isn't
  // carried into today's entry. For "out" it stays beside the new remark.
  for (const name of ['in', 'out']) onSite.keep(name, {...start, remark: '再来'}, start);
  expect(known()).toEqual([false, true]);
});

it('keeps a section field by field: what others have changed of it meanwhile stays theirs', async () => {
  type Plan = {base: {name: string; stage: string; days?: number | null; tags: readonly string[]}};
  const plans = keptForms<Plan>({key: 'TEST_PLANS', fits: {base: isSection}});
  const start = {base: {name: '春季', stage: 'A', tags: []}};
  plans.keep('7', {base: {...start.base, name: '夏季', days: 3, tags: ['新']}}, start);
  const now = {base: {name: '春季', stage: 'B', days: null, tags: [], more: true}};
  // Only name, days and tags differed from the start, so stage B comes from the present record.
  // The 3 may replace null, as canFollow lets a value follow an absent one.
  expect(plans.changesOf('7', now)).toEqual({base: {...now.base, name: '夏季', days: 3, tags: ['新']}});
  // A list can't follow a text, so the present value stays.
  expect(plans.changesOf('7', {base: {...now.base, tags: '' as never}})).toMatchObject({base: {tags: ''}});

  // A save takes back none of a colleague's changes.
  expect(plans.over(now, {base: {...start.base, days: 3}}, start)).toEqual({base: {...now.base, days: 3}});
});

it('tells of a colleague whose change takes the place of values that belong together, and of nobody for an emptied text', () => {
  type Offer = {budget: readonly number[]; isFinal: boolean; remark?: string};
  const offers = keptForms<Offer>({
    key: 'TEST_OFFERS',
    fits: {budget: isListOf(Number.isInteger), isFinal: value => typeof value === 'boolean', remark: isText},
    together: [['budget', 'isFinal']],
    isShared: true,
  });
  const start = {budget: [10], isFinal: false, remark: '旧'};
  offers.keep('7', {...start, budget: [12]}, start);
  const now = {...start, budget: [20]};
  // [20] is neither the former [10] nor the user's [12], so a colleague has changed it. isFinal
  // would still hold by itself, but falls with its group.
  expect([offers.changesOf('7', now), offers.isOvertaken('7', now)]).toEqual([{}, true]);
  offers.keep('8', {...start, remark: ''}, start);
  // stored makes null of the emptied remark and of the missing one, so the present value matches
  // the user's own change.
  expect(offers.isOvertaken('8', {budget: [10], isFinal: false})).toBe(false);
});
