/*
 * Handles the two modes in which many leaves can be chosen. The choice is a set of values that
 * also holds the ancestors of the chosen leaves, so that a column can look up the tick of a node
 * by its value, while onChange reports leaves alone. The open columns are a separate state, path,
 * so opening a node does not change the choice.
 */
import {useMemo, useState} from 'react';
import {childrenOf, createOptionTree, isLeaf, listOf, type Option} from '../core/optionTree';
import {useIsNew} from '../core/useIsNew';
import {makeCascaderColumns} from './CascaderColumns';
import type {CascaderModeProps} from './CascaderCore';
import type {Kit} from '../core/kit';

/**
 * Any number of leaves can be chosen: by a circle at every node, or by one at the leaves alone, with counts one level
 * above.
 */
export function makeCascaderMulti(kit: Kit) {
  const CascaderColumns = makeCascaderColumns(kit);

  return function CascaderMulti({
    mode,
    options,
    value,
    defaultValue,
    valueKey,
    labelKey,
    useSelectAll,
    widthConfig,
    onChange,
    onExpandChange,
  }: CascaderModeProps & {mode: 'multi-circle' | 'multi-number'}) {
    const tree = useMemo(
      () => createOptionTree(options, {valueKey, labelKey}),
      [options, valueKey, labelKey],
    );
    const [own, setOwn] = useState(() => tree.withAncestors(listOf(defaultValue)));
    const given = useMemo(
      () => (value === undefined ? undefined : tree.withAncestors(listOf(value))),
      [tree, value],
    );
    // A given value rules: a press then shows only after the owner has passed the new list.
    const chosen = given ?? own;

    // Opens the columns where the first chosen leaf lies; with nothing chosen, downFrom starts
    // from the top.
    const findOpenPath = () => {
      const nodes = tree.nodesIn(chosen);
      const first = nodes.find(isLeaf) ?? nodes[0];
      return tree.downFrom(first ? tree.pathOf(tree.valueOf(first)) : []);
    };
    const [path, setPath] = useState(findOpenPath);
    // With new options, the choice kept here starts again from defaultValue.
    if (useIsNew(options)) {
      setOwn(tree.withAncestors(listOf(defaultValue)));
      // The path stays, so that children that were loaded for its last node appear beside it.
      if (path.length === 0) setPath(findOpenPath());
    }

    const choose = (nodes: readonly Option[]) => {
      // The nodes come from one column and share their ancestors, so the path of the first serves
      // them all. The list must not be empty.
      const first = tree.pathOf(tree.valueOf(nodes[0] as Option));
      const below = mode === 'multi-circle' ? tree.valuesBelow(nodes) : [];
      return new Set([...chosen, ...first, ...nodes.map(tree.valueOf), ...below]);
    };
    const release = (nodes: readonly Option[]) => {
      // This also takes out what lies below, and a branch with nothing chosen left loses its tick:
      // releasing 广州市 and then 深圳市 clears 广东省.
      if (mode === 'multi-circle') return tree.without(chosen, nodes);
      const gone = nodes.map(tree.valueOf);
      return new Set([...chosen].filter(one => !gone.includes(one)));
    };

    return (
      <CascaderColumns
        mode={mode}
        tree={tree}
        path={path}
        widthConfig={widthConfig}
        isChosen={one => chosen.has(one)}
        countOf={
          mode === 'multi-number'
            ? node => childrenOf(node).filter(child => chosen.has(tree.valueOf(child))).length
            : undefined
        }
        useSelectAll={useSelectAll}
        onToggle={(nodes, isChosen) => {
          const next = isChosen ? release(nodes) : choose(nodes);
          if (!given) setOwn(next);
          const leaves = tree.nodesIn(next).filter(isLeaf);
          onChange?.(leaves.map(tree.valueOf), leaves, nodes.length === 1 ? nodes[0] : undefined);
        }}
        onExpand={node => {
          // Opening 广东省 leads on through 广州市 to 天河区, its first leaf, so that the columns below are
          // filled at once.
          const next = tree.downFrom(tree.pathOf(tree.valueOf(node)));
          setPath(next);
          onExpandChange?.(next);
        }}
      />
    );
  };
}
