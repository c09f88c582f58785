import {isValidElement, type ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {Text} from '../basics/Text';
import {withOpacity} from '../core/color';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

const colorsOf = (theme: Theme) => ({
  purple: '#4C2FFB',
  green: '#2BAF3D',
  orange: '#FF7A00',
  blue: '#338AFF',
  red: '#F00',
  primary: theme.color_brand_primary,
  warning: theme.color_brand_warning,
  info: theme.color_brand_info,
  success: theme.color_brand_success,
  danger: theme.color_brand_danger,
  grey: '#666',
});

export type TagColor = keyof ReturnType<typeof colorsOf>;

export type TagProps = {
  className?: string;
  /** The name of one of the kit's colours, or any other colour. */
  color?: TagColor | (string & {});
  size?: 'sm' | 'md' | 'lg';
  type?: 'normal' | 'round' | 'single';
  bordered?: boolean;
  /** Shows a cross. The page has to remove the tag itself. */
  closable?: boolean;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
};

type TagTexts = Partial<Record<NonNullable<TagProps['size']>, TextStyle>>;

export const makeTag = ({useTheme, Icon, classOf}: Kit, texts: TagTexts = {}) =>
  function Tag({
    color = 'primary',
    size = 'sm',
    type = 'normal',
    bordered = false,
    closable = false,
    onClose,
    style,
    textStyle,
    children,
    className,
  }: TagProps) {
    const looks = useTheme(tagLooks);
    const colors = useTheme(colorsOf);
    const tint = Object.hasOwn(colors, color) ? colors[color as TagColor] : color;
    const box: ViewStyle = {
      backgroundColor: withOpacity(tint, 0.05),
      ...(bordered && {borderWidth: 0.5, borderColor: tint}),
    };
    return (
      <View style={[classOf('tag', className), looks.tag, looks[`${size}_${type}`], box, style]}>
        {isValidElement(children) ? (
          children
        ) : (
          <Text
            style={[
              looks.text,
              classOf('tag-text'),
              looks[`${size}_text`],
              texts[size],
              {color: tint},
              textStyle,
            ]}
          >
            {children}
          </Text>
        )}
        {closable && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            hitSlop={15}
            style={[classOf('tag-close'), looks.cross]}
            onPress={onClose}
          >
            <Icon name="close" size={16} color="#BCBBC3" />
          </Pressable>
        )}
      </View>
    );
  };

const shape = (paddingHorizontal: number, paddingVertical: number, borderRadius: number) => ({
  paddingHorizontal,
  paddingVertical,
  borderRadius,
});

const tagLooks = (theme: Theme) => {
  const fontWeight = theme.font_weight_regular;
  return StyleSheet.create({
    tag: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      // As wide as its text in a column, too. `alignSelf` would do the same, but also move the tag in a row.
      width: 'fit-content' as ViewStyle['width'],
      maxWidth: '100%',
    },
    sm_normal: shape(4, 3, theme.border_radius_xxs),
    sm_round: shape(4, 3, 15),
    sm_single: shape(3, 3, 2),
    md_normal: shape(8, 4, theme.border_radius_xxs),
    md_round: shape(8, 4, 20),
    md_single: shape(4, 4, 2),
    lg_normal: shape(10, 2, 3),
    lg_round: shape(10, 2, 16),
    lg_single: shape(5, 2, 3),
    text: {flexShrink: 1},
    sm_text: {fontSize: theme.font_size_h9, fontWeight},
    md_text: {fontSize: theme.font_size_tag, fontWeight},
    lg_text: {fontSize: theme.font_size_subContent, lineHeight: theme.line_height_h6, fontWeight},
    cross: {flexShrink: 0, minWidth: 16, marginLeft: 8},
  });
};
