import type {ImageURISource} from 'react-native';
import {colors} from 'vantel';
import {draw} from './picture';

/** The themes of a card, by the back end's names. */
export const CARD_THEME = {
  STYLE_ONE: 'STYLE_ONE',
  STYLE_TWO: 'STYLE_TWO',
  STYLE_THREE: 'STYLE_THREE',
  STYLE_FOUR: 'STYLE_FOUR',
  STYLE_FIVE: 'STYLE_FIVE',
} as const;
export type CardTheme = keyof typeof CARD_THEME;

/** All themes, in the order in which they are offered. */
export const CARD_LIST = Object.values(CARD_THEME);

export const CARD_HEIGHT = 216;
/** The height of a card with the line about the company's certificate. */
export const PREVIEW_HEIGHT = 262;

export type LogoVariant = 'default' | 'white';

type ThemePictures = {
  /** The background of a complete card. */
  backgroundImg: ImageURISource;
  backgroundNotComplete: ImageURISource;
  /** The background of a card as customers see it. */
  backgroundImgStatus: ImageURISource;
  certificationIcon: ImageURISource;
  logoTheme: LogoVariant;
  /** A small picture of the whole card. */
  smallCard: ImageURISource;
  /** The background above a poster. */
  headerBg: ImageURISource;
};

type Paint = {
  from: string;
  to: string;
  ornament: string;
  /** The colour of the icon, and of the lines on the small card. */
  ink: string;
  logoTheme?: LogoVariant;
  isAvatarRight?: boolean;
};

const WIDTH = 343;

const fill = ({from, to}: Paint) =>
  `<defs><linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect width="100%" height="100%" fill="url(#g)"/>`;

const waves = (ornament: string, height: number) =>
  `<g fill="${ornament}"><path d="M0 ${height - 40}C90 ${height - 90} 190 ${height + 10} 343 ${height - 80}V${height}H0Z" opacity=".35"/><path d="M0 ${height - 10}C120 ${height - 60} 220 ${height + 20} 343 ${height - 45}V${height}H0Z" opacity=".5"/><circle cx="312" cy="20" r="66" opacity=".3"/></g>`;

function picturesOf(paint: Paint): ThemePictures {
  const {ornament, ink, logoTheme = 'default', isAvatarRight} = paint;
  const ground = fill(paint);
  const avatarAt = isAvatarRight ? 80 : 20;
  const textAt = isAvatarRight ? 10 : 36;
  return {
    backgroundImg: draw(WIDTH, CARD_HEIGHT, ground + waves(ornament, CARD_HEIGHT)),
    backgroundNotComplete: draw(
      WIDTH,
      CARD_HEIGHT,
      `${ground}<rect x="6" y="6" width="331" height="204" rx="8" fill="none" stroke="${ornament}" stroke-width="2" stroke-dasharray="7 6"/>`,
    ),
    backgroundImgStatus: draw(
      WIDTH,
      PREVIEW_HEIGHT,
      `${ground}${waves(ornament, CARD_HEIGHT)}<path d="M0 ${CARD_HEIGHT}H343V${PREVIEW_HEIGHT}H0Z" fill="${ornament}" opacity=".5"/>`,
    ),
    certificationIcon: draw(
      24,
      24,
      `<path d="M12 1.8l8.6 3v7c0 5-3.6 8.7-8.6 10.4C7 20.5 3.4 16.8 3.4 11.8v-7Z" fill="${ink}"/><path d="M7.8 11.8l3 3 5.4-5.8" fill="none" stroke="${logoTheme === 'white' ? ornament : colors.white}" stroke-width="2.2" stroke-linecap="round"/>`,
    ),
    logoTheme,
    smallCard: draw(
      100,
      56,
      `${ground}<circle cx="92" cy="4" r="20" fill="${ornament}" opacity=".4"/><circle cx="${avatarAt}" cy="20" r="10" fill="${ink}" opacity=".75"/><g stroke="${ink}" stroke-linecap="round"><path d="M${textAt} 16h24" stroke-width="4"/><path d="M${textAt} 24h16M10 38h46M10 45h34" stroke-width="2" opacity=".7"/></g>`,
    ),
    headerBg: draw(WIDTH, 160, ground + waves(ornament, 160)),
  };
}

export const CARD_THEME_MAP: Readonly<Record<CardTheme, ThemePictures>> = {
  STYLE_ONE: picturesOf({from: colors.white, to: '#E9F1FF', ornament: '#CFE0FF', ink: '#1CC3AD'}),
  STYLE_TWO: picturesOf({
    from: '#6A4DFF',
    to: '#3B1FD6',
    ornament: '#8A74FF',
    ink: colors.white,
    logoTheme: 'white',
  }),
  STYLE_THREE: picturesOf({
    from: '#14335F',
    to: '#0A6F86',
    ornament: '#1E8FA3',
    ink: colors.white,
    logoTheme: 'white',
    isAvatarRight: true,
  }),
  STYLE_FOUR: picturesOf({from: '#FFF8E8', to: '#F1D9A6', ornament: '#E6C384', ink: '#7D5A1E'}),
  STYLE_FIVE: picturesOf({
    from: colors.white,
    to: '#ECECF2',
    ornament: '#D5D4E0',
    ink: '#7A7985',
    isAvatarRight: true,
  }),
};

/** The back end may have themes that this app doesn't know. */
export const isCardTheme = (theme: string): theme is CardTheme => Object.hasOwn(CARD_THEME, theme);
