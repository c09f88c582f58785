import {expect, it} from 'vitest';
import type {LocalMessage} from './api';
import {isActionable, targetOf} from './targets';

const customer = {routeName: 'CustomerDetail', params: {id: 8101}};
const merchants = {routeName: 'CustomerManage'};

it.each<[LocalMessage['ext_info'], boolean, unknown]>([
  [{message_type: 2, action_module: 'customerdetail', params: {id: 8101}}, true, customer],
  [{message_type: 2, action_module: 'customerdetail', params: null}, true, merchants],
  [{message_type: 9, action_module: 'tograb'}, false, undefined],
  [{message_type: 7, action_module: null}, true, merchants],
  [
    {message_type: 7, action_module: 'taskdetail', params: {sale_visit_id: 9201, opportunity_id: 8101}},
    true,
    {routeName: 'TaskDetail', params: {planId: 9201, oppoId: 8101}},
  ],
  [{message_type: 8, action_module: '', params: {id: 8101}}, true, customer],
  [{message_type: 2, action_module: 'constructor'}, false, undefined],
  [{message_type: 8, action_module: 'tograb', params: {id: 8101}}, true, customer],
  [
    {message_type: 2, action_module: 'contacts', params: {opportunityId: 8101}},
    true,
    {routeName: 'ContactsList', params: {opportunityId: 8101}},
  ],
  [{message_type: 2, action_module: 'customermanage'}, true, merchants],
  [null, false, undefined],
])('offers to open what a message is about: %j', (ext_info, canOpen, target) => {
  const message = {message_id: 1, ext_info};
  expect([isActionable(message), targetOf(message, false)]).toEqual([canOpen, target]);
});

it('leads those who meet merchants to their own view of one', () => {
  const ext_info = {message_type: 3, action_module: 'customerdetail', params: {id: 8101}};
  expect(targetOf({message_id: 1, ext_info}, true)).toEqual({...customer, routeName: 'OrderDetail'});
});

it('knows by its type alone what a message is about', () => {
  const told = Array.from({length: 12}, (_, at) => {
    const ext_info = {message_type: at + 1, params: {id: 8101, planId: 9201, oppoId: 8101}};
    const message = {message_id: 1, ext_info};
    const page = targetOf(message, false)?.routeName;
    return page ? [`${at + 1} ${page}${isActionable(message) ? ' 查看' : ''}`] : [];
  });
  expect(told.flat()).toEqual([
    '1 CustomerManage 查看',
    '3 CustomerDetail 查看',
    '4 CustomerDetail 查看',
    '6 TaskDetail',
    '7 TaskDetail 查看',
    '8 CustomerDetail 查看',
  ]);
});
