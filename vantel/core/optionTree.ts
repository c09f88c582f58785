/** A node of a tree. The page names the fields with its value and its label. */
export type Option = object;
export type OptionKeys = {valueKey: string; labelKey: string};

type Fields = Readonly<Record<string, unknown>>;
type Place = {node: Option; value: unknown; parent: Place | undefined};

export const childrenOf = (node: Option): readonly Option[] => {
  const {children} = node as Fields;
  return Array.isArray(children) ? children : [];
};

/** A node without children is a leaf, unless `isLeaf: false` says that they are still to be loaded. */
export const isLeaf = (node: Option) => childrenOf(node).length === 0 && (node as Fields).isLeaf !== false;

/** A form field without an initial value has an empty text, which counts as an empty list. */
export const listOf = <Value>(value: unknown): readonly Value[] => (Array.isArray(value) ? value : []);

export type OptionTree = ReturnType<typeof createOptionTree>;

/** Functions to search a tree of options. Values must be unique in the tree, except for those that go by a path. */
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

    /** The top level, and for each node of the path its children. */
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

    /**
     * Removes nodes from a set of values, together with everything below them and with the ancestors that have no other
     * child in the set.
     */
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

    /** Extends a path to the first child, its first child, and so on. */
    downFrom(path: readonly unknown[]): unknown[] {
      const way = [...path];
      let next = path.length > 0 ? childrenOf(places.get(path.at(-1))?.node ?? {})[0] : options[0];
      for (; next; next = childrenOf(next)[0]) way.push(valueOf(next));
      return way;
    },
  };
}
