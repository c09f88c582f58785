import {Placements} from '@library/shared/cases';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {CaseMedia} from '../media/CaseMedia';
import {type AdCase, IMAGE_MODE_LARGE, IMAGE_MODE_VIDEO_LARGE, IMAGE_MODE_VIDEO_VERTICAL} from '../model';
import {placementsOf} from '../../constants/placements';
import {useMark} from '../../store/cases';

const large: readonly number[] = [IMAGE_MODE_LARGE, IMAGE_MODE_VIDEO_LARGE, IMAGE_MODE_VIDEO_VERTICAL];

export type CaseHeadProps = {
  one: AdCase;
  /** Only used for favourites. */
  onEditTags: () => void;
  /** Called each time that the video starts, pauses or goes on. */
  onPlayPress: () => void;
};

/** The ad itself, above its landing page. */
export function CaseHead({one, onEditTags, onPlayPress}: CaseHeadProps) {
  const looks = useTheme(headLooks);
  const {remark} = useMark(one);
  const apps = placementsOf(one);
  return (
    <View style={looks.head}>
      <Text style={looks.title}>{one.title}</Text>
      <View style={looks.row}>
        {apps.length > 0 && <Placements apps={apps} size={22} />}
        {remark && (
          <Pressable accessibilityRole="button" hitSlop={8} style={looks.edit} onPress={onEditTags}>
            <Text style={looks.link}>{'编辑分类 >'}</Text>
          </Pressable>
        )}
      </View>
      {large.includes(one.imageMode ?? IMAGE_MODE_VIDEO_LARGE) && (
        <>
          <CaseMedia one={one} onStart={onPlayPress} onPlayPress={onPlayPress} />
          <View style={looks.divider}>
            <View style={looks.bar} />
            <Text style={looks.page}>落地页</Text>
            <View style={looks.bar} />
          </View>
        </>
      )}
    </View>
  );
}

const headLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {backgroundColor: theme.color_bg_white},
    title: {padding: 16, ...fonts.h3, color: theme.color_text_title},
    row: {flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingBottom: 12},
    edit: {marginLeft: 'auto'},
    link: {fontSize: 12, color: theme.color_brand_primary},
    divider: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      height: 48,
    },
    bar: {width: 12, height: 2, backgroundColor: theme.color_brand_primary},
    page: {fontSize: 14, color: theme.color_text_title},
  });
