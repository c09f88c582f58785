import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {Text} from '../basics/Text';
import {type Choice, chosenOf, toggled} from '../core/choices';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type CheckBoxProps<Item extends Choice> = {
  className?: string;
  data?: readonly Item[] | null;
  /** The same as `data`, which wins. */
  options?: readonly Item[];
  value?: readonly Item['value'][];
  onChange?: (values: Item['value'][], options: Item[], pressed: Item['value']) => void;
  containerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  itemSelectedStyle?: StyleProp<ViewStyle>;
  textSelectedStyle?: StyleProp<TextStyle>;
};

export const makeCheckBox = ({useTheme, Icon, classOf}: Kit) =>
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
  }: CheckBoxProps<Item>) {
    const theme = useTheme(all => all);
    const looks = useTheme(checkBoxLooks);
    const rows = data ?? [];

    const press = (value: Item['value']) => {
      // A form field without a starting value holds an empty text.
      if (!Array.isArray(ticked)) return;
      const values = toggled(ticked, value);
      onChange?.(values, chosenOf(rows, values), value);
    };

    return (
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={[classOf('checkbox', className), containerStyle]}
      >
        {rows.map(({label, value, disabled = false}) => {
          const isTicked = Array.isArray(ticked) && ticked.includes(value);
          const tickedColor = disabled ? theme.color_primary_disabled : theme.color_brand_primary;
          const plainColor = disabled ? theme.color_text_disabled : theme.color_text_title;
          return (
            <Pressable
              key={String(value)}
              accessibilityRole="checkbox"
              aria-checked={isTicked}
              disabled={disabled}
              style={[classOf('checkbox-item'), looks.row, itemStyle, isTicked && itemSelectedStyle]}
              onPress={() => press(value)}
            >
              <Text
                numberOfLines={1}
                style={[
                  classOf('checkbox-item-text'),
                  isTicked && classOf('checkbox-item-text-active'),
                  disabled && classOf('checkbox-item-text-disabled'),
                  looks.label,
                  {color: isTicked ? tickedColor : plainColor},
                  textStyle,
                  isTicked && textSelectedStyle,
                ]}
              >
                {label}
              </Text>
              <Icon
                name={isTicked ? 'check-filled' : 'loading-finished'}
                size={22}
                color={isTicked ? tickedColor : theme.grey_5}
              />
            </Pressable>
          );
        })}
      </ScrollView>
    );
  };

const checkBoxLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 48,
      paddingHorizontal: theme.padding_lg,
    },
    label: {flexShrink: 1, fontSize: theme.font_size_base, lineHeight: theme.line_height_base},
  });
