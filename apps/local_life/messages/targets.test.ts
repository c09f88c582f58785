import {expect, it} from 'vitest';
import type {LocalMessage} from './api';
import {isActionable, targetOf} from './targets';

const customer = {routeName: 'CustomerDetail', params: {id: 8101}};

it.each<[LocalMessage['ext_info'], boolean, unknown]>([
  [{message_type: 2, action_module: 'customerdetail', params: {id: 8101}}, true, customer],
  [{message_type: 2, action_module: 'customerdetail', params: null}, true, undefined],
  [{message_type: 9, action_module: 'tograb'}, false, undefined],
  [{message_type: 7, action_module: null}, true, undefined],
  [{message_type: 8, action_module: '', params: {id: 8101}}, true, customer],
  [{message_type: 2, action_module: 'constructor'}, false, undefined],
  [null, false, undefined],
])('offers to open what a message is about: %j', (ext_info, canOpen, target) => {
  const message = {message_id: 1, ext_info};
  expect([isActionable(message), targetOf(message)]).toEqual([canOpen, target]);
});
