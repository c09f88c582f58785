import {usePageNavigation} from '@library/core/navigation';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import type {TopicRecord} from '../../api';
import {TopicStackCard} from '../TopicStackCard';

type TopicStripProps = {topics: readonly TopicRecord[]; menuCode?: string};

/** The first topics of a menu, and a link to all of them. */
export function TopicStrip({topics, menuCode}: TopicStripProps) {
  const {navigateNext} = usePageNavigation<'marketing_service'>();
  return (
    <View style={styles.strip}>
      <View style={styles.header}>
        <Text style={styles.title}>精选专题</Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={12}
          style={styles.more}
          onPress={() => navigateNext({routeName: 'AllTopics', params: {menuCode}})}
        >
          <Text style={styles.moreText}>更多</Text>
          <Icon name="right" size={12} color={colors.grey_9} />
        </Pressable>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {topics.map(topic => (
          <TopicStackCard key={topic.id} data={topic} navigate={navigateNext} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {paddingTop: 12},
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 24,
    marginBottom: 12,
    paddingHorizontal: 12,
  },
  title: {fontSize: 15, fontWeight: '500', color: colors.grey_11},
  more: {flexDirection: 'row', alignItems: 'center', gap: 2},
  moreText: {fontSize: 12, color: colors.grey_9},
  cards: {gap: 12, paddingHorizontal: 12},
});
