// Colours, sizes and spacings of every screen. Semantic tokens are copies: an app that changes `primary_6`
// alone keeps the brand colour; it changes `color_brand_primary` too when it means both.
import type {TextStyle} from 'react-native';
import {emptyPicture, noAuthPicture, offlinePicture} from './pictures';

const scales = {
  primary: '#EEEBFF #CEC5FE #AEA0FD #8E7AFC #6E55FC #4C2FFB #2A05FA #2304CF #1B03A5 #14027A #0D0250',
  warning: '#FFF4EB #FFDCBC #FFC48D #FFAC5E #FF932F #FF7A00 #DC6A00 #BA5A00 #974900 #743800 #522700',
  info: '#EBF4FF #C6E1FF #A2CEFF #7EBAFF #5AA7FF #3693FF #097CFF #0066DA #0051AD #003B7F #002652',
  success: '#EFFBF0 #C3F0C9 #97E6A2 #6CDB7B #40D053 #2BAF3D #269935 #20832D #1B6D26 #15571E #104217',
  danger: '#FEECEC #FCCCCD #FAADAE #F88E8F #F66E71 #F44F52 #F12225 #D50D11 #A80A0D #7A080A #4D0506',
  grey: '#F8F7FF #F3F2FA #EEEDF5 #E9E8F0 #E5E3EC #DAD9E1 #D0CFD7 #BCBBC3 #96959D #65646C #34333B',
} as const;

type Scale = keyof typeof scales;
type Step = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11;

const scaleColors = Object.fromEntries(
  Object.entries(scales).flatMap(([scale, colors]) =>
    colors.split(' ').map((color, at) => [`${scale}_${at + 1}`, color]),
  ),
) as Record<`${Scale}_${Step}`, string>;

/** Colours that are the same in every theme: `colors.grey_11`. */
export const colors = {...scaleColors, white: '#FFFFFF', black: '#000000', background: '#F5F5F5'};

export const kitPalette = {
  ...colors,
  opacity: 'transparent',

  font_size_h0: 24,
  font_size_h1: 20,
  font_size_h2: 17,
  font_size_h3: 16,
  font_size_h4: 15,
  font_size_h5: 14,
  font_size_h6: 13,
  font_size_h7: 12,
  font_size_h8: 11,
  font_size_h9: 10,

  line_height_h0: 36,
  line_height_h1: 30,
  line_height_h2: 26,
  line_height_h3: 24,
  line_height_h4: 23,
  line_height_h5: 22,
  line_height_h6: 20,
  line_height_h7: 18,
  line_height_h8: 17,
  line_height_h9: 15,

  font_weight_semibold: '600' as TextStyle['fontWeight'],
  font_weight_medium: '500' as TextStyle['fontWeight'],
  font_weight_regular: '400' as TextStyle['fontWeight'],

  border_radius_xxs: 2,
  border_radius_xs: 4,
  border_radius_sm: 6,
  border_radius_md: 8,
  border_radius_lg: 10,
  border_radius_xl: 12,
  border_radius_xxl: 16,

  padding_xxs: 4,
  padding_xs: 6,
  padding_sm: 8,
  padding_md: 12,
  padding_lg: 16,
  padding_xl: 18,
  padding_xxl: 20,

  margin_xxs: 10,
  margin_xs: 12,
  margin_sm: 16,
  margin_md: 20,
  margin_lg: 24,
  margin_xl: 28,

  border_width_light: 0.5,
  border_width_regular: 1,
  border_width_bold: 2,
};

const sizeOf = (step: 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9) => ({
  fontSize: kitPalette[`font_size_h${step}`],
  lineHeight: kitPalette[`line_height_h${step}`],
});

/** Sizes of texts that are the same in every theme: `{...fonts.h7, color: colors.grey_10}`. */
export const fonts = {
  h0: sizeOf(0),
  h1: sizeOf(1),
  h2: sizeOf(2),
  h3: sizeOf(3),
  h4: sizeOf(4),
  h5: sizeOf(5),
  h6: sizeOf(6),
  h7: sizeOf(7),
  h8: sizeOf(8),
  h9: sizeOf(9),
};

/** Tokens whose names the components compose, such as `icon_sm_size`. */
export const kitComponentTokens = {
  icon_sm_size: 14,
  icon_md_size: 22,
  icon_lg_size: 24,
  header_height: 48,
  header_node_width: 96,
  switch_lg_size: {width: 40, height: 24},
  switch_md_size: {width: 32, height: 20},
  /** Whether a sheet has lines between its options and shows the chosen one in colour. */
  sheet_is_ruled: false,
  placeholder_empty_img: emptyPicture,
  placeholder_noAuth_img: noAuthPicture,
  placeholder_offline_img: offlinePicture,
};

/** The tokens that are named after their meaning, made from the colours and sizes of either version. */
export const meaningsOf = (palette: typeof kitPalette) => ({
  color_brand_primary: palette.primary_6,
  color_brand_warning: palette.warning_6,
  color_brand_danger: palette.danger_6,
  color_brand_info: palette.info_6,
  color_brand_success: palette.success_6,
  color_brand_grey: palette.grey_6,

  color_text_base: palette.grey_11,
  color_text_title: palette.grey_11,
  color_text_content: palette.grey_10,
  color_text_placeholder: palette.grey_9,
  color_text_disabled: palette.grey_8,
  color_text_secondary: palette.grey_6,
  color_text_white: palette.white,

  color_primary_normal: palette.primary_6,
  color_primary_press: palette.primary_7,
  color_primary_disabled: palette.primary_2,
  color_info_normal: palette.info_6,
  color_info_press: palette.info_7,
  color_info_disabled: palette.info_2,
  color_danger_normal: palette.danger_6,
  color_danger_press: palette.danger_7,
  color_danger_disabled: palette.danger_2,
  color_success_normal: palette.success_6,
  color_success_press: palette.success_7,
  color_success_disabled: palette.success_2,
  color_warning_normal: palette.warning_6,
  color_warning_press: palette.warning_7,
  color_warning_disabled: palette.warning_2,
  color_grey_normal: palette.grey_6,
  color_grey_press: palette.grey_7,
  color_grey_disabled: palette.grey_2,

  color_divider_line: palette.grey_4,
  color_bg_white: palette.white,
  color_bg_base: palette.background,
  color_bg_mask: '#0000004D',
  // The backgrounds of pressed and filled elements on white.
  color_ground_light: palette.grey_1,
  color_ground: palette.grey_2,
  color_ground_dark: palette.grey_4,

  font_size_base: palette.font_size_h4,
  line_height_base: palette.line_height_h4,
  font_size_title: palette.font_size_h2,
  line_height_title: palette.line_height_h2,
  font_size_subTitle: palette.font_size_h3,
  line_height_subTitle: palette.line_height_h3,
  font_size_subContent: palette.font_size_h5,
  line_height_subContent: palette.line_height_h5,
  font_size_tip: palette.font_size_h6,
  line_height_tip: palette.line_height_h6,
  font_size_tag: palette.font_size_h7,
  line_height_tag: palette.line_height_h7,
});

export const kitTheme = {...kitPalette, ...kitComponentTokens, ...meaningsOf(kitPalette)};

export type Theme = typeof kitTheme;

/** The blue variant, which the web build of an app uses. */
export const blueTheme: Partial<Theme> = {
  ...(Object.fromEntries(
    Array.from({length: 11}, (_, at) => [
      `primary_${at + 1}`,
      kitPalette[`info_${at + 1}` as `info_${Step}`],
    ]),
  ) as Partial<Theme>),
  color_brand_primary: kitPalette.info_6,
  color_primary_normal: kitPalette.info_6,
  color_primary_press: kitPalette.info_7,
  color_primary_disabled: kitPalette.info_2,
};
