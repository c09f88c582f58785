import {useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Icon, type IconProps, Text, type Theme, useTheme, View} from 'vantel';

export type HistoryPanelProps<Item> = {
  items: readonly Item[];
  textOf: (item: Item) => string;
  keyOf?: (item: Item) => string | number;
  title?: string;
  /** The number of lines of chips that are shown before the others are folded away; by default all are shown. */
  lines?: number;
  /** The text when there are no searches; without it nothing is drawn then. */
  emptyText?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Replaces the icon of the bin. */
  clearText?: string;
  binIcon?: IconProps;
  removeIcon?: IconProps;
  /** For example the greatest width of a chip. */
  chipStyle?: StyleProp<ViewStyle>;
  /** The gap between two chips of a line. */
  gap?: number;
  /** Puts the arrow that unfolds the other lines beside the title instead of after the last chip. */
  foldsAtTitle?: boolean;
  onChosen: (item: Item) => void;
  /** Removes a search. Without it the chips have no cross. */
  onRemove?: (item: Item) => unknown;
  /** Removes all searches; it may ask the user first. Without it there is no bin. */
  onClear?: () => unknown;
};

const LINE = 44;

/** If a deletion is refused, the list stays as it is, and `onRemove` or `onClear` has told the user. */
const quietly = async (deletion: unknown) => {
  try {
    await deletion;
  } catch {}
};

/** The user's last searches as chips: a press searches for the same again. */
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
    // The margin is there even without the arrow, because the breaking of the lines decides whether there is one.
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
