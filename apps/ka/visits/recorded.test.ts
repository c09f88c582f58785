import {expect, it, vi} from 'vitest';
import {gateway} from '../api/gateway';
import type {SignInRequest} from './model';
import {hasBegun} from './recorded';

const sent: SignInRequest = {visit_type: 4, obj_name: '展会', remark: '', sign_in_location: {}};

it.each([
  ['a visit that has come since', sent, [8], true],
  ['one that was there before', sent, ['9'], false],
  ['another one', {...sent, obj_name: '沙龙'}, [8], false],
  ['nothing, without the visits before', sent, undefined, false],
])('takes for a check-in without an answer: %s', async (_name, request, known, expected) => {
  const items = [{id: 9, status: 1, visit_type: 4, obj_name: '展会', remark: null}];
  vi.spyOn(gateway, 'send').mockResolvedValue({code: 200, data: {items}} as never);
  expect(await hasBegun(request, known)).toBe(expected);
});
