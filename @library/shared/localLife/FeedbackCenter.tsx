import appEventBus from '@library/core/eventBus';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text} from 'vantel';
import {collectFeedback} from './events';

/** A small tab at the edge of the screen, which leads to where users tell what they miss. */
export const FeedbackCenter = ({pageName}: {pageName?: string}) => (
  <Pressable
    accessibilityRole="button"
    style={styles.tab}
    onPress={() => {
      collectFeedback(pageName || 'Pellumo首页');
      appEventBus.appNavigate({
        appKey: 'local_life_innovation',
        routeName: 'FeedbackCenter',
        params: {},
      });
    }}
  >
    <Icon name="question-outline" size={14} color={colors.white} />
    <Text style={styles.text}>反馈中心</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    right: 0,
    bottom: 120,
    width: 82,
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderTopLeftRadius: 8,
    borderBottomLeftRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  text: {fontSize: 12, color: colors.white},
});
