import type {Choice} from '../core/choices';

export type SlidingNode<Value = unknown> = Choice<Value> & {
  /** An empty list stands for children that are still to be loaded. */
  children?: readonly SlidingNode<Value>[] | null;
};

export type Path = {
  /** The chosen nodes from the top. */
  entries: readonly SlidingNode[];
  /** The level that the columns show. If `value` has ids that the options don't know, the path ends before them. */
  level: number;
};

export type Column = {level: number; nodes: readonly SlidingNode[]; chosen: unknown};

export const placeholder: SlidingNode = {label: '请选择', value: 'VANTEL_PLEASE_SELECTED'};

const find = (nodes: readonly SlidingNode[] | null | undefined, value: unknown) =>
  nodes?.find(node => node.value === value);

export function startPath(data: readonly SlidingNode[], values: readonly unknown[]): Path {
  const entries: SlidingNode[] = [];
  let nodes: SlidingNode['children'] = data;
  for (const value of data.length > 0 ? values : []) {
    const node = find(nodes, value);
    if (!node || (!node.children && entries.length < values.length - 1)) {
      console.error('在data中找不到对应的value');
      break;
    }
    entries.push(node);
    nodes = node.children;
  }
  return {entries, level: values.length - 1};
}

/**
 * The path after a press on a node. A press on the deepest chosen node takes it back; any other replaces the path from
 * that level on.
 */
export function pick({entries}: Path, level: number, node: SlidingNode): Path {
  const isDeepest = level === entries.length - 1 && entries[level]?.value === node.value;
  const chosen = isDeepest ? entries.slice(0, -1) : [...entries.slice(0, level), node];
  return {entries: chosen, level: chosen.length - 1};
}

/** The current level with the one below it, or with the one above it where there is none below. */
export function columnsOf(data: readonly SlidingNode[], {entries, level}: Path): Column[] {
  const levels: SlidingNode['children'][] = [data];
  for (const {value} of entries) levels.push(find(levels.at(-1), value)?.children);

  const hasBelow = level < entries.length && !!levels[level + 1];
  const lower = hasBelow ? level + 1 : Math.min(level, entries.length - 1);
  const shown = lower > 0 ? [lower - 1, lower] : [0];
  return shown.map(at => ({level: at, nodes: levels[at] ?? [], chosen: entries[at]?.value}));
}
