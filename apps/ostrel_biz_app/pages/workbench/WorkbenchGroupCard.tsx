import {
  collectChannelWorkBoardGroupDetailPress,
  collectChannelWorkBoardItemPress,
} from '@library/common/analytics';
import {usePageNavigation} from '@library/core/navigation';
import {Image, Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import {lookOf} from './groupLooks';
import {openChannelDataBoardLink} from './openChannelDataBoardLink';
import type {WorkbenchGroup} from './workbenchApi';

/** The most entries that the workbench itself shows of a group. */
const CARD_MAX_LIMIT_LENGTH = 8;

export function WorkbenchGroupCard({group}: {group: WorkbenchGroup}) {
  const {navigateNext} = usePageNavigation<'ostrel_biz_app'>();
  const {icon} = lookOf(group.iconName);
  const hasMore = group.children.length > CARD_MAX_LIMIT_LENGTH;
  const openDetail = () => {
    void collectChannelWorkBoardGroupDetailPress();
    navigateNext({routeName: 'ChannelWorkbenchDetail', params: {data: group}});
  };
  const title = (
    <>
      {icon && <Image source={{uri: icon}} style={styles.icon} />}
      <Text style={styles.title}>{group.title}</Text>
    </>
  );

  return (
    <View style={styles.card}>
      {hasMore ? (
        <Pressable accessibilityRole="button" style={styles.head} onPress={openDetail}>
          {title}
          <Text style={styles.count}>{group.children.length}项</Text>
          <Icon name="right" size={14} color={colors.grey_9} />
        </Pressable>
      ) : (
        <View style={styles.head}>{title}</View>
      )}
      <View style={styles.entries}>
        {group.children.slice(0, CARD_MAX_LIMIT_LENGTH).map(({label, link, dataBoard}, at) => (
          <Pressable
            key={at}
            accessibilityRole="button"
            style={styles.entry}
            onPress={() => {
              void collectChannelWorkBoardItemPress(link, label);
              openChannelDataBoardLink(link, dataBoard, label);
            }}
          >
            <Text numberOfLines={1} style={styles.label}>
              {label}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {marginTop: 12, marginHorizontal: 12, borderRadius: 8, backgroundColor: colors.white},
  head: {flexDirection: 'row', alignItems: 'center', height: 48, paddingHorizontal: 12},
  icon: {width: 24, height: 24, marginRight: 8},
  title: {flex: 1, fontSize: 16, fontWeight: '500', color: colors.grey_11},
  count: {marginRight: 4, fontSize: 13, color: colors.grey_9},
  entries: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.grey_4,
  },
  entry: {width: '50%', height: 44, justifyContent: 'center', paddingHorizontal: 12},
  label: {fontSize: 14, color: colors.grey_11},
});
