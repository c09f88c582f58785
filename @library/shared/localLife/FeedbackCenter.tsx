import appEventBus from '@library/core/eventBus';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text} from 'vantel';
import {collectFeedback} from './events';

const BOTTOM = 120;
const HEIGHT = 28;

/** The padding below a list, so that its last row can be scrolled clear of `FeedbackCenter`. */
export const clearOfFeedback = {paddingBottom: BOTTOM + HEIGHT};

/** A small tab at the edge of the screen that leads to the page for users' suggestions. */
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
    <Icon name="question-outline" size={14} color="#E9EBF1" />
    <Text style={styles.text}>反馈中心</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    right: 0,
    bottom: BOTTOM,
    width: 82,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 8,
    paddingRight: 6,
    borderTopLeftRadius: 8,
    borderBottomLeftRadius: 8,
    backgroundColor: 'rgba(104, 117, 159, 0.7)',
  },
  text: {fontSize: 12, lineHeight: 28, color: '#E9EBF1'},
});
