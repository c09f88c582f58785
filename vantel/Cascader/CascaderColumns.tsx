import {type DimensionValue, StyleSheet, View} from 'react-native';
import type {Option, OptionTree} from '../core/optionTree';
import type {Theme} from '../theme/tokens';
import {makeCascaderColumn, type CascaderColumnProps} from './CascaderColumn';
import type {Kit} from '../core/kit';

export type CascaderColumnsProps = Pick<
  CascaderColumnProps,
  'mode' | 'tree' | 'isChosen' | 'useSelectAll' | 'onToggle'
> & {
  tree: OptionTree;
  /** The nodes whose children are shown, from the top level down. */
  path: readonly unknown[];
  widthConfig?: readonly DimensionValue[];
  countOf?: (node: Option) => number;
  onExpand: (node: Option, level: number) => void;
};

/** The width of a column for trees of up to two levels, and of more. Levels below the third share the room evenly. */
const columnWidths = {few: '50%', many: '33.34%'} as const;

/** The levels of a tree side by side, as far as the path leads. */
export function makeCascaderColumns(kit: Kit) {
  const {useTheme, classOf} = kit;
  const CascaderColumn = makeCascaderColumn(kit);

  return function CascaderColumns({
    path,
    widthConfig,
    countOf,
    onExpand,
    ...columnProps
  }: CascaderColumnsProps) {
    const looks = useTheme(columnsLooks);
    const {depth} = columnProps.tree;
    const width = depth > 2 ? columnWidths.many : columnWidths.few;
    return (
      <View style={looks.columns}>
        {columnProps.tree.columnsAlong(path).map((nodes, level) => (
          // With another key for each node, so that its children begin at the top.
          <View
            key={`${level} ${String(path[level - 1])}`}
            style={[
              classOf('cascader-column'),
              looks.column,
              {width: widthConfig?.[level] ?? width},
              level > 0 && looks.apart,
            ]}
          >
            <CascaderColumn
              {...columnProps}
              nodes={nodes}
              expanded={path[level]}
              isLast={level === depth - 1}
              countOf={level === depth - 2 ? countOf : undefined}
              onExpand={node => onExpand(node, level)}
            />
          </View>
        ))}
      </View>
    );
  };
}

const columnsLooks = (theme: Theme) =>
  StyleSheet.create({
    columns: {flex: 1, flexDirection: 'row', backgroundColor: theme.color_bg_white},
    column: {flexShrink: 1},
    apart: {borderLeftWidth: theme.border_width_light, borderColor: theme.color_divider_line},
  });
