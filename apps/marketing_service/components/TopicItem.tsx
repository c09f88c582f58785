import {FastImage} from '@library/common/nativeServices';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {openTopic, topicCover, type TopicStackCardProps} from './TopicStackCard';

/** A topic in a list of them. */
export function TopicItem(props: TopicStackCardProps) {
  const {data} = props;
  const {name = '', topicDescribe, materialTotal = 0} = data;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      style={styles.item}
      onPress={() => openTopic(props)}
    >
      <View style={styles.stack}>
        <View style={[styles.sheet, styles.last]} />
        <View style={[styles.sheet, styles.middle]} />
        <View style={styles.shadow}>
          <FastImage source={{uri: topicCover(data)}} style={styles.cover} />
        </View>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.description}>
          {topicDescribe}
        </Text>
        <Text style={styles.count}>{`素材数量：${materialTotal ?? 0}`}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  item: {flexDirection: 'row', gap: 12, paddingHorizontal: 12, paddingVertical: 8},
  stack: {width: 124, height: 82},
  sheet: {position: 'absolute', height: 61, borderRadius: 6},
  last: {left: 16, bottom: 0, width: 92, backgroundColor: colors.primary_1},
  middle: {left: 8, bottom: 4, width: 108, backgroundColor: colors.primary_2},
  shadow: {
    position: 'absolute',
    bottom: 9,
    width: 124,
    height: 73,
    borderRadius: 6,
    boxShadow: '0 2px 6px rgba(52, 51, 59, 0.16)',
  },
  cover: {width: '100%', height: '100%', borderRadius: 6, backgroundColor: colors.grey_2},
  texts: {flex: 1, gap: 4, paddingBottom: 4},
  name: {...fonts.h4, fontWeight: '500', color: colors.grey_11},
  description: {...fonts.h7, color: colors.grey_9},
  count: {marginTop: 'auto', ...fonts.h7, color: colors.grey_10},
});
