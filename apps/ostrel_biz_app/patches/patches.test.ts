import type {CommonToolsConfig} from '@library/common/session';
import {expect, it} from 'vitest';
import {arrange} from './commonTools';
import {isMeant} from './run';

it.each([
  ['3.1.0', true],
  ['3.1.1', false],
  ['3.0.9', false],
  ['3.10.0', false],
])('counts %s as version 3.1.0: %s', (version, expected) =>
  expect(isMeant(['3.1.0', '3.1.0'], version)).toBe(expected),
);

it('shows the tools that the company names, in its order, without those that there are not', () => {
  const tool = (id: number) => ({id, name: `工具${id}`, order: 0, show: false});
  const config: CommonToolsConfig = {
    allCommonTool: [
      {title: '一', list: [tool(1), tool(2)]},
      {title: '二', list: [tool(3)]},
    ],
    customCommonTool: {title: '常用', list: [tool(2)]},
  };
  expect(arrange(config, [])).toBe(config);
  expect(arrange(config, ['3', 9, 1]).customCommonTool).toEqual({
    title: '常用',
    list: [
      {...tool(3), order: 1, show: true},
      {...tool(1), order: 3, show: true},
    ],
  });
});
