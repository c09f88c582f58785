/*
 * Lets the user choose a path through a tree in a bottom drawer, with at most two levels side by
 * side. One state holds the chosen nodes and the level in view. A press on a row changes it
 * through `pick`, a press on a chip moves only the level, and `columnsOf` derives the columns from
 * both. The path stays inside the component until `onConfirm` hands it to the page.
 */
import {type ReactNode, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {FixedRows} from '../core/FixedRows';
import {listOf} from '../core/optionTree';
import {useIsNew} from '../core/useIsNew';
import type {Theme} from '../theme/tokens';
import {makeChosenPath, type ChosenPathHandle} from './ChosenPath';
import {columnsOf, pick, placeholder, type SlidingNode, startPath} from './path';
import type {Kit} from '../core/kit';

export type CascaderSlidingProps<Node extends SlidingNode = SlidingNode> = {
  data?: readonly Node[] | null;
  /** The path from the top with which the drawer begins at each opening. */
  value?: readonly Node['value'][] | null;
  /**
   * Each change from false to true drops the path in progress and starts again from `value`.
   */
  visible?: boolean;
  title?: ReactNode;
  cancelText?: ReactNode;
  confirmText?: ReactNode;
  zIndex?: number;
  className?: string;
  /** Of the sheet. */
  style?: StyleProp<ViewStyle>;
  onCancel?: () => void;
  onMaskPress?: () => void;
  /** Gets the chosen path. It may end above a leaf, and is empty when nothing is chosen. */
  onConfirm?: (values: Node['value'][], path: Node[]) => void;
  /** Called when a node is pressed, so that the page can load its children. */
  onPickerChange?: (value: Node['value'], node: Node, path: Node[]) => void;
  /**
   * Called when a chip above the columns is pressed. `path` is the whole chosen path, including
   * the entries below `node`.
   */
  onSelectedListChange?: (value: Node['value'], node: Node, path: Node[]) => void;
};

/**
 * `FixedRows` reckons with this height and the row style sets it, so the two must stay the same.
 */
const ROW_HEIGHT = 48;

/** A sheet in which a path in a tree is chosen, level by level. Only the page opens and closes it, by `visible`. */
export function makeCascaderSliding(kit: Kit<'Drawer' | 'Radio' | 'SheetHeader'>) {
  const {useTheme, classOf, Drawer, Radio, SheetHeader} = kit;
  // Made once for each kit. Made inside the component, it would be a new component type at each
  // render, and React would throw away its state and scroll position.
  const ChosenPath = makeChosenPath(kit);

  return function CascaderSliding<Node extends SlidingNode = SlidingNode>({
    data,
    value,
    visible = false,
    title = '请选择',
    cancelText = '取消',
    confirmText = '确定',
    zIndex,
    className,
    style,
    onCancel,
    onMaskPress,
    onConfirm,
    onPickerChange,
    onSelectedListChange,
  }: CascaderSlidingProps<Node>) {
    const looks = useTheme(slidingLooks);
    const chips = useRef<ChosenPathHandle>(null);
    const options = listOf<Node>(data);
    const [path, setPath] = useState(() => startPath(options, listOf(value)));

    // Both hooks are called before the condition, because a hook inside `||` could be skipped in
    // some renders.
    const hasTurned = useIsNew(visible);
    const hasFilled = useIsNew(options.length > 0);
    if ((hasTurned && visible) || (hasFilled && path.entries.length === 0)) {
      // React renders again at once after a state change during render, so the old path isn't
      // drawn first. Options that arrive late fill only an empty path and leave a choice already
      // made. A new `value` alone doesn't restart the path.
      setPath(startPath(options, listOf(value)));
    }

    const entries = path.entries as readonly Node[];
    // The placeholder appears only where there is something to choose: without options the list
    // stays empty.
    const shownList = (chosen: readonly SlidingNode[]) =>
      (chosen.length > 0 || options.length === 0 ? [...chosen] : [placeholder]) as Node[];

    const press = (level: number, node: Node) => {
      // `path` keeps its old content until the next render, so the callback gets its path from
      // `next`. When a press takes back the only entry, that path is `[placeholder]`, while `node`
      // is still the pressed one.
      const next = pick(path, level, node);
      setPath(next);
      onPickerChange?.(node.value, node, shownList(next.entries));
      // Waits until the new entry is drawn.
      setTimeout(() => chips.current?.scrollTo(level), 100);
    };

    // A column's key joins its level and its parent's value, such as `1 1` below the department 1.
    // Another parent gives a new key, so the column is mounted afresh and starts at its own chosen
    // row. `startAt` leaves two rows above that one: for index 5 it is 3.
    return (
      <Drawer
        fullScreen
        visible={visible}
        drawerPosition="bottom"
        zIndex={zIndex}
        className={className}
        style={[looks.sheet, style]}
        onMaskPress={onMaskPress}
      >
        <SheetHeader
          cancel={cancelText}
          title={title}
          confirm={confirmText}
          style={looks.header}
          titleStyle={looks.title}
          onCancel={() => onCancel?.()}
          onConfirm={() =>
            onConfirm?.(
              entries.map(entry => entry.value),
              [...entries],
            )
          }
        />
        <ChosenPath
          ref={chips}
          entries={shownList(entries)}
          level={entries.length > 0 ? path.level : 0}
          onPress={level => {
            // The deeper entries stay chosen, so going back to look at a level loses nothing, and
            // `onConfirm` still gets the full path.
            setPath({...path, level});
            // The placeholder's chip is disabled, so a press always belongs to an entry that
            // exists.
            const entry = entries[level] as Node;
            onSelectedListChange?.(entry.value, entry, [...entries]);
          }}
        />
        <View style={[classOf('cascader-sliding-pickers'), looks.columns]}>
          {columnsOf(options, path).map(({level, nodes, chosen}) => (
            <View
              key={`${level} ${String(entries[level - 1]?.value)}`}
              style={[classOf('cascader-sliding-picker'), looks.column]}
            >
              <FixedRows
                count={nodes.length}
                rowHeight={ROW_HEIGHT}
                startAt={nodes.findIndex(node => node.value === chosen) - 2}
              >
                {(first, last) => (
                  <Radio
                    data={nodes.slice(first, last) as Node[]}
                    value={chosen}
                    itemStyle={looks.row}
                    onChange={(_, node) => press(level, node)}
                  />
                )}
              </FixedRows>
            </View>
          ))}
        </View>
      </Drawer>
    );
  };
}

const slidingLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {
      height: '62.5%',
      borderTopLeftRadius: theme.border_radius_xxl,
      borderTopRightRadius: theme.border_radius_xxl,
      overflow: 'hidden',
    },
    header: {height: 50},
    title: {fontSize: theme.font_size_subTitle},
    columns: {
      flex: 1,
      flexDirection: 'row',
      borderTopWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
    },
    // Half the width even for a single column: the next level gets the other half.
    column: {width: '50%', borderRightWidth: theme.border_width_light, borderColor: theme.color_divider_line},
    row: {height: ROW_HEIGHT},
  });
