import {FastImage} from '@library/common/nativeServices';
import type {PageRequest} from '@library/core/navigation';
import {Pressable, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {learningEvents} from '../analytics/events';
import type {TopicRecord} from '../api';
import {getMaterialPoster} from '../content/cover';

export type TopicStackCardProps = {
  data: TopicRecord;
  navigate?: (page: PageRequest<'marketing_service'>) => void;
};

/** A topic's own picture, or that of its first material. */
export const topicCover = ({coverUrl, materials}: TopicRecord) =>
  coverUrl || (materials?.[0] ? getMaterialPoster(materials[0]).uri : '');

/** Reports the press, and opens the topic's materials. */
export const openTopic = ({data: {id, name = ''}, navigate}: TopicStackCardProps) => {
  learningEvents.collectCheckFullTopic(id, name);
  navigate?.({routeName: 'SubjectDetail', params: {title: name, topicId: id}});
};

/** A topic as a stack of cards, which opens its materials. */
export function TopicStackCard(props: TopicStackCardProps) {
  const {data} = props;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={data.name}
      style={styles.card}
      onPress={() => openTopic(props)}
    >
      <View style={[styles.sheet, styles.last]} />
      <View style={[styles.sheet, styles.middle]} />
      <FastImage source={{uri: topicCover(data)}} style={styles.cover} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {width: 150, height: 98},
  sheet: {position: 'absolute', height: 60, borderRadius: 6},
  last: {left: 16, right: 16, bottom: 0, backgroundColor: colors.primary_1},
  middle: {left: 8, right: 8, bottom: 4, backgroundColor: colors.primary_2},
  cover: {width: 150, height: 90, borderRadius: 6, backgroundColor: colors.grey_2},
});
