import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import {Text} from '../basics/Text';
import type {Choice} from '../core/choices';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type RadioProps<Item extends Choice> = {
  className?: string;
  data?: readonly Item[] | null;
  value?: unknown;
  /** Also called for the chosen row. */
  onChange?: (value: Item['value'], option: Item) => void;
  underLine?: boolean;
  underLineStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The style of all labels, laid over `textStyle`. */
  textSelectedStyle?: StyleProp<TextStyle>;
};

export const makeRadio = ({useTheme, Icon, classOf}: Kit) =>
  function Radio<Item extends Choice>({
    data,
    value: chosen,
    onChange,
    underLine = false,
    underLineStyle,
    containerStyle,
    itemStyle,
    textStyle,
    textSelectedStyle,
    className,
  }: RadioProps<Item>) {
    const looks = useTheme(radioLooks);
    const rows = data ?? [];
    return (
      <View style={[classOf('radio', className), containerStyle]} accessibilityRole="radiogroup">
        {rows.map((option, at) => {
          const {label, value, disabled = false} = option;
          const isChosen = value === chosen;
          return (
            <TouchableOpacity
              key={String(value)}
              accessibilityRole="radio"
              aria-checked={isChosen}
              disabled={disabled}
              style={[
                classOf('radio-item'),
                isChosen && classOf('radio-item-active'),
                disabled && classOf('radio-item-disabled'),
                looks.row,
                itemStyle,
              ]}
              onPress={() => onChange?.(value, option)}
            >
              <Text
                numberOfLines={1}
                ellipsizeMode="middle"
                style={[
                  classOf('radio-item-text'),
                  looks.label,
                  textStyle,
                  isChosen && looks.chosen,
                  textSelectedStyle,
                  disabled && looks.disabled,
                ]}
              >
                {label}
              </Text>
              {isChosen && <Icon name="check" size={20} color={looks.chosen.color} />}
              {underLine && at < rows.length - 1 && <View style={[looks.rule, underLineStyle]} />}
            </TouchableOpacity>
          );
        })}
      </View>
    );
  };

const radioLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 48,
      paddingHorizontal: theme.padding_lg,
    },
    label: {
      flexShrink: 1,
      color: theme.color_text_base,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    chosen: {color: theme.color_brand_primary},
    disabled: {color: theme.color_text_disabled},
    rule: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: theme.padding_lg,
      height: StyleSheet.hairlineWidth,
      backgroundColor: theme.color_divider_line,
    },
  });
