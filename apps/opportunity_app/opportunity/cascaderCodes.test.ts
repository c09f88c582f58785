import type {EnumOption} from '@library/shared/enums';
import {expect, it} from 'vitest';
import {formatCodeNameMap} from '../enums';
import {formatCascaderCode, formatCascaderCodeV2, pickedCodes} from './cascaderCodes';

const option = (value: string, ...children: string[]): EnumOption => ({
  value,
  label: value,
  disabled: false,
  ...(children.length > 0 && {children: children.map(child => option(child))}),
});
const tree = [option('A', 'A1', 'A2'), option('B', 'B1', 'B2'), option('C')];

it('keeps picked codes by their levels, and finds them again', () => {
  const codes = ['A1', 'A2', 'B1', 'C'];
  const all = formatCascaderCode(codes, formatCodeNameMap(tree));
  expect(all).toEqual({firstLevelCode: ['A', 'B', 'C'], secondLevelCode: ['A1', 'A2', 'B1']});
  const short = formatCascaderCodeV2(codes, tree);
  expect(short).toEqual({firstLevelCode: ['A', 'B', 'C'], secondLevelCode: ['B1']});
  for (const {firstLevelCode, secondLevelCode} of [all, short]) {
    expect(pickedCodes(tree, firstLevelCode, secondLevelCode).toSorted()).toEqual(codes);
  }
});
