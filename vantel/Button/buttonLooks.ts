import type {TextStyle, ViewStyle} from 'react-native';
import {withOpacity} from '../core/color';
import type {Theme} from '../theme/tokens';

export type ButtonType = 'normal' | 'outline' | 'tint' | 'text';
export type ButtonStatus = 'primary' | 'danger' | 'info' | 'success' | 'warning' | 'grey';
export type ButtonSize = 'lg' | 'md' | 'sm' | 'xs' | 'mini';

const sizes = {
  lg: {height: 48, paddingHorizontal: 24, font: 'h3'},
  md: {height: 40, paddingHorizontal: 16, font: 'h4'},
  sm: {height: 32, paddingHorizontal: 12, font: 'h5'},
  xs: {height: 28, paddingHorizontal: 10, font: 'h6'},
  mini: {height: 24, paddingHorizontal: 8, font: 'h7'},
} as const satisfies Record<ButtonSize, object>;

type Colors = {background: string; pressed: string; label: string; border?: string};

/** The colours of each type of button, from the three colours of its status. */
const colorsOf: Record<ButtonType, (normal: string, pressed: string, white: string) => Colors> = {
  normal: (normal, pressed, white) => ({background: normal, pressed, label: white}),
  outline: (normal, _, white) => ({
    background: white,
    pressed: withOpacity(normal, 0.1),
    label: normal,
    border: normal,
  }),
  tint: normal => ({background: withOpacity(normal, 0.1), pressed: withOpacity(normal, 0.2), label: normal}),
  text: normal => ({background: 'transparent', pressed: withOpacity(normal, 0.1), label: normal}),
};

export type ButtonLook = {wrapper: ViewStyle; label: TextStyle; pressed: string; pressedLabel: string};

export function buttonLook(
  theme: Theme,
  {type, status, size, isOff}: {type: ButtonType; status: ButtonStatus; size: ButtonSize; isOff: boolean},
): ButtonLook {
  const {height, paddingHorizontal, font} = sizes[size];
  const isFilled = type === 'normal';
  const normal = theme[`color_${status}_${isOff ? 'disabled' : 'normal'}`];
  const pressed = theme[`color_${status}_press`];
  const colors = colorsOf[type](normal, pressed, theme.white);
  return {
    wrapper: {
      height,
      paddingHorizontal,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: size === 'lg' || size === 'md' ? theme.border_radius_md : theme.border_radius_sm,
      backgroundColor: colors.background,
      ...(colors.border && {borderWidth: 1, borderColor: colors.border}),
    },
    label: {
      color: colors.label,
      fontSize: theme[`font_size_${font}`],
      lineHeight: theme[`line_height_${font}`],
      fontWeight: theme.font_weight_medium,
    },
    pressed: colors.pressed,
    pressedLabel: isFilled ? theme.white : pressed,
  };
}
