/*
 * Draws one level of the tree as a list, with a row for the whole level on top where the mode
 * allows it. It keeps no state: the open node and the choice come in as props, and presses go out
 * through onExpand, which opens a node, and onToggle, which changes the choice. The mode decides
 * which of the two a press leads to. FixedRows asks for a range of rows, and drawAll and drawRow
 * draw what falls into it.
 */
import {Pressable, StyleSheet, View} from 'react-native';
import {Text} from '../basics/Text';
import {FixedRows} from '../core/FixedRows';
import {isLeaf, type Option, type OptionTree} from '../core/optionTree';
import type {IconName} from '../Icon/iconSet';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

/**
 * In single, the open path is itself the choice. multi-circle puts a circle at each node, and
 * multi-number ticks leaves and counts them one level above.
 */
export type CascaderMode = 'single' | 'multi-circle' | 'multi-number';

export type CascaderColumnProps = {
  mode: CascaderMode;
  tree: OptionTree;
  nodes: readonly Option[];
  /** Without it, the open node is the chosen one. */
  isChosen?: (value: unknown) => boolean;
  /** The value of the node whose children stand in the next column. */
  expanded?: unknown;
  /** Whether this is the lowest level of the tree. */
  isLast: boolean;
  /** How many children of a node are chosen. */
  countOf?: (node: Option) => number;
  useSelectAll?: boolean;
  onExpand: (node: Option) => void;
  /**
   * isChosen tells the state before the press, so true asks the owner to take the nodes out.
   */
  onToggle: (nodes: readonly Option[], isChosen: boolean) => void;
};

/**
 * FixedRows is told this height and the style of a row sets it, so both must use the same number.
 */
const ROW_HEIGHT = 50;
const ALL = '全选';

/** The nodes of one level. */
export const makeCascaderColumn = ({useTheme, Icon, classOf}: Kit) =>
  function CascaderColumn({
    mode,
    tree,
    nodes,
    expanded,
    isChosen = value => value === expanded,
    isLast,
    countOf,
    useSelectAll = false,
    onExpand,
    onToggle,
  }: CascaderColumnProps) {
    const looks = useTheme(columnLooks);
    // In multi-number, the row for all stands in the lowest column only, because branches cannot
    // be ticked there. An empty column gets none, so drawAll does not meet zero nodes, where 0 of
    // 0 would count as all.
    const hasAllRow =
      useSelectAll && nodes.length > 0 && (mode === 'multi-circle' || (mode === 'multi-number' && isLast));

    const toggle = (node: Option) => {
      onToggle([node], isChosen(tree.valueOf(node)));
      // The node that is open already is not opened again, because the multiple modes would then
      // lead the path below it back to its first leaf.
      if (tree.valueOf(node) !== expanded) onExpand(node);
    };

    const drawAll = () => {
      const chosen = nodes.filter(node => isChosen(tree.valueOf(node)));
      const isAll = chosen.length === nodes.length;
      // One of three ticked gives the minus, and a press then passes all three to be chosen. With
      // three of three, a press releases them.
      const icon: IconName = isAll ? 'check-filled' : chosen.length > 0 ? 'minus-filled' : 'circle-outline';
      return (
        <Pressable
          accessibilityRole="button"
          style={[classOf('cascader-all-select'), looks.row]}
          onPress={() => onToggle(isAll ? chosen : nodes, isAll)}
        >
          <Text
            style={[
              classOf('cascader-all-select-text'),
              looks.label,
              mode === 'multi-number' && isAll && looks.chosenLabel,
            ]}
          >
            {mode === 'multi-number' ? `${ALL}（${nodes.length}）` : ALL}
          </Text>
          {mode === 'multi-circle' && (
            <View
              testID={isLast ? 'cascader-multi-circle-all-leaf' : undefined}
              style={[classOf('cascader-all-select-icon'), looks.icon]}
            >
              <Icon name={icon} size={22} color={chosen.length > 0 ? looks.brand.color : looks.empty.color} />
            </View>
          )}
        </Pressable>
      );
    };

    const drawRow = (node: Option) => {
      const value = tree.valueOf(node);
      const isMarked = isChosen(value);
      const hasChosenLabel = isMarked && mode !== 'multi-circle';
      const label = (
        <Text
          numberOfLines={2}
          // Departments of one kind differ at their end.
          ellipsizeMode="middle"
          style={[
            classOf('cascader-picker-item-field-text'),
            hasChosenLabel && classOf('cascader-picker-item-field-text-checked'),
            looks.label,
            hasChosenLabel && looks.chosenLabel,
          ]}
        >
          {tree.labelOf(node)}
        </Text>
      );
      // The lowest level opens nothing, so a row there gets no background, even if the path ends
      // on it.
      const isOpen = !isLast && value === expanded;
      const rowLook = [classOf('cascader-picker-item'), looks.row, isOpen && looks.openRow];

      // Two press areas stand side by side: the label only opens the node, while the circle ticks
      // it and opens it as well.
      if (mode === 'multi-circle') {
        return (
          <View key={String(value)} style={rowLook}>
            <Pressable
              accessibilityRole="button"
              style={[classOf('cascader-picker-item-field'), looks.press]}
              onPress={() => onExpand(node)}
            >
              {label}
            </Pressable>
            <Pressable
              accessibilityRole="checkbox"
              accessibilityLabel={tree.labelOf(node)}
              accessibilityState={{checked: isMarked}}
              testID={`cascader-circle-icon-${String(value)}`}
              style={[classOf('cascader-picker-item-icon'), looks.icon]}
              onPress={() => toggle(node)}
            >
              <Icon
                name={isMarked ? 'check-filled' : 'circle-outline'}
                size={22}
                color={isMarked ? looks.brand.color : looks.empty.color}
              />
            </Pressable>
          </View>
        );
      }

      const count = countOf?.(node) ?? 0;
      // A leaf above the lowest level can be ticked, too: there is nothing below it that a press could open.
      const canBeTicked = mode === 'multi-number' && (isLast || isLeaf(node));
      // In single mode canBeTicked is false, so a press goes to onExpand, and the owner makes the
      // choice out of it.
      return (
        <Pressable
          key={String(value)}
          accessibilityRole="button"
          aria-pressed={isMarked}
          style={rowLook}
          onPress={() => (canBeTicked ? toggle(node) : onExpand(node))}
        >
          {label}
          {count > 0 && (
            <Text style={[classOf('cascader-picker-item-number-text'), looks.count]}>{count}</Text>
          )}
          {isMarked && (isLast || canBeTicked) && (
            <View style={[classOf('cascader-picker-item-checked-icon'), looks.icon]}>
              <Icon
                name={mode === 'single' ? 'check' : 'check-filled'}
                size={mode === 'single' ? 22 : 18}
                color={looks.brand.color}
              />
            </View>
          )}
        </Pressable>
      );
    };

    // The row for all takes index 0 and moves the nodes down by one: for first 0 and last 10, that
    // row and the nodes 0 to 8 are drawn. Without Math.max, slice would start at -1 and count from
    // the end.
    const offset = hasAllRow ? 1 : 0;
    // With node 10 open, the list is asked to start at row 7. With none open, findIndex gives -1
    // and FixedRows gets -4.
    const startAt = nodes.findIndex(node => tree.valueOf(node) === expanded);
    return (
      // Begins a few rows above the chosen one, so that the user sees that there are others.
      <FixedRows count={nodes.length + offset} rowHeight={ROW_HEIGHT} startAt={startAt - 3}>
        {(first, last) => (
          <>
            {first < offset && drawAll()}
            {nodes.slice(Math.max(0, first - offset), last - offset).map(drawRow)}
          </>
        )}
      </FixedRows>
    );
  };

const columnLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT, paddingLeft: theme.padding_md},
    openRow: {backgroundColor: theme.primary_1},
    press: {flex: 1, flexDirection: 'row', height: '100%', alignItems: 'center'},
    label: {
      flexShrink: 1,
      flexGrow: 1,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_h6,
      color: theme.color_text_title,
    },
    chosenLabel: {color: theme.color_brand_primary},
    count: {
      marginHorizontal: theme.padding_md,
      fontSize: theme.font_size_tip,
      color: theme.color_brand_primary,
    },
    icon: {height: '100%', justifyContent: 'center', paddingHorizontal: theme.padding_md},
    empty: {color: theme.grey_6},
    brand: {color: theme.color_brand_primary},
  });
