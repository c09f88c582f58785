import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {Highlight, type Matching} from '../ui';

export type OptionRowProps = {
  label: ReactNode;
  /** Marks a word in the label. Only for a label that is a text. */
  marks?: Matching & {word: string};
  description?: ReactNode;
  isChosen: boolean;
  /** Draws the label in grey. The row can still be pressed, unless it is `disabled`. */
  isFaint?: boolean;
  disabled?: boolean;
  /** Centres the label. Then only the colour marks the chosen option, not a tick. */
  isCentred?: boolean;
  isCheckBox?: boolean;
  /** Draws a circle instead of the tick, filled when the option is chosen. */
  hasCircle?: boolean;
  /** The size of the tick or circle. */
  markSize?: number;
  /** Makes the row higher, with a line below it. */
  isRuled?: boolean;
  /** For a label that is a text. */
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

export function OptionRow({
  label,
  marks,
  description,
  isChosen,
  disabled = false,
  isFaint = disabled,
  isCentred = false,
  isCheckBox = false,
  hasCircle = false,
  markSize = 20,
  isRuled = false,
  textStyle,
  style,
  onPress,
}: OptionRowProps) {
  const looks = useTheme(rowLooks);
  const text = [
    looks.label,
    isRuled && looks.smallLabel,
    textStyle,
    isChosen && looks.chosen,
    isFaint && looks.faint,
  ];
  return (
    <Pressable
      accessibilityRole={isCheckBox ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      disabled={disabled}
      style={[looks.row, isRuled && looks.ruled, isCentred && looks.centred, style]}
      onPress={onPress}
    >
      <View style={isCentred ? looks.middle : looks.texts}>
        {typeof label === 'string' ? (
          <Text numberOfLines={1} style={text}>
            {marks && !isChosen ? <Highlight text={label} {...marks} /> : label}
          </Text>
        ) : (
          label
        )}
        {typeof description === 'string'
          ? description !== '' && <Text style={looks.description}>{description}</Text>
          : description}
      </View>
      {isChosen && !isCentred && (
        <Icon name={hasCircle ? 'check-filled' : 'check'} size={markSize} color={looks.chosen.color} />
      )}
      {hasCircle && !isChosen && <Icon name="circle-outline" size={markSize} color={looks.circle.color} />}
    </Pressable>
  );
}

const rowLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_sm,
      minHeight: 52,
      paddingHorizontal: theme.padding_lg,
      paddingVertical: theme.padding_sm,
    },
    ruled: {
      minHeight: 55,
      marginHorizontal: theme.padding_lg,
      paddingHorizontal: 0,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
    centred: {justifyContent: 'center'},
    texts: {flex: 1},
    middle: {alignItems: 'center', flexShrink: 1},
    label: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
    },
    smallLabel: {fontSize: theme.font_size_base, lineHeight: theme.line_height_base},
    description: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
    faint: {color: theme.color_text_disabled},
  }),
  chosen: {color: theme.color_brand_primary},
  circle: {color: theme.grey_5},
});
