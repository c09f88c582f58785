import {type ReactNode, useContext} from 'react';
import {Pressable, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {FormLabel, FormLook} from './FormLabel';

export type FormRowProps = {
  label?: ReactNode;
  labelWidth?: number;
  required?: boolean;
  /** Several texts are joined, with their number if there are two or more. An element is drawn as it is. */
  content?: ReactNode | readonly string[];
  placeholder?: string;
  /** Replaces the arrow; with `null` there is none. */
  right?: ReactNode;
  disabled?: boolean;
  /** Puts the content at the right end instead of beside the label. */
  alignRight?: boolean;
  /** For a text; 0 shows all of it. */
  numberOfLines?: number;
  /** Puts the label beside the first line, for content of many lines. */
  isTall?: boolean;
  /** Puts the content on a line of its own if it doesn't fit beside the label. */
  canWrap?: boolean;
  /** What is wrong with the value, shown below the row. */
  warning?: string;
  /** Stands below the row while there is no `warning`. */
  help?: ReactNode;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** The same as `content`. */
  children?: ReactNode;
};

const isTexts = (content: FormRowProps['content']): content is readonly string[] =>
  Array.isArray(content) && content.every(item => typeof item === 'string');

/** On a narrower screen, such as one enlarged to 200 %, the label takes a line of its own. */
const NARROW = 260;

/** A row of a form: a label, the entered value, and an arrow if a press opens something. */
export function FormRow({
  label,
  labelWidth = 122,
  required = false,
  children,
  content = children,
  placeholder = '请选择',
  right,
  disabled = false,
  alignRight = false,
  numberOfLines = 1,
  isTall = false,
  canWrap = false,
  warning = '',
  help,
  style,
  onPress,
}: FormRowProps) {
  const looks = useTheme(rowLooks);
  const {hasSmallArrow = false, isStill = false} = useContext(FormLook);
  const isNarrow = useWindowDimensions().width < NARROW;
  const texts = isTexts(content) ? content : [];
  const text = isTexts(content) ? texts.join(',') : content;
  const isText = text === undefined || text === null || typeof text === 'string' || typeof text === 'number';
  const arrow = hasSmallArrow ? looks.smallArrow : looks.arrow;
  const end = right === undefined && !disabled ? <Icon name="right" {...arrow} /> : right;
  const rowStyle = [
    looks.row,
    isTall && looks.tall,
    alignRight && looks.near,
    (canWrap || isNarrow) && looks.wrapping,
  ];
  const parts = (
    <>
      {label !== undefined && label !== '' && (
        <FormLabel
          required={required}
          style={[{width: isNarrow ? '100%' : labelWidth}, isTall && looks.tall]}
        >
          {label}
        </FormLabel>
      )}
      <View style={[looks.content, canWrap && looks.asWideAsNeeded]}>
        {isText ? (
          <Text
            numberOfLines={numberOfLines}
            style={[
              looks.text,
              alignRight && looks.alignedRight,
              disabled && looks.disabled,
              (text ?? '') === '' && looks.placeholder,
            ]}
          >
            {(text ?? '') === '' ? placeholder : text}
          </Text>
        ) : (
          text
        )}
        {texts.length > 1 && <Text style={looks.count}>{texts.length}</Text>}
      </View>
      {typeof end === 'string' ? <Text style={[looks.text, disabled && looks.disabled]}>{end}</Text> : end}
    </>
  );
  return (
    <View style={[looks.frame, style]}>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          disabled={disabled}
          style={({pressed}) => [rowStyle, pressed && !isStill && looks.pressed]}
          onPress={onPress}
        >
          {parts}
        </Pressable>
      ) : (
        <View style={rowStyle}>{parts}</View>
      )}
      {warning !== '' && (
        <Text role="alert" style={looks.warning}>
          {warning}
        </Text>
      )}
      {warning === '' && !!help && <Text style={[looks.warning, looks.help]}>{help}</Text>}
    </View>
  );
}

const rowLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_base, lineHeight: theme.line_height_base};
  return {
    ...StyleSheet.create({
      frame: {
        backgroundColor: theme.color_bg_white,
        borderBottomWidth: theme.border_width_light,
        borderColor: theme.color_divider_line,
      },
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: theme.padding_sm,
        minHeight: 52,
        paddingVertical: 12,
      },
      tall: {alignItems: 'flex-start'},
      // The arrow stands as close as in `PickerField`.
      near: {gap: theme.padding_xxs},
      pressed: {opacity: 0.5},
      wrapping: {flexWrap: 'wrap'},
      content: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
      asWideAsNeeded: {flexBasis: 'auto'},
      text: {...text, flexShrink: 1, color: theme.color_text_title},
      alignedRight: {flexGrow: 1, textAlign: 'right'},
      disabled: {color: theme.color_text_placeholder},
      placeholder: {color: theme.grey_7},
      count: {
        paddingHorizontal: 6,
        borderRadius: theme.border_radius_xs,
        fontSize: theme.font_size_tag,
        lineHeight: theme.line_height_tag,
        color: theme.primary_6,
        backgroundColor: theme.primary_1,
      },
      warning: {
        paddingBottom: theme.padding_sm,
        color: theme.color_brand_danger,
        fontSize: theme.font_size_tip,
        lineHeight: theme.line_height_tip,
      },
      help: {color: theme.color_text_placeholder},
    }),
    arrow: {size: 18, color: theme.grey_7},
    smallArrow: {size: 14, color: theme.grey_8},
  };
};
