import {expect, it} from 'vitest';
import {checked} from './checked';

const visitTypes = {WORKSET: 1, OTHER: 4};
const contents = [[1, '提案']];
const handover = {region: [['1', '全国']], cost: [['1', 'CPC']]};

it.each<[unknown, unknown, unknown, string?]>([
  ['a', 'b', 'b'],
  ['a', undefined, 'a'],
  ['a', null, 'a', 'must be a text'],
  [7, '7', 7, 'must be a number'],
  [false, 1, false, 'must be true or false'],
  [[], 'tirrel:', [], 'must be a list'],
  [['https://a.example'], [7], ['https://a.example'], 'must be a list'],
  [visitTypes, {WORKSET: 'a'}, {WORKSET: 'a', OTHER: 4}],
  [
    visitTypes,
    {WORKSHEET: 21, OTHER: 9},
    {WORKSET: 1, OTHER: 9},
    'has no row "WORKSHEET", only WORKSET, OTHER',
  ],
  [visitTypes, null, visitTypes, 'must be a table'],
  [{}, {'/user/info': '/me'}, {'/user/info': '/me'}],
  [contents, [['a', '培训']], [['a', '培训']]],
  // Each entry is taken apart, so this one kept the app from starting.
  [contents, [31, '培训'], contents, 'must be a list such as [[1,"提案"]]'],
  [
    handover,
    {region: '全国', cost: []},
    {region: [['1', '全国']], cost: []},
    '.region" must be a list such as',
  ],
])('beside %j takes %j as %j', (usual, given, value, fault) => {
  const told: string[] = [];
  expect(checked('name', usual, given, false, one => told.push(one))).toEqual(value);
  expect(told).toEqual(fault ? [expect.stringContaining(fault)] : []);
});
