import type {TextStyle} from 'react-native';
import type {AvatarSize} from '../Avatar/Avatar';
import {colors as firstColors, kitComponentTokens, kitPalette, meaningsOf} from '../theme/tokens';
import {fennixPictures} from './pictures';

export {fonts} from '../theme/tokens';

const greys = {
  grey_1: '#FFFFFF',
  grey_2: '#FBFCFC',
  grey_3: '#F8F8F9',
  grey_4: '#F4F4F5',
  grey_5: '#EBEBED',
  grey_6: '#DFE0E2',
  grey_7: '#D5D6D9',
  grey_8: '#BFC1C5',
  grey_9: '#969AA0',
  grey_10: '#64666B',
  grey_11: '#323335',
};

/** Colours that are the same in every theme: `colors.grey_11`. */
export const colors = {...firstColors, ...greys};

const palette = {...kitPalette, ...greys};

type Family = 'primary' | 'info' | 'danger' | 'success' | 'warning';
type State = 'active' | 'normal' | 'hover' | 'disabled' | 'light';

const families: readonly Family[] = ['primary', 'info', 'danger', 'success', 'warning'];
const steps = {active: 7, normal: 6, hover: 5, disabled: 3, light: 1, press: 7} as const;

/** The colours of a family's states; `press` is what the first version calls `active`. */
const statesOf = (family: Family, from: Family = family) =>
  Object.entries(steps).map(([state, step]) => [`color_${family}_${state}`, palette[`${from}_${step}`]]);

const stateColors = Object.fromEntries(families.flatMap(family => statesOf(family))) as Record<
  `color_${Family}_${State | 'press'}`,
  string
>;

const textStyle = (
  fontSize: number,
  lineHeight: number,
  fontWeight: TextStyle['fontWeight'],
): Pick<TextStyle, 'fontSize' | 'lineHeight' | 'fontWeight'> => ({fontSize, lineHeight, fontWeight});

const avatarSides: Record<AvatarSize, number> = {lg: 64, md: 48, sm: 40, xs: 32, mini: 24, xxs: 16};

const avatarTokens = Object.fromEntries(
  Object.entries(avatarSides).flatMap(([size, side]) => [
    [`avatar_circle_${size}_size`, side],
    [`avatar_round_${size}_size`, side],
    [`avatar_round_${size}_radius`, side / 8],
  ]),
) as Record<`avatar_${'circle' | 'round'}_${AvatarSize}_size` | `avatar_round_${AvatarSize}_radius`, number>;

/** The second version's theme: all tokens of the first, and some of its own. */
export const purpleTheme = {
  ...palette,
  ...kitComponentTokens,
  ...meaningsOf(palette),
  ...stateColors,
  ...avatarTokens,

  color_brand_info: palette.primary_6,
  color_grey_disabled: palette.grey_4,

  color_text_secondary: palette.grey_10,
  color_text_white: palette.grey_1,

  color_divider_line: palette.grey_5,
  color_divider_light: palette.grey_4,
  color_divider_normal: palette.grey_6,
  color_divider_hover: palette.grey_8,
  color_border_light: palette.grey_4,
  color_border_normal: palette.grey_6,
  color_border_hover: palette.grey_8,

  color_bg_light: '#FFFFFF0D',
  color_bg_mask: '#1A1A1B80',
  color_bg_dark: '#3233350D',
  color_bg_header: palette.grey_2,
  color_bg_normal: palette.grey_4,
  // The first greys of the second version are almost white, so darker ones are used.
  color_ground_light: palette.grey_4,
  color_ground: palette.grey_4,
  color_ground_dark: palette.grey_5,

  font_base: textStyle(14, 22, '400'),
  font_bold_1: textStyle(14, 22, '500'),
  font_bold_2: textStyle(16, 24, '500'),
  font_desc: textStyle(12, 18, '400'),

  sheet_is_ruled: true,

  toast_duration: 800,
  toast_duration_loading: 800,
};

export type NextTheme = typeof purpleTheme;

const bluePalette = Object.fromEntries(
  Array.from({length: 11}, (_, at) => [`primary_${at + 1}`, palette[`info_${at + 1}` as 'info_1']]),
) as Partial<NextTheme>;

export const blueTheme: Partial<NextTheme> = {
  ...bluePalette,
  ...(Object.fromEntries(statesOf('primary', 'info')) as Partial<NextTheme>),
  color_brand_primary: palette.info_6,
  color_brand_info: palette.info_6,
};

/** The blue theme with pictures of its own. */
export const fennixTheme: Partial<NextTheme> = {...blueTheme, ...fennixPictures};
