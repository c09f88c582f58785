import {StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';

export type MaterialHeadProps = {
  title?: string | undefined;
  /** All of them are shown as tags. */
  keywords?: readonly string[] | null | undefined;
  /** For a dark page. */
  isDark?: boolean;
};

/** The title and the tags above a material's content. */
export function MaterialHead({title, keywords, isDark = false}: MaterialHeadProps) {
  const looks = useTheme(headLooks);
  return (
    <View style={looks.head}>
      <Text style={[looks.title, isDark && looks.light]}>{title}</Text>
      {!!keywords?.length && (
        <View style={looks.tags}>
          {keywords.map(keyword => (
            <Text key={keyword} style={[looks.tag, isDark && looks.darkTag]}>
              {keyword}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

const headLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {gap: 8, paddingBottom: 12},
    title: {
      fontSize: 15,
      lineHeight: 22,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    light: {color: theme.color_text_white},
    tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 6},
    tag: {
      paddingHorizontal: 6,
      borderRadius: theme.border_radius_xs,
      fontSize: 11,
      lineHeight: 18,
      color: theme.color_text_content,
      backgroundColor: colors.primary_1,
    },
    darkTag: {color: theme.color_text_white, backgroundColor: 'rgba(255, 255, 255, 0.16)'},
  });
