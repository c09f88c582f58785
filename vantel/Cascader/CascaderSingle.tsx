/*
 * Lets the user choose one path, where the open columns and the choice are the same list. A press
 * cuts the path at the level of the node and puts the node there, and onChange gets the result at
 * once, whether or not it ends at a leaf. The path is kept here unless the owner gives value.
 */
import {useMemo, useState} from 'react';
import {createOptionTree, listOf} from '../core/optionTree';
import {useIsNew} from '../core/useIsNew';
import {makeCascaderColumns} from './CascaderColumns';
import type {CascaderModeProps} from './CascaderCore';
import type {Kit} from '../core/kit';

/** Chooses one path down the tree. */
export function makeCascaderSingle(kit: Kit) {
  const CascaderColumns = makeCascaderColumns(kit);

  return function CascaderSingle({
    options,
    value,
    defaultValue,
    valueKey,
    labelKey,
    cancelable = false,
    widthConfig,
    onChange,
  }: CascaderModeProps) {
    const tree = useMemo(
      () => createOptionTree(options, {valueKey, labelKey}),
      [options, valueKey, labelKey],
    );
    const [own, setOwn] = useState(() => listOf(defaultValue));
    if (useIsNew(options)) setOwn(listOf(defaultValue));
    const path = value === undefined ? own : listOf(value);

    return (
      <CascaderColumns
        mode="single"
        tree={tree}
        path={path}
        widthConfig={widthConfig}
        onToggle={() => {}}
        onExpand={(node, level) => {
          const pressed = tree.valueOf(node);
          const isLeft = cancelable && path[level] === pressed;
          // From ['zj', 'hz', 'xh'], a press on 广东省 at level 0 gives ['gd']. With cancelable, a
          // press on 杭州市 at level 1 gives ['zj'].
          const chosen = [...path.slice(0, level), ...(isLeft ? [] : [pressed])];
          if (value === undefined) setOwn(chosen);
          onChange?.(chosen, tree.nodesAlong(chosen), node);
        }}
      />
    );
  };
}
