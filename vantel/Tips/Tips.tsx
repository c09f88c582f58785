import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet, type TextStyle, View} from 'react-native';
import {TextNode} from '../core/children';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

const colorsOf = (theme: Theme) => ({
  purple: {text: '#4C2FFB', background: '#EEEBFF'},
  green: {text: '#2BAF3D', background: '#EFFBF0'},
  orange: {text: '#FF7A00', background: '#FFF4EB'},
  red: {text: '#F44F52', background: '#FEECEC'},
  primary: {text: theme.color_brand_primary, background: theme.primary_1},
  success: {text: theme.color_brand_success, background: theme.success_1},
  info: {text: theme.color_brand_info, background: theme.info_1},
  danger: {text: theme.color_brand_danger, background: theme.danger_1},
  warning: {text: theme.color_brand_warning, background: theme.warning_1},
  grey: {text: theme.color_text_placeholder, background: theme.grey_2},
});

export type TipsColor = keyof ReturnType<typeof colorsOf>;

export type TipsProps = {
  className?: string;
  type?: TipsColor;
  /** The same as `type`, which is used if both are there. */
  color?: TipsColor;
  text?: ReactNode;
  textColor?: string;
  backgroundColor?: string;
  closable?: boolean;
  onClose?: () => void;
  detailsText?: ReactNode;
  detailsTextColor?: string;
  showDetailsIcon?: boolean;
  onDetailsPress?: () => void;
};

/** A notice over the full width. Once closed it stays closed. */
export const makeTips = (
  {useTheme, Icon, classOf}: Kit,
  useFont: () => TextStyle | undefined = () => undefined,
) =>
  function Tips({
    color = 'primary',
    type = color,
    text,
    closable = false,
    onClose,
    detailsText,
    showDetailsIcon = false,
    onDetailsPress,
    className,
    ...colors
  }: TipsProps) {
    const [isOpen, setOpen] = useState(true);
    const looks = useTheme(tipsLooks);
    const font = useFont();
    const named = useTheme(colorsOf)[type] as {text: string; background: string} | undefined;
    if (!isOpen) return null;

    const textColor = colors.textColor ?? named?.text;
    const detailsColor = colors.detailsTextColor ?? named?.text;
    const showsArrow = showDetailsIcon && !closable;
    return (
      <View
        style={[
          classOf('tips', className),
          looks.bar,
          {backgroundColor: colors.backgroundColor ?? named?.background},
        ]}
      >
        <Icon
          name="attention-filled"
          size="sm"
          color={textColor}
          style={[classOf('tips-left-icon'), looks.icon]}
        />
        <Pressable
          disabled={!onDetailsPress}
          style={[classOf('tips-content'), looks.textArea]}
          onPress={onDetailsPress}
        >
          <TextNode
            numberOfLines={2}
            style={[classOf('tips-content-text'), looks.text, font, {color: textColor}]}
          >
            {text}
          </TextNode>
        </Pressable>
        {!!detailsText && (
          <Pressable
            accessibilityRole="link"
            style={[classOf('tips-right'), !showsArrow && !closable && looks.last]}
            onPress={onDetailsPress}
          >
            <TextNode style={[classOf('tips-right-text'), looks.text, font, {color: detailsColor}]}>
              {detailsText}
            </TextNode>
          </Pressable>
        )}
        {showsArrow && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="详情"
            style={[classOf('tips-right-icon'), looks.last]}
            onPress={onDetailsPress}
          >
            <Icon name="right" size="sm" color={detailsColor} />
          </Pressable>
        )}
        {closable && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            hitSlop={10}
            style={[classOf('tips-close'), looks.last]}
            onPress={() => {
              onClose?.();
              setOpen(false);
            }}
          >
            <Icon name="close" size="sm" color={textColor} />
          </Pressable>
        )}
      </View>
    );
  };

const tipsLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {width: '100%', flexDirection: 'row', alignItems: 'center'},
    icon: {marginLeft: theme.padding_lg},
    textArea: {
      flex: 1,
      paddingLeft: theme.padding_xxs,
      paddingRight: theme.padding_lg,
      paddingVertical: theme.padding_sm,
    },
    text: {
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      fontWeight: theme.font_weight_regular,
    },
    last: {marginLeft: 2, marginRight: theme.padding_lg},
  });
