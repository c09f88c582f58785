import type {HomeLayoutItem} from '@library/common/session';
import {expect, it} from 'vitest';
import {type Entry, placeEntries} from './placeEntries';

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
  const codeOf = (entry: Entry) =>
    entry.kind === 'card' ? entry.card.code : entry.kind === 'entry' ? entry.item.code : entry.kind;
  expect(scroll.map(codeOf)).toEqual(['tools', 'space', 'fixed', 'configurable_view', 'space', 'late']);
  expect(sticky).toEqual([2, 5]);
});
