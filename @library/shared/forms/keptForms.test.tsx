import {appStorage} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {isSection, isText, keptForms, useKept} from '.';

type Visit = {remark: string; contact: string; stage?: number};
const fits = {remark: isText, contact: isText};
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

it('leaves alone what the user types before the stored text is read, and takes nothing that does not fit', async () => {
  const day = '2024-05-15';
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

it('forgets on the next day what was noted on site', () => {
  const start = {remark: '', contact: ''};
  const onSite = keptForms<Visit>({key: 'TEST_ON_SITE', fits, isForToday: true});
  vi.useFakeTimers({toFake: ['Date'], now: new Date(2024, 4, 15, 23, 59)});
  for (const forms of [visits, onSite]) forms.keep('new', {...start, remark: '老板不在'}, start);
  expect(onSite.changesOf('new', start)).toEqual({remark: '老板不在'});
  vi.setSystemTime(new Date(2024, 4, 16, 0, 1));
  expect([visits, onSite].map(forms => forms.changesOf('new', start))).toEqual([{remark: '老板不在'}, {}]);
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
