/*
 * Builds the row of a form that shows a choice from a tree and opens a drawer to change it. The
 * choice is kept twice: confirmed feeds the row, and picked is the draft that the core in the
 * drawer shows and changes. 完成 copies the draft to confirmed and calls onChange, while closing
 * does neither. A changed value from the owner overwrites both. makeCascader takes its parts from
 * a kit and the few differences from a CascaderLook, so that the versions of the kit can share
 * this code.
 */
import {type ReactNode, useMemo, useState} from 'react';
import {type Insets, Pressable, StyleSheet, useWindowDimensions, View} from 'react-native';
import {Text} from '../basics/Text';
import {createOptionTree, isLeaf, listOf, type Option} from '../core/optionTree';
import {useIsNew} from '../core/useIsNew';
import type {DrawerProps} from '../Drawer/Drawer';
import type {Theme} from '../theme/tokens';
import type {CascaderCoreProps} from './CascaderCore';
import type {Kit} from '../core/kit';

/**
 * onChange is replaced because the core reports at each press, but the field reports only a
 * confirmed choice.
 */
export type CascaderProps<Node extends object = Option, Value = string | number> = Omit<
  CascaderCoreProps<Node, Value>,
  'onChange'
> & {
  label?: ReactNode;
  placeholder?: string;
  /** Stands above the options. */
  title?: ReactNode;
  /**
   * Takes the place of the height that heightIn derives from the window.
   */
  drawerHeight?: number;
  /**
   * Spread after the props that the field sets, so these win, even for visible and onMaskPress;
   * style alone is merged.
   */
  drawerProps?: Partial<DrawerProps>;
  disabled?: boolean;
  /** How far a press may be beside the value, such as on the label of the form's row. */
  hitSlop?: Insets;
  wrapperClassName?: string;
  /** Gets the confirmed choice: the path with its nodes, or the chosen leaves. */
  onChange?: (values: Value[], nodes: Node[]) => void;
};

/**
 * One shared list, because a new empty one at each drawing would have the tree built again each
 * time.
 */
const noOptions: readonly never[] = [];

/** Compares the content, because a page may make a new list at each drawing. */
const isSameList = (one: unknown, other: unknown) => {
  const [ours, others] = [listOf(one), listOf(other)];
  // The order counts, since a path is a list from the top: ['zj', 'hz'] and ['hz', 'zj'] differ.
  // Object.is also keeps 1 apart from '1'.
  return ours.length === others.length && ours.every((value, at) => Object.is(value, others[at]));
};

/** The differences between the versions of the kit. */
export type CascaderLook = {
  /** The height of the drawer for that of the window. */
  heightIn: (window: number) => number;
  /** The colours of the placeholder with its arrow, and of the arrow of a disabled row. */
  faint: 'grey_7' | 'color_text_placeholder';
  off: 'grey_5' | 'color_text_disabled';
};

/** A row of a form that shows the choice from a tree and opens the tree. */
export const makeCascader = (
  {
    useTheme,
    classOf,
    Icon,
    CascaderCore,
    Drawer,
    SheetHeader,
  }: Kit<'CascaderCore' | 'Drawer' | 'SheetHeader'>,
  {heightIn, faint, off}: CascaderLook,
) =>
  function Cascader<Node extends object = Option, Value = string | number>({
    options = noOptions,
    value,
    defaultValue,
    valueKey = 'value',
    labelKey = 'label',
    mode = 'single',
    label,
    placeholder,
    title,
    drawerHeight,
    drawerProps,
    disabled = false,
    hitSlop,
    className,
    wrapperClassName,
    onChange,
    ...coreProps
  }: CascaderProps<Node, Value>) {
    const looks = useTheme(cascaderLooks);
    const theme = useTheme(all => all);
    const {height} = useWindowDimensions();
    const [isOpen, setOpen] = useState(false);
    // value wins over defaultValue, which is read at the first drawing only.
    const [confirmed, setConfirmed] = useState(() => listOf<Value>(value ?? defaultValue));
    const [picked, setPicked] = useState(confirmed);
    // Set while drawing, so that the old choice is not painted first. The condition is needed,
    // because setting state at every drawing would never end. A draft that was not confirmed is
    // lost here.
    if (useIsNew<unknown>(value, isSameList)) {
      setConfirmed(listOf(value));
      setPicked(listOf(value));
    }

    const isMultiple = mode === 'multi-circle' || mode === 'multi-number';
    const tree = useMemo(
      () => createOptionTree(options, {valueKey, labelKey}),
      [options, valueKey, labelKey],
    );
    // Looked up at each drawing, because the options often come after the value.
    const nodesOf = (values: readonly Value[]) =>
      (isMultiple ? tree.nodesIn(new Set(values)) : tree.nodesAlong(values)) as Node[];
    const shown = nodesOf(confirmed);
    // ['zj', 'hz', 'yh'] gives 浙江省 / 杭州市 / 余杭区 as one path. With a multiple choice, branches are
    // left out and the leaves are joined by 、. An empty result makes room for the placeholder.
    const summary = (isMultiple ? shown.filter(isLeaf) : shown)
      .map(tree.labelOf)
      .join(isMultiple ? '、' : ' / ');
    // 完成 works only if there is a leaf among these. That keeps half a path, or a node whose
    // children are still to be loaded, from being confirmed.
    const chosen = nodesOf(picked);

    const confirm = () => {
      setConfirmed(picked);
      setOpen(false);
      // Hands out a copy, so that an owner that changes its list does not change the state here.
      onChange?.([...picked], chosen);
    };

    // The core gets picked as its value, so it keeps no choice of its own here, and its reports
    // come back through setPicked.
    return (
      <View style={[classOf('cascader', className), looks.field]}>
        {label !== undefined && (
          <Text style={[classOf('cascader-field-label-text'), looks.label]}>{label}</Text>
        )}
        <Pressable
          accessibilityRole="button"
          disabled={disabled}
          hitSlop={hitSlop}
          style={[classOf('cascader-field-value'), looks.value]}
          onPress={() => setOpen(!isOpen)}
        >
          <Text
            numberOfLines={1}
            style={[
              classOf('cascader-field-value-text'),
              looks.text,
              disabled && looks.disabledText,
              summary === '' && {color: theme[faint]},
            ]}
          >
            {summary || placeholder}
          </Text>
          {isMultiple && shown.length > 0 && (
            <Text
              style={[classOf('cascader-multiple-number'), looks.count, disabled && looks.disabledText]}
            >{`等${shown.length}项`}</Text>
          )}
          <Icon name="right" size={16} color={theme[disabled ? off : faint]} />
        </Pressable>
        <Drawer
          visible={isOpen}
          fullScreen
          drawerPosition="bottom"
          drawerHeight={drawerHeight ?? heightIn(height)}
          onMaskPress={() => setOpen(false)}
          className={wrapperClassName}
          {...drawerProps}
          style={[looks.sheet, drawerProps?.style]}
        >
          <SheetHeader
            cancel="关闭"
            cancelTestID="cascader-close-btn"
            title={title}
            confirm="完成"
            isFaint={!chosen.some(isLeaf)}
            onCancel={() => setOpen(false)}
            onConfirm={chosen.some(isLeaf) ? confirm : undefined}
          />
          <CascaderCore
            {...coreProps}
            mode={mode}
            options={options}
            valueKey={valueKey}
            labelKey={labelKey}
            value={picked}
            onChange={setPicked}
          />
        </Drawer>
      </View>
    );
  };

const cascaderLooks = (theme: Theme) =>
  StyleSheet.create({
    field: {flexDirection: 'row', alignItems: 'center', minHeight: 48},
    label: {marginRight: theme.margin_sm, fontSize: theme.font_size_base, color: theme.color_text_title},
    value: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, alignSelf: 'stretch'},
    text: {flex: 1, textAlign: 'right', fontSize: theme.font_size_base, color: theme.color_text_title},
    disabledText: {color: theme.color_text_disabled},
    count: {fontSize: theme.font_size_base, color: theme.color_text_content},
    sheet: {
      borderTopLeftRadius: theme.border_radius_xxl,
      borderTopRightRadius: theme.border_radius_xxl,
      overflow: 'hidden',
    },
  });
