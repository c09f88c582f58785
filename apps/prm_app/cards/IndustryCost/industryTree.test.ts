/*
 * Checks which ticked industries survive a press in the picker, on a small tree of two industries
 * with three below them. Each case finds nodes by label, passes them to `chosenWith`, and compares
 * both the kept paths and the values that `tickedIn` makes of them.
 */
import {expect, it} from 'vitest';
import type {IndustryOption} from '../../components/industries/selection';
import {chosenWith, type IndustryNode, industryTree, tickedIn} from './industryTree';

const option = (value: number, label: string, parent?: IndustryOption): IndustryOption => ({
  value,
  label,
  level: parent ? 2 : 1,
  ...(parent && {parentValue: parent.value, parentLabel: parent.label, parentLevel: 1}),
  children: [],
});
const [beauty, food] = [option(1, '美妆'), option(2, '食品')];
const options = [
  {...beauty, children: [option(11, '护肤', beauty), option(12, '彩妆', beauty)]},
  {...food, children: [option(21, '零食', food)]},
];
/**
 * Only nodes with a path can be ticked. '食品' is also a group in the second view, but has no path
 * there, so each label is found once.
 */
const leaves = (nodes: readonly IndustryNode[]): IndustryNode[] =>
  nodes.flatMap(node => (node.path ? [node] : leaves(node.children ?? [])));

it.each([
  ['the first level', '食品', ['美妆', '食品'], ['美妆', '食品']],
  ['one industry of the second level', '彩妆', ['护肤', '零食', '彩妆'], ['护肤', '彩妆']],
  ['another industry', '零食', ['护肤', '彩妆', '零食'], ['零食']],
  ['the second level after the first', '护肤', ['美妆', '食品', '护肤'], ['护肤']],
])('keeps of what is ticked only %s', (_what, pressed, ticked, chosen) => {
  // The second view has to be asked for, or its groups would have no children.
  const all = leaves(industryTree(options, 'second'));
  const named = (labels: readonly string[]) => all.filter(({label}) => labels.includes(label));
  const selection = chosenWith(named([pressed])[0]?.path ?? [beauty], named(ticked));
  expect(selection.map(path => path.at(-1)?.label)).toEqual(chosen);
  expect(tickedIn(selection)).toEqual(named(chosen).map(({value}) => value));
});
