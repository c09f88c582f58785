import {expect, it} from 'vitest';
import {type Call, strict} from './backend';
import {day, record, second} from './kinds/values';

const place = record({city: ['上海'], since: second});
const list = strict({page: 'any', status: [1, 2], kinds: ['brand', 'effect'], day, place}, () => 'rows');
const ask = (sent: Partial<Call>) => () => list({query: {}, body: '', ...sent} as Call);

it.each([
  ['a field it knows', {body: {page: 3, status: 2}}],
  ['empty values', {body: {status: '', kinds: null}}],
  ['a known list', {body: {kinds: ['effect', 'brand']}}],
  ['numbers as an address writes them', {query: {status: '1'}}],
  ['values of their kind', {body: {day: '2024-05-31', place: {city: '上海', since: '2024-05-15 09:30:00'}}}],
  ["a gateway's path", {query: {path: '/visit/list'}}],
])('takes %s', (_, sent) => expect(ask(sent)()).toBe('rows'));

it.each([
  ['Unknown field state', {body: {state: 1}}],
  ['Unknown field constructor', {query: {constructor: '1'}}],
  ['Unknown value of status: 3', {query: {status: '3'}}],
  ['Unknown value of day: 2024-04-31', {body: {day: '2024-04-31'}}],
  ['Unknown value of day: 1715702400000', {body: {day: 1715702400000}}],
  ['Unknown value of since: 2024-05-15', {body: {place: {since: '2024-05-15'}}}],
  ['Unknown value of place: 上海', {body: {place: '上海'}}],
  ['无法识别“undefined”，请修改后重试', {query: {page: 'undefined'}}],
  ['Unknown value of kinds: BRAND', {body: {kinds: ['effect', 'BRAND']}}],
])('refuses with "%s"', (message, sent) => expect(ask(sent)).toThrow(message));
