import {ContentIcon, contentKindOf} from '@library/shared/learning';
import {PosterImage, qrCodePicture} from '@library/shared/share';
import {StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';
import type {TemplateRequest} from '../../../api';
import {CONTENT_TYPE} from '../../../content/codes';
import {footerSlots} from '../../../share/materialShareUtils';

export const POSTER_STYLE = {width: 375, height: 489} as const;
export const COVER_IMG_STYLE = {width: 327, height: 186} as const;

export type MaterialPosterViewProps = {
  title: string;
  /** `CONTENT_TYPE` */
  contextType: number | undefined;
  coverImage: string;
  /** The employee who shares it, and the code. */
  posterFooterInfo: TemplateRequest;
};

/** The poster of a material, for targets that take no links. */
export function MaterialPosterView({
  title,
  contextType,
  coverImage,
  posterFooterInfo,
}: MaterialPosterViewProps) {
  const looks = useTheme(posterLooks);
  const {dynamicParams} = posterFooterInfo;
  const told = (slot: keyof typeof footerSlots) => String(dynamicParams[footerSlots[slot]] ?? '');
  return (
    <View style={looks.poster}>
      <View>
        <View style={looks.logo}>
          <PosterImage source={{uri: '/icon.svg'}} style={looks.logoIcon} />
          <Text style={looks.logoText}>Pellumo</Text>
        </View>
        <View style={looks.cover}>
          <PosterImage source={{uri: coverImage}} style={looks.picture} resizeMode="cover" />
          <View style={looks.mark}>
            <ContentIcon kind={contentKindOf(contextType ?? CONTENT_TYPE.VIDEO)} size={24} />
          </View>
        </View>
        <Text style={looks.title} numberOfLines={2}>
          {title}
        </Text>
      </View>
      <View>
        <View style={looks.line} />
        <View style={looks.footer}>
          <PosterImage source={{uri: told('avatar')}} style={looks.avatar} />
          <View style={looks.person}>
            <Text style={looks.name} numberOfLines={1}>
              {told('name')}
            </Text>
            <Text style={looks.work} numberOfLines={1}>
              {told('position')}
            </Text>
            <Text style={looks.work} numberOfLines={1}>
              {told('company')}
            </Text>
          </View>
          <PosterImage
            source={dynamicParams['isH5'] ? qrCodePicture(told('code')) : {uri: told('code')}}
            style={looks.code}
          />
        </View>
        <View style={looks.bubble}>
          <View style={looks.pointer} />
          <Text style={looks.caption}>{told('caption')}</Text>
        </View>
      </View>
    </View>
  );
}

const posterLooks = (theme: Theme) =>
  StyleSheet.create({
    poster: {...POSTER_STYLE, justifyContent: 'space-between', backgroundColor: theme.color_bg_white},
    logo: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      width: 117.5,
      height: 36,
      marginTop: 14,
      marginHorizontal: 5,
      marginBottom: 30,
    },
    logoIcon: {width: 28, height: 28},
    logoText: {fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: theme.color_text_title},
    cover: {...COVER_IMG_STYLE, marginHorizontal: 24, borderRadius: 4, overflow: 'hidden'},
    picture: {width: '100%', height: '100%'},
    mark: {
      position: 'absolute',
      left: (COVER_IMG_STYLE.width - 50) / 2,
      top: (COVER_IMG_STYLE.height - 50) / 2,
      width: 50,
      height: 50,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 25,
      backgroundColor: 'rgba(0, 0, 0, 0.4)',
    },
    title: {
      marginTop: 12,
      marginHorizontal: 24,
      fontSize: 16,
      lineHeight: 26,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    line: {height: 1, marginHorizontal: 24, backgroundColor: colors.grey_2},
    footer: {
      flexDirection: 'row',
      alignItems: 'center',
      marginTop: 15,
      marginLeft: 20,
      marginRight: 16,
      marginBottom: 6,
    },
    avatar: {width: 54, height: 54, borderRadius: 27},
    person: {flex: 1, marginHorizontal: 12},
    name: {marginBottom: 4, fontSize: 16, lineHeight: 22, color: '#333333'},
    work: {fontSize: 12, lineHeight: 17, color: '#757779'},
    code: {width: 76, height: 76, borderRadius: 8},
    bubble: {
      alignSelf: 'flex-end',
      marginTop: 5,
      marginHorizontal: 16,
      marginBottom: 24,
      paddingTop: 7,
      paddingHorizontal: 12,
      paddingBottom: 8,
      borderRadius: 6,
      backgroundColor: '#EDF4FF',
    },
    pointer: {
      position: 'absolute',
      top: -5,
      right: 33,
      borderLeftWidth: 5,
      borderRightWidth: 5,
      borderBottomWidth: 5,
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
      borderBottomColor: '#EDF4FF',
    },
    caption: {fontSize: 12, lineHeight: 17, color: '#757779'},
  });
