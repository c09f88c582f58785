/*
 * Draws a list of choices as rows of which any number can be ticked. The component holds no ticks
 * of its own: they come from `value`, and a press only reports the list that would follow. The
 * page has to hand that list back before the row changes. The same factory makes the scrolling
 * list and the free one, which differ in their frame and icon size.
 */
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {Text} from '../basics/Text';
import {type Choice, chosenOf, toggled} from '../core/choices';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type CheckBoxProps<Item extends Choice> = {
  className?: string;
  data?: readonly Item[] | null;
  /** The same as `data`, which is used if both are there. */
  options?: readonly Item[];
  /**
   * Compared without conversion: the text `'1'` doesn't tick a row with the number 1.
   */
  value?: readonly Item['value'][];
  /**
   * Gets the complete new list, the matching items, and the value of the row that was pressed,
   * whether it was ticked or cleared.
   */
  onChange?: (values: Item['value'][], options: Item[], pressed: Item['value']) => void;
  containerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  itemSelectedStyle?: StyleProp<ViewStyle>;
  textSelectedStyle?: StyleProp<TextStyle>;
};

export type FreeCheckBoxProps<Item extends Choice> = CheckBoxProps<Item> & {
  /** The side on which the icon stands. */
  placement?: 'left' | 'right';
  /** Rows side by side instead of one below the other. */
  horizontal?: boolean;
};

/** With `isFree` the rows don't scroll by themselves, so that they can stand in a page that scrolls. */
export const makeCheckBox = ({useTheme, Icon, classOf}: Kit, isFree = false) =>
  function CheckBox<Item extends Choice>({
    options,
    data = options,
    value: ticked = [],
    onChange,
    containerStyle,
    itemStyle,
    textStyle,
    itemSelectedStyle,
    textSelectedStyle,
    className,
    placement = 'right',
    horizontal = false,
  }: FreeCheckBoxProps<Item>) {
    // The whole theme is needed beside the style sheet, because the colours of icon and label
    // depend on each row's state.
    const theme = useTheme(all => all);
    const looks = useTheme(checkBoxLooks);
    // `options` steps in only where `data` is undefined. With `data` null the list is empty, even
    // if `options` is given.
    const rows = data ?? [];

    const press = (value: Item['value']) => {
      // Without an initial value, the value of a form field is an empty text.
      if (!Array.isArray(ticked)) return;
      // The new values come first, since the items reported are looked up with them.
      const values = toggled(ticked, value);
      onChange?.(values, chosenOf(rows, values), value);
    };

    const content = rows.map(({label, value, disabled = false}) => {
      // A value that isn't an array ticks no row.
      const isTicked = Array.isArray(ticked) && ticked.includes(value);
      // A disabled row can still be ticked, and then shows the paler colour on both its icon and
      // its label.
      const tickedColor = disabled ? theme.color_primary_disabled : theme.color_brand_primary;
      const icon = (
        <View style={[classOf('checkbox-item-icon'), isTicked && classOf('checkbox-item-icon-active')]}>
          <Icon
            name={isTicked ? 'check-filled' : 'loading-finished'}
            size={isFree ? 20 : 22}
            color={isTicked ? tickedColor : theme.grey_5}
          />
        </View>
      );
      // Later styles win. `textStyle` gives way to the ticked colour, `textSelectedStyle` can
      // replace that, and the colour of a disabled row beats them all. The key is the value as
      // text, so the values 1 and `'1'` in one list would clash.
      return (
        <Pressable
          key={String(value)}
          accessibilityRole="checkbox"
          aria-checked={isTicked}
          disabled={disabled}
          style={[
            classOf('checkbox-item'),
            looks.row,
            placement === 'left' && looks.iconFirst,
            horizontal && looks.beside,
            itemStyle,
            isTicked && itemSelectedStyle,
          ]}
          onPress={() => press(value)}
        >
          {placement === 'left' && icon}
          <Text
            numberOfLines={1}
            ellipsizeMode="middle"
            style={[
              classOf('checkbox-item-text'),
              isTicked && classOf('checkbox-item-text-active'),
              disabled && classOf('checkbox-item-text-disabled'),
              looks.label,
              textStyle,
              isTicked && {color: theme.color_brand_primary},
              isTicked && textSelectedStyle,
              disabled && {color: isTicked ? tickedColor : theme.color_text_disabled},
            ]}
          >
            {label}
          </Text>
          {placement === 'right' && icon}
        </Pressable>
      );
    });
    // `containerStyle` stands last, so the page can override the frame.
    const frame = [classOf('checkbox', className), horizontal && looks.flow, containerStyle];
    if (isFree) return <View style={frame}>{content}</View>;
    return (
      <ScrollView showsVerticalScrollIndicator={false} style={frame}>
        {content}
      </ScrollView>
    );
  };

/**
 * The label may shrink, so a long one is cut in the middle and leaves the icon its room.
 */
const checkBoxLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 48,
      paddingHorizontal: theme.padding_lg,
    },
    iconFirst: {justifyContent: 'flex-start', gap: theme.padding_sm},
    flow: {flexDirection: 'row', flexWrap: 'wrap'},
    beside: {gap: theme.padding_xs},
    label: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
  });
