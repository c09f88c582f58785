import {expect, it} from 'vitest';
import {type Call, strict} from './backend';

const list = strict({page: 'any', status: [1, 2], kinds: ['brand', 'effect']}, () => 'rows');
const ask = (sent: Partial<Call>) => () => list({query: {}, body: '', ...sent} as Call);

it.each([
  ['a field it knows', {body: {page: 3, status: 2}}],
  ['empty values', {body: {status: '', kinds: null}}],
  ['a known list', {body: {kinds: ['effect', 'brand']}}],
  ['numbers as an address writes them', {query: {status: '1'}}],
  ["a gateway's path", {query: {path: '/visit/list'}}],
])('takes %s', (_, sent) => expect(ask(sent)()).toBe('rows'));

it.each([
  ['Unknown field state', {body: {state: 1}}],
  ['Unknown field constructor', {query: {constructor: '1'}}],
  ['Unknown value of status: 3', {query: {status: '3'}}],
  ['Unknown value of kinds: BRAND', {body: {kinds: ['effect', 'BRAND']}}],
])('refuses with "%s"', (message, sent) => expect(ask(sent)).toThrow(message));
