import {appStorage} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {useOneAtATime} from '@library/shared/data';
import {Toast} from 'vantel';
import {isoDay} from 'vantel/inner';
import {expect, it, vi} from 'vitest';
import {isId, isListOf, isSection, isText, keptForms, useKept} from '.';

type Visit = {remark: string; contact: string; stage?: number};
const fits = {remark: isText, contact: isText, stage: null};
const visits = keptForms<Visit>({key: 'TEST_VISITS', fits});

type PageProps = {merchant: number; contact?: string};

function VisitPage({merchant, contact = '林晓'}: PageProps) {
  const [visit, change, forget] = useKept(visits, `new ${merchant}`, {remark: '', contact});
  return (
    <>
      <input aria-label="备注" value={visit.remark} onChange={({target}) => change({remark: target.value})} />
      <p>{`${visit.contact} ${visit.stage}`}</p>
      <button onClick={() => change({stage: 3})}>阶段</button>
      <button onClick={forget}>保存</button>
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

it('keeps what is being sent when the user leaves it, until it has arrived', async () => {
  let answer = (_isStored: boolean) => {};
  function SendingPage() {
    const [{remark}, change, forget] = useKept(visits, 'new 7', {remark: '', contact: ''});
    const [send] = useOneAtATime(
      async () => {
        if (await new Promise<boolean>(resolve => (answer = resolve))) forget();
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
  const leaveWhileSending = async (isStored: boolean) => {
    const page = render(<SendingPage />);
    await act(visits.ready);
    const found = written();
    type('老板不在');
    fireEvent.click(screen.getByText('保存'));
    page.unmount();
    await act(async () => answer(isStored));
    return found;
  };
  expect(await leaveWhileSending(false)).toBe('');
  expect(await leaveWhileSending(true)).toBe('老板不在');
  expect(await leaveWhileSending(true)).toBe('');
});

it('leaves alone what the user types before the stored text is read, and takes nothing that does not fit', async () => {
  const day = isoDay(new Date());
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
  render(<VisitPage merchant={2} />);
  type('新');
  await act(visits.ready);
  expect(written()).toBe('新');
});

it('forgets on the next day what was noted on site, and after a week all else', async () => {
  const start = {remark: '', contact: ''};
  const onSite = keptForms<Visit>({key: 'TEST_ON_SITE', fits, isForToday: name => name === 'in'});
  vi.useFakeTimers({toFake: ['Date'], now: new Date(2024, 4, 15, 23, 59)});
  for (const name of ['in', 'out']) onSite.keep(name, {...start, remark: '老板不在'}, start);
  const known = () => ['in', 'out'].map(name => onSite.changesOf(name, start).remark);
  expect(known()).toEqual(['老板不在', '老板不在']);
  vi.setSystemTime(new Date(2024, 4, 16, 0, 1));
  expect(known()).toEqual([undefined, '老板不在']);

  const storage = () => appStorage.getItem('TEST_ON_SITE');
  await vi.waitFor(async () => expect(String(await storage())).toContain('老板不在'));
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
const orders = keptForms<Order>({
  key: 'TEST_ORDERS',
  fits: {customer: isId, company: isId, phones: isListOf(isText), remark: isText},
  together: [['customer', 'company']],
  inner: [trademarks],
});

it('keeps an emptied value, and what belongs to a changed one', async () => {
  const start = {customer: 1, company: 11, phones: [], remark: ''};
  orders.keep('7', {...start, customer: 2, company: undefined}, start);
  await orders.ready();
  await act(async () => appEventBus.resetStore());
  await orders.ready();
  expect(orders.changesOf('7', start)).toEqual({customer: 2, company: undefined});
  // The new customer has the company of the one before.
  orders.keep('7', {...start, customer: 3}, start);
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
  const sending = orders.sending('7');
  const Page = () => useKept(orders, '7', {phones: [], remark: ''})[0].remark;
  const before = render(<Page />);
  await act(orders.ready);
  sending.set({sent: ['x'], since: 5});
  await vi.waitFor(async () => expect(await appStorage.getItem('TEST_ORDERS')).toContain('since'));
  await act(async () => appEventBus.resetStore());
  before.unmount();
  const again = render(<Page />);
  await act(orders.ready);
  expect(sending.get()).toEqual({sent: ['x'], since: 5});
  again.unmount();
  sending.set({sent: ['x'], since: 6});
  expect(sending.get()).toBeUndefined();
});

it('asks today about nothing that was on its way from a place yesterday', async () => {
  const onSite = keptForms<Visit>({key: 'TEST_SENT_ON_SITE', fits, isForToday: name => name === 'in'});
  await onSite.ready();
  vi.useFakeTimers({toFake: ['Date'], now: new Date(2024, 4, 15, 18, 0)});
  const start = {remark: '', contact: ''};
  const known = () => ['in', 'out'].map(name => !!onSite.sending(name).get());
  for (const name of ['in', 'out']) {
    onSite.show(name);
    onSite.sending(name).set({sent: ['x'], since: 5});
  }
  expect(known()).toEqual([true, true]);
  vi.setSystemTime(new Date(2024, 4, 16, 9, 0));
  expect(known()).toEqual([false, true]);
  for (const name of ['in', 'out']) onSite.keep(name, {...start, remark: '再来'}, start);
  expect(known()).toEqual([false, true]);
});

it('gives back what was sent as it was, with what was absent, after the app was closed', async () => {
  const sending = orders.sending<[string, undefined]>('8');
  orders.show('8');
  sending.set({sent: ['x', undefined], since: 5});
  await orders.ready();
  await act(async () => appEventBus.resetStore());
  await orders.ready();
  expect(sending.get()).toEqual({sent: ['x', undefined], since: 5});
});

it('keeps a section field by field: what others have changed of it meanwhile stays theirs', async () => {
  type Plan = {base: {name: string; stage: string; days?: number | null; tags: readonly string[]}};
  const plans = keptForms<Plan>({key: 'TEST_PLANS', fits: {base: isSection}});
  const start = {base: {name: '春季', stage: 'A', tags: []}};
  plans.keep('7', {base: {...start.base, name: '夏季', days: 3, tags: ['新']}}, start);
  const now = {base: {name: '春季', stage: 'B', days: null, tags: [], more: true}};
  expect(plans.changesOf('7', now)).toEqual({base: {...now.base, name: '夏季', days: 3, tags: ['新']}});
  expect(plans.changesOf('7', {base: {...now.base, tags: '' as never}})).toMatchObject({base: {tags: ''}});
});
