import {expect, it, vi} from 'vitest';
import {gateway} from '../api/gateway';
import {VISIT_TYPE, type SignInRequest} from './model';
import {hasBegun} from './recorded';

const {OTHER} = VISIT_TYPE;

const sent: SignInRequest = {visit_type: OTHER, obj_name: '展会', remark: '', sign_in_location: {}};

it.each([
  ['a visit that was recorded since', sent, '15:36:10', true],
  ['one of before', sent, '09:10:00', false],
  ['another one', {...sent, obj_name: '沙龙'}, '15:36:10', false],
])('takes for a check-in without an answer: %s', async (_name, request, time, expected) => {
  const create_time = `2024-05-15 ${time}`;
  const items = [{id: 9, status: 1, visit_type: OTHER, obj_name: '展会', remark: null, create_time}];
  vi.spyOn(gateway, 'send').mockResolvedValue({code: 200, data: {items}} as never);
  expect(await hasBegun(request, new Date(2024, 4, 15, 15, 35).getTime())).toBe(expected);
});
