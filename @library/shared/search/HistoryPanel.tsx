import {useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Icon, type IconProps, Text, type Theme, useTheme, View} from 'vantel';

export type HistoryPanelProps<Item> = {
  items: readonly Item[];
  textOf: (item: Item) => string;
  keyOf?: (item: Item) => string | number;
  title?: string;
  /** How many lines of chips show before the rest is folded away; without it all do. */
  lines?: number;
  /** Shown when there are no searches; without it nothing is. */
  emptyText?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** In the place of the bin. */
  clearText?: string;
  binIcon?: IconProps;
  removeIcon?: IconProps;
  /** Such as how wide a chip may be. */
  chipStyle?: StyleProp<ViewStyle>;
  /** Between two chips of a line. */
  gap?: number;
  /** The arrow that unfolds the rest stands beside the title, not after the last chip. */
  foldsAtTitle?: boolean;
  onChosen: (item: Item) => void;
  /** Without it no chip has a cross. */
  onRemove?: (item: Item) => unknown;
  /** Without it there is no bin. It may ask first. */
  onClear?: () => unknown;
};

const LINE = 44;

/** A refused deletion changes nothing, and is told by whoever refused it. */
const quietly = async (deletion: unknown) => {
  try {
    await deletion;
  } catch {}
};

/** What was searched for before, as chips: press one to search again. */
export function HistoryPanel<Item>({
  items,
  textOf,
  keyOf = textOf,
  title = '最近搜索',
  lines,
  emptyText,
  titleStyle,
  clearText,
  binIcon,
  removeIcon,
  chipStyle,
  gap = 10,
  foldsAtTitle = false,
  onChosen,
  onRemove,
  onClear,
}: HistoryPanelProps<Item>) {
  const looks = useTheme(panelLooks);
  const [height, setHeight] = useState(0);
  const [isUnfolded, setUnfolded] = useState(false);
  const [isClearing, setClearing] = useState(false);
  const folded = lines === undefined ? Infinity : lines * LINE;
  const clear = async () => {
    setClearing(true);
    await quietly(onClear?.());
    setClearing(false);
  };
  if (items.length === 0 && emptyText === undefined) return null;
  const fold = height > folded && !isClearing && (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isUnfolded ? '收起' : '展开'}
      hitSlop={foldsAtTitle ? 12 : undefined}
      style={!foldsAtTitle && looks.fold}
      onPress={() => setUnfolded(!isUnfolded)}
    >
      <Icon name={isUnfolded ? 'up' : 'down'} size={14} color={looks.text.color} />
    </Pressable>
  );
  return (
    <View>
      <View style={looks.head}>
        <Text style={[looks.title, titleStyle]}>{title}</Text>
        {foldsAtTitle && fold}
        {onClear && items.length > 0 && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={clearText ?? `清空${title}`}
            hitSlop={12}
            style={looks.clear}
            onPress={() => void clear()}
          >
            {clearText ? (
              <Text style={looks.faint}>{clearText}</Text>
            ) : (
              <Icon name="trash" size={16} color={looks.faint.color} {...binIcon} />
            )}
          </Pressable>
        )}
      </View>
      {items.length === 0 && <Text style={looks.faint}>{emptyText}</Text>}
      <View style={!isUnfolded && folded < Infinity && [looks.folded, {maxHeight: folded}]}>
        <View
          style={[looks.chips, {columnGap: gap}, folded < Infinity && !foldsAtTitle && looks.besideFold]}
          onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
        >
          {items.map(item => (
            <View key={keyOf(item)} style={[looks.chip, chipStyle]}>
              <Pressable accessibilityRole="button" style={looks.word} onPress={() => onChosen(item)}>
                <Text numberOfLines={1} style={looks.text}>
                  {textOf(item)}
                </Text>
              </Pressable>
              {onRemove && (
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={`删除${textOf(item)}`}
                  hitSlop={8}
                  onPress={() => void quietly(onRemove(item))}
                >
                  <Icon name="close" size={10} color={looks.faint.color} {...removeIcon} />
                </Pressable>
              )}
            </View>
          ))}
        </View>
        {!foldsAtTitle && fold}
      </View>
    </View>
  );
}

const panelLooks = (theme: Theme) => {
  const box = {height: 30, borderRadius: theme.border_radius_xs, backgroundColor: theme.color_ground};
  return StyleSheet.create({
    head: {flexDirection: 'row', alignItems: 'center', gap: 6, height: 44},
    clear: {marginLeft: 'auto'},
    title: {fontSize: 13, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
    faint: {fontSize: 13, color: theme.color_text_placeholder},
    folded: {overflow: 'hidden'},
    chips: {flexDirection: 'row', flexWrap: 'wrap'},
    // Also while there is no button that unfolds: the lines must not depend on it.
    besideFold: {marginRight: 32},
    chip: {
      ...box,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      maxWidth: '45%',
      marginBottom: LINE - box.height,
      paddingHorizontal: 10,
    },
    word: {flexShrink: 1},
    text: {lineHeight: 30, fontSize: 13, color: theme.color_text_content},
    fold: {
      ...box,
      position: 'absolute',
      right: 0,
      bottom: LINE - box.height,
      width: 30,
      alignItems: 'center',
      justifyContent: 'center',
    },
  });
};
