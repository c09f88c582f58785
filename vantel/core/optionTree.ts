/** A node to choose. The owner names the fields that hold its value and its label. */
export type Option = object;
export type OptionKeys = {valueKey: string; labelKey: string};

type Fields = Readonly<Record<string, unknown>>;
type Place = {node: Option; value: unknown; parent: Place | undefined};

export const childrenOf = (node: Option): readonly Option[] => {
  const {children} = node as Fields;
  return Array.isArray(children) ? children : [];
};

/** A node that says `isLeaf: false` has children that are still to be loaded. */
export const isLeaf = (node: Option) => childrenOf(node).length === 0 && (node as Fields).isLeaf !== false;

/** Forms start their fields with an empty text: only a list is a choice. */
export const listOf = <Value>(value: unknown): readonly Value[] => (Array.isArray(value) ? value : []);

export type OptionTree = ReturnType<typeof createOptionTree>;

/** Answers what a picker asks of its options. Values are unique in a tree, unless they are looked up by path. */
export function createOptionTree(options: readonly Option[], {valueKey, labelKey}: OptionKeys) {
  const valueOf = (node: Option) => (node as Fields)[valueKey];
  const places = new Map<unknown, Place>();
  let depth = 0;
  const visit = (nodes: readonly Option[], parent: Place | undefined, level: number) => {
    depth = Math.max(depth, level);
    for (const node of nodes) {
      const place = {node, value: valueOf(node), parent};
      if (!places.has(place.value)) places.set(place.value, place);
      if (childrenOf(node).length > 0) visit(childrenOf(node), place, level + 1);
    }
  };
  visit(options, undefined, 1);

  const pathOf = (value: unknown): unknown[] => {
    const path = [];
    for (let place = places.get(value); place; place = place.parent) path.unshift(place.value);
    return path;
  };

  const nodesAlong = (path: readonly unknown[]): Option[] => {
    const found: Option[] = [];
    let level = options;
    for (const value of path) {
      const node = level.find(one => valueOf(one) === value);
      if (!node) break;
      found.push(node);
      level = childrenOf(node);
    }
    return found;
  };

  const valuesBelow = (nodes: readonly Option[]): unknown[] =>
    nodes.flatMap(node => childrenOf(node)).flatMap(child => [valueOf(child), ...valuesBelow([child])]);

  return {
    depth,
    valueOf,
    labelOf: (node: Option) => String((node as Fields)[labelKey] ?? ''),
    /** The values from the top down to this one. */
    pathOf,
    /** The nodes of a path from the top, as far as it leads. */
    nodesAlong,
    valuesBelow,

    /** The top level and, for each node of a path, its children. */
    columnsAlong: (path: readonly unknown[]): (readonly Option[])[] => [
      options,
      ...nodesAlong(path)
        .map(childrenOf)
        .filter(children => children.length > 0),
    ],

    /** The nodes of a set of values, from all levels, in the order of the tree. */
    nodesIn: (values: ReadonlySet<unknown>): Option[] =>
      [...places.values()].filter(({value}) => values.has(value)).map(({node}) => node),

    withAncestors: (values: readonly unknown[]): ReadonlySet<unknown> =>
      new Set(values.flatMap(value => [value, ...pathOf(value)])),

    /** Takes nodes out of a set, with all below them and with the ancestors that have no other child in it. */
    without(values: ReadonlySet<unknown>, nodes: readonly Option[]): ReadonlySet<unknown> {
      const left = new Set(values);
      for (const value of [...nodes.map(valueOf), ...valuesBelow(nodes)]) left.delete(value);
      for (const node of nodes) {
        let parent = places.get(valueOf(node))?.parent;
        while (parent && !childrenOf(parent.node).some(child => left.has(valueOf(child)))) {
          left.delete(parent.value);
          parent = parent.parent;
        }
      }
      return left;
    },

    /** Goes on to the first child, to its first child, and so on. */
    downFrom(path: readonly unknown[]): unknown[] {
      const way = [...path];
      let next = path.length > 0 ? childrenOf(places.get(path.at(-1))?.node ?? {})[0] : options[0];
      for (; next; next = childrenOf(next)[0]) way.push(valueOf(next));
      return way;
    },
  };
}
