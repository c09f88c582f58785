import appEventBus, {RESET_STORE_EVENT} from '@library/core/eventBus';
import {appStorage} from '@library/common/session';
import {InHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {renderHook} from '@testing-library/react';
import {createElement, type PropsWithChildren} from 'react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {customers} from '../api/backends';
import {store} from '../store';
import {approveSaveCustomer, checkDuplicateAndConflict, type Report, useReport} from './checks';
import {DRAFT_KEY} from './draft';

const report: Report = {
  customer_name: '晨曦护肤',
  customer_id: 0,
  _from: 'CustomerDetail',
  _editType: '手动填写',
};
const clean = {is_reject_report: false, items: []};
const duplicate = {customer_id: 60001, customer_name: '晨光美妆'};

const refusal = (code: number, data?: object) =>
  new BackendFailure('refused', '保存失败', {
    response: {status: 200, statusText: '', headers: {}, data: {code, data}} as never,
  });

type Answers = {duplicate?: object | undefined; conflict?: object | undefined; save?: BackendFailure};

/** What each path is asked, in turn. */
let asked: {path: string; fields: object | undefined}[];

function answerWith({duplicate: judged = clean, conflict = clean, save}: Answers) {
  asked = [];
  vi.spyOn(customers, 'send').mockImplementation(async ({path}, fields) => {
    asked.push({path, fields});
    if (path.endsWith('judge_duplicate/')) return {data: judged} as never;
    if (path.endsWith('judge_conflict/')) return {data: conflict} as never;
    if (!path.endsWith('create/')) return {} as never;
    if (save) throw save;
    return {data: {customer_id: 61001}} as never;
  });
}

const OnPage = ({children}: PropsWithChildren) => createElement(InHost, {params: {}}, children);
const send = (...[how, sent]: [...Parameters<typeof useReport>, Report]) =>
  renderHook(() => useReport(how), {wrapper: OnPage}).result.current(sent);

const paths = () => asked.map(({path}) => path.split('/').at(-2));
const kept = () => store.getState().customerAdd;

it('saves a report that nothing speaks against, and forgets its draft', async () => {
  answerWith({});
  await appStorage.setItem(DRAFT_KEY, '{}');
  expect(await send(checkDuplicateAndConflict, report)).toEqual({status: 'success'});
  expect(paths()).toEqual(['judge_duplicate', 'judge_conflict', 'check', 'create']);
  expect(asked.at(-1)?.fields).toEqual({customer_name: '晨曦护肤', customer_id: 0});
  expect(kept()).toMatchObject({
    customerReportResult: {status: 'success', duplicateInfo: {}},
    customerReportParams: {_from: 'CustomerDetail', _editType: '手动填写'},
  });
  expect(await appStorage.getItem(DRAFT_KEY)).toBeNull();
});

it('warns of what the user may accept, and then saves the same report', async () => {
  answerWith({duplicate: {...clean, items: [duplicate]}});
  const grouped = {...report, relation_group_name: '美妆关联组'};
  expect(await send(checkDuplicateAndConflict, grouped)).toEqual({status: 'warning'});
  expect(paths()).toEqual(['judge_duplicate', 'judge_conflict']);
  expect(kept()).toMatchObject({
    customerReportResult: {status: 'warning', duplicateInfo: {items: [duplicate]}, conflictInfo: clean},
    customerReportParams: grouped,
  });
  expect(await send(approveSaveCustomer, grouped)).toEqual({status: 'success'});
});

const general = {conflict_message: '不符合客开规则，禁止开发。', conflict_result: '', conflict_field: ''};

it.each<[string, Answers, object]>([
  ['refusal without a reason', {conflict: {is_reject_report: true, items: []}}, {items: [general]}],
  ['answer that does not say whether it refuses', {duplicate: {items: [duplicate]}}, clean],
])('stops a report at a %s', async (_what, answers, conflictInfo) => {
  answerWith(answers);
  expect(await send(checkDuplicateAndConflict, report)).toEqual({status: 'error'});
  expect(paths()).not.toContain('create');
  expect(kept().customerReportResult).toMatchObject({status: 'error', conflictInfo});
});

const messages = ['集团已有归属', '', '行业不符'];

it.each<[number, object | undefined, object]>([
  [7074, undefined, {resultInfo: {title: '企查查信息校验提醒'}, conflictInfo: {}}],
  [
    7076,
    {judge_messages: messages},
    {
      resultInfo: {title: '报备失败'},
      conflictInfo: {count: 2, items: [{conflict_message: '集团已有归属'}, {conflict_message: '行业不符'}]},
    },
  ],
  [7076, undefined, {resultInfo: {title: '报备失败'}, conflictInfo: {count: 0, items: []}}],
])('tells on the result page why a save was refused with %s', async (code, data, result) => {
  answerWith({save: refusal(code, data)});
  expect(await send(checkDuplicateAndConflict, report)).toEqual({});
  expect(kept().customerReportResult).toMatchObject({status: 'error', showGuideNotice: true, ...result});
});

it('leaves other failures to the form, and keeps nothing for the next user', async () => {
  answerWith({save: refusal(500)});
  const told = vi.spyOn(customers, 'tell');
  await expect(send(checkDuplicateAndConflict, report)).rejects.toThrow('保存失败');
  expect(told).toHaveBeenCalledOnce();

  answerWith({duplicate: {...clean, items: [duplicate]}});
  const running = send(checkDuplicateAndConflict, report);
  appEventBus.emit(RESET_STORE_EVENT);
  await running;
  expect(kept()).toMatchObject({customerReportResult: {status: ''}, customerReportParams: {}});
});

it('tells a report that got no answer once, though it also looks for the customer in vain', async () => {
  vi.spyOn(customers, 'exchange').mockRejectedValue(new BackendFailure('offline', '网络异常'));
  const told = vi.spyOn(Toast, 'error').mockReturnValue(0);
  await expect(send(approveSaveCustomer, report)).rejects.toThrow('网络异常');
  expect(told).toHaveBeenCalledOnce();
});
