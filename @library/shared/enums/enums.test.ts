/*
 * Runs the enumeration helpers on one small tree and the loader on a fake request that fails first
 * and then answers.
 */
import {expect, it, vi} from 'vitest';
import {enumLabel, enumLeaves, enumSource, formatEnum, hasAllCodes, renderEnum, type SystemEnumItem} from '.';

/**
 * The codes 1 and '1' differ only in type, so a loose comparison anywhere in the helpers would mix
 * up the two nodes.
 */
const list: SystemEnumItem[] = [
  {code: 1, desc: '品牌', children: [{code: 11, desc: '开屏', optional: false}]},
  {code: '1', desc: '竞价', children: [], extMap: {includeRecordType: ['a']}},
];

it('names codes as they are, at any depth', () => {
  expect([1, '1', 11, 'x'].map(code => enumLabel(list, code))).toEqual(['品牌', '竞价', '开屏', '']);
  // An unknown code still takes part in the join: [1, 'x'] gives '品牌' and '', hence the trailing
  // comma. "--" appears only when the whole joined text is empty.
  expect([11, [1, 'x'], [], null, ''].map(value => renderEnum(list, value))).toEqual([
    '开屏',
    '品牌，',
    '--',
    '--',
    '--',
  ]);
  // Code 11 sits below the first level and can't stand in for the missing '1'.
  expect([hasAllCodes(list, [1, 11]), hasAllCodes(list, ['1', 1])]).toEqual([false, true]);
  expect(enumLeaves(list).map(({desc}) => desc)).toEqual(['开屏', '竞价']);
  expect(formatEnum(list)).toEqual([
    {value: 1, label: '品牌', disabled: false, children: [{value: 11, label: '开屏', disabled: true}]},
    {value: '1', label: '竞价', disabled: false, extMap: {includeRecordType: ['a']}},
  ]);
});

it('asks once, and again after a failure', async () => {
  const fetchLists = vi
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({kinds: list, odd: null});
  const load = enumSource(fetchLists);
  await expect(load()).rejects.toThrow('offline');
  expect(await Promise.all([load(), load()])).toEqual([{kinds: list}, {kinds: list}]);
  // One call for the failure and one shared by the two parallel loads.
  expect(fetchLists).toHaveBeenCalledTimes(2);
});
