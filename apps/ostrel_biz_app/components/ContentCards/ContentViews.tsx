import {MaterialCover} from '@library/shared/learning';
import {Pressable, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle} from 'react-native';
import {colors, fonts, Tag, Text, type Theme, useTheme, View} from 'vantel';
import {type ContentItem, kindOf, LIVE_STATUS_TYPE} from './contentItem';

export type ContentViewProps = {data: ContentItem; style?: StyleProp<ViewStyle>; onPress: () => void};

/** Two covers fit side by side into a card. */
function useCoverSize() {
  const width = (useWindowDimensions().width - 36) / 2 - 10;
  return {width, height: (92 * width) / 170};
}

/** A content's cover with its title and tags below. */
export function ContentBox({data, style, onPress}: ContentViewProps) {
  const looks = useTheme(viewLooks);
  const size = useCoverSize();
  const {coverUrl, liveStatus, duration, title, keywords, materialStat} = data;
  const {shareNum = 0, saleViewNum = 0, customerViewNum = 0} = materialStat ?? {};
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      style={[{width: size.width}, style]}
      onPress={onPress}
    >
      <MaterialCover
        uri={coverUrl}
        kind={kindOf(data)}
        isLive={liveStatus === LIVE_STATUS_TYPE.LIVE}
        views={saleViewNum + customerViewNum}
        shares={shareNum}
        duration={duration}
        style={size}
      />
      <Text numberOfLines={2} style={looks.title}>
        {title}
      </Text>
      <View style={looks.tags}>
        {keywords?.map(keyword => (
          <Tag key={keyword} color={colors.grey_9}>
            {keyword}
          </Tag>
        ))}
      </View>
    </Pressable>
  );
}

/** A content as a line of text. */
export function TextContentView({data: {title, keywords}, style, onPress}: ContentViewProps) {
  const looks = useTheme(viewLooks);
  return (
    <Pressable
      accessibilityRole="button"
      style={({pressed}) => [looks.row, pressed && looks.dimmed, style]}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={looks.rowTitle}>
        {title}
      </Text>
      <View style={looks.rowTags}>
        {keywords?.map(keyword => (
          <Text key={keyword} numberOfLines={1} style={looks.rowTag}>
            {keyword}
          </Text>
        ))}
      </View>
    </Pressable>
  );
}

const viewLooks = (theme: Theme) =>
  StyleSheet.create({
    title: {marginTop: 6, fontSize: 13, lineHeight: 19, color: theme.color_text_title},
    tags: {flexDirection: 'row', gap: 6, marginTop: 4, overflow: 'hidden'},
    row: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32},
    dimmed: {opacity: 0.8},
    rowTitle: {flex: 1, ...fonts.h5, color: theme.color_text_title},
    rowTags: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      columnGap: 4,
      rowGap: 8,
      width: 154,
      height: 22,
      overflow: 'hidden',
    },
    rowTag: {
      maxWidth: 62,
      height: 22,
      paddingHorizontal: 6,
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.primary_1,
      fontSize: 11,
      lineHeight: 22,
      color: theme.color_brand_primary,
    },
  });
