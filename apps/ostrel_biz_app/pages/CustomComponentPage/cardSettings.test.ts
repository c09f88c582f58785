import type {ConfigurableCardItem} from '@library/components/ConfigurableView';
import {expect, it} from 'vitest';
import {getListFromConfig, toComponentList} from './cardSettings';

const card = (id: number, order: number, show?: boolean, more: object = {}): ConfigurableCardItem => ({
  id,
  order,
  show,
  code: `card${id}`,
  appKey: 'ostrel_biz_app',
  name: `${id}`,
  ...more,
});

it('saves fixed cards as they are, then those that are shown, then the hidden ones', () => {
  const fixed = card(9, 0, undefined, {picture: 'a'});
  const mixed = [card(1, 4, true, {unit: '万'}), card(2, 1), card(3, 7, true), fixed];
  const arranged = [fixed, card(1, 1, true, {unit: '万'}), card(3, 2, true), card(2, 3, false)];
  expect(toComponentList(mixed, getListFromConfig(mixed))).toEqual(arranged);
  expect(toComponentList(arranged, getListFromConfig(arranged))).toEqual(arranged);

  const defaults = [card(8, 0, true), card(2, 1, true), card(1, 2, false)];
  expect(toComponentList(mixed, getListFromConfig(defaults))).toEqual([
    fixed,
    card(2, 1, true),
    card(1, 2, false),
  ]);
});
