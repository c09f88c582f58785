import type {HomeLayoutItem} from '@library/common/session';
import {expect, it} from 'vitest';
import {placeEntries} from './placeEntries';

const item = (code: string, stickyTop = false): HomeLayoutItem => ({name: '', appKey: 'a', code, stickyTop});
const Card = () => null;

it('puts leading sticky entries on top, and the fixed cards of an area before it', () => {
  const items = [
    item('header', true),
    item('search', true),
    item('tools'),
    item('nobody', true),
    item('configurable_view'),
    item('late', true),
  ];
  const lent = {header: Card, search: Card, tools: Card, configurable_view: Card, late: Card};
  const fixed = {id: 1, code: 'fixed', appKey: 'a', name: '', order: 0};
  const {top, scroll, sticky} = placeEntries(items, lent, {'configurable_view-1': [fixed]});
  expect(top.map(({code}) => code)).toEqual(['header', 'search']);
  expect(scroll.map(entry => (entry.kind === 'card' ? entry.card.code : entry.item.code))).toEqual([
    'tools',
    'fixed',
    'configurable_view',
    'late',
  ]);
  expect(sticky).toEqual([1, 3]);
});
