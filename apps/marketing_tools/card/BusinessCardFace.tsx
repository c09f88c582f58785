import {PosterImage} from '@library/shared/share';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {formatPhone} from '../constants/texts';
import {getCardLogo, useCompany} from './companies';
import {CARD_HEIGHT, CARD_THEME, CARD_THEME_MAP, type CardTheme, isCardTheme, PREVIEW_HEIGHT} from './themes';

export type BusinessCardFaceProps = {
  name?: string | undefined;
  position?: string | undefined;
  company?: string | undefined;
  mobile?: string | undefined;
  email?: string | undefined;
  /** The address of a picture. */
  avatar?: string | undefined;
  employeeType?: number | string | undefined;
  businessCardType?: string | undefined;
  /** The company of the card. */
  businessType?: number | undefined;
  /** Draws the card as customers see it, with the line about the company's certificate. */
  isPreview?: boolean;
  /** Marks the card as checked. */
  isCheck?: boolean;
  hasCompleted?: boolean;
};

/** An employee's business card in the theme that he has chosen. */
export function BusinessCardFace({
  name = '',
  position = '',
  company,
  mobile = '',
  email = '',
  avatar = '',
  employeeType,
  businessCardType,
  businessType,
  isPreview = false,
  isCheck = false,
  hasCompleted = true,
}: BusinessCardFaceProps) {
  const theme = businessCardType || CARD_THEME.STYLE_ONE;
  const looks = useTheme(faceLooks);
  const {isAvatarLarge, ...look} = isCardTheme(theme) ? looks.themes[theme] : looks.themes.STYLE_ONE;
  const pictures = isCardTheme(theme) ? CARD_THEME_MAP[theme] : undefined;
  const info = useCompany(businessType);
  const logo = pictures && getCardLogo({employeeType, businessType}, pictures.logoTheme, info);
  const ground =
    pictures?.[isPreview ? 'backgroundImgStatus' : hasCompleted ? 'backgroundImg' : 'backgroundNotComplete'];

  const logoPicture = logo && (
    <PosterImage
      isOptional
      source={logo}
      resizeMode="contain"
      style={[looks.logo, !isAvatarLarge && looks.logoInCorner]}
    />
  );
  const avatarPicture = (
    <View style={[looks.avatar, look.avatar]}>
      {avatar !== '' && (
        <PosterImage
          source={{uri: avatar}}
          resizeMode="cover"
          accessibilityLabel="头像"
          style={looks.filling}
        />
      )}
    </View>
  );
  const words = (
    <View style={looks.words}>
      <Text style={[looks.name, look.name, logo && !isAvatarLarge && looks.besideLogo]} numberOfLines={1}>
        {name}
      </Text>
      <Text style={[looks.position, look.text]} numberOfLines={1}>
        {position}
      </Text>
    </View>
  );
  const line = (text: string | undefined) => (
    <Text style={[looks.line, look.text]} numberOfLines={1}>
      {text}
    </Text>
  );

  return (
    <View style={[looks.card, {height: isPreview ? PREVIEW_HEIGHT : CARD_HEIGHT}]}>
      {ground && <PosterImage source={ground} resizeMode="stretch" style={looks.ground} />}
      {isAvatarLarge && <View style={looks.logoRow}>{logoPicture}</View>}
      <View style={[looks.head, isAvatarLarge && looks.headWithLargeAvatar]}>
        {!isAvatarLarge && avatarPicture}
        {words}
        {isAvatarLarge && avatarPicture}
      </View>
      {!isAvatarLarge && logoPicture}
      <View style={!isAvatarLarge && looks.lines}>
        {!isAvatarLarge && line(company)}
        {line(formatPhone(mobile))}
        {isAvatarLarge && line(company)}
        {line(email || '邮箱未填写')}
      </View>
      {(isPreview || isCheck) && (
        <View style={looks.foot}>
          {isPreview && (
            <View style={looks.mark}>
              <PosterImage source={pictures?.certificationIcon ?? {}} style={looks.icon} />
              <Text style={[looks.small, look.text]}>已企业实名认证</Text>
              <Text style={[looks.small, looks.query, look.text, look.frame]}>查询</Text>
            </View>
          )}
          {isCheck && (
            <View style={[looks.mark, looks.checked]}>
              <PosterImage source={pictures?.certificationIcon ?? {}} style={looks.icon} />
              <Text style={[looks.small, look.text, look.checked]}>已认证</Text>
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const GREEN = '#1CC3AD';
const SKY_BLUE = '#4DA9FF';
const DARK_GOLD = '#7D5A1E';

/** The styles for a card with one text colour, and if wanted another one for the name. */
const inOneColor = (color: string, name = color) =>
  StyleSheet.create({
    name: {color: name},
    text: {color},
    frame: {borderColor: color},
    checked: {color},
    avatar: {},
  });

const faceLooks = (theme: Theme) => {
  const grey = theme.color_text_placeholder;
  const white = inOneColor(theme.color_text_white);
  const small = {isAvatarLarge: false};
  const large = {isAvatarLarge: true};
  return {
    themes: {
      STYLE_ONE: {
        ...small,
        ...inOneColor(grey, theme.color_text_title),
        frame: {borderColor: SKY_BLUE},
        checked: {color: GREEN},
      },
      STYLE_TWO: {...small, ...white},
      STYLE_THREE: {
        ...large,
        ...white,
        avatar: {
          width: 90,
          height: 90,
          borderRadius: 45,
          borderWidth: 2,
          borderColor: theme.color_text_white,
        },
      },
      STYLE_FOUR: {...small, ...inOneColor(DARK_GOLD)},
      STYLE_FIVE: {
        ...large,
        ...inOneColor(grey, theme.color_text_title),
        avatar: {width: 99, height: 99, borderRadius: 0},
      },
    } satisfies Record<CardTheme, object>,
    ...StyleSheet.create({
      card: {overflow: 'hidden', padding: 16, borderRadius: 8, backgroundColor: theme.color_bg_white},
      ground: {...StyleSheet.absoluteFillObject, width: '100%', height: '100%'},
      head: {flexDirection: 'row', alignItems: 'center', gap: 12},
      headWithLargeAvatar: {justifyContent: 'space-between', marginBottom: 4},
      words: {flexShrink: 1, gap: 4},
      name: {maxWidth: 160, fontSize: 20, lineHeight: 28, fontWeight: '600'},
      besideLogo: {marginRight: 78},
      position: {fontSize: 13, lineHeight: 18},
      avatar: {
        overflow: 'hidden',
        width: 60,
        height: 60,
        borderRadius: 30,
        backgroundColor: theme.grey_3,
      },
      filling: {width: '100%', height: '100%'},
      logo: {width: 70, height: 22},
      logoInCorner: {position: 'absolute', right: 16, top: 16},
      logoRow: {height: 22, alignItems: 'flex-start'},
      lines: {marginTop: 24},
      line: fonts.h6,
      foot: {
        position: 'absolute',
        left: 16,
        right: 16,
        bottom: 12,
        flexDirection: 'row',
        alignItems: 'center',
      },
      mark: {flexDirection: 'row', alignItems: 'center', gap: 4},
      checked: {marginLeft: 'auto'},
      icon: {width: 14, height: 14},
      small: fonts.h7,
      query: {marginLeft: 4, paddingHorizontal: 6, borderWidth: 1, borderRadius: 4},
    }),
  };
};
