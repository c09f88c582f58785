import {collectChannelWorkBoardDetailItemPress} from '@library/common/analytics';
import {Container, SafeHeader} from '@library/components';
import {isRecord} from '@library/core/isRecord';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {Image, Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Placeholder, Text, View} from 'vantel';
import {lookOf} from './groupLooks';
import {openChannelDataBoardLink} from './openChannelDataBoardLink';

/** The distance over which the header fades in. */
const HEADER_SHOWN_AT = 60;

/** All entries of a group. */
export function ChannelWorkbenchDetail() {
  const {data} = useRouteParams<'ostrel_biz_app', 'ChannelWorkbenchDetail'>();
  // A link can open the page, but can't bring a group.
  const [group] = useState(() => (isRecord(data) ? data : undefined));
  const {navigatePrev} = usePageNavigation<'ostrel_biz_app'>();
  const [opacity, setOpacity] = useState(0);
  const {title = '', description, iconName = '', children = []} = group ?? {};
  const {background, color = colors.grey_11} = lookOf(iconName);

  return (
    <Container useSafeHeader={false} style={styles.page}>
      {background && <Image source={{uri: background}} resizeMode="stretch" style={styles.background} />}
      <View
        style={[
          styles.header,
          {backgroundColor: `rgba(255, 255, 255, ${opacity})`},
          opacity > 0 && styles.ruled,
        ]}
      >
        <SafeHeader style={styles.clear} />
        <View style={styles.bar}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="返回"
            hitSlop={10}
            onPress={() => navigatePrev()}
          >
            <Icon name="left" size="md" />
          </Pressable>
          <Text numberOfLines={1} style={[styles.barTitle, {opacity}]}>
            {title}
          </Text>
          <View style={styles.balance} />
        </View>
      </View>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) =>
          setOpacity(Math.min(Math.max(nativeEvent.contentOffset.y / HEADER_SHOWN_AT, 0), 1))
        }
      >
        <View style={styles.head}>
          <Text accessibilityRole="header" style={[styles.title, {color}]}>
            {title}
          </Text>
          {!!description && <Text style={[styles.description, {color}]}>{description}</Text>}
        </View>
        {!group && <Placeholder title="暂无数据" />}
        <View style={styles.entries}>
          {children.map(({label, link, dataBoard}, at) => (
            <Pressable
              key={at}
              accessibilityRole="button"
              style={[styles.entry, at > 0 && styles.separated]}
              onPress={() => {
                void collectChannelWorkBoardDetailItemPress(link, label);
                openChannelDataBoardLink(link, dataBoard, label);
              }}
            >
              <Text numberOfLines={1} style={styles.label}>
                {label}
              </Text>
              <Icon name="right" size={14} color={colors.grey_9} />
            </Pressable>
          ))}
        </View>
      </ScrollView>
    </Container>
  );
}

const line = {borderColor: colors.grey_4};

const styles = StyleSheet.create({
  page: {backgroundColor: colors.background},
  background: {position: 'absolute', top: 0, left: 0, right: 0, height: 266},
  header: {zIndex: 1},
  clear: {backgroundColor: 'transparent'},
  ruled: {...line, borderBottomWidth: StyleSheet.hairlineWidth},
  bar: {flexDirection: 'row', alignItems: 'center', height: 48, paddingHorizontal: 12},
  barTitle: {flex: 1, fontSize: 17, fontWeight: '500', textAlign: 'center', color: colors.grey_11},
  balance: {width: 20},
  head: {paddingHorizontal: 20, paddingTop: 12, paddingBottom: 28},
  title: {fontSize: 30, lineHeight: 42, fontWeight: '600'},
  description: {marginTop: 4, ...fonts.h5},
  entries: {marginHorizontal: 12, marginBottom: 24, borderRadius: 8, backgroundColor: colors.white},
  entry: {flexDirection: 'row', alignItems: 'center', height: 52, marginHorizontal: 12},
  separated: {...line, borderTopWidth: StyleSheet.hairlineWidth},
  label: {flex: 1, fontSize: 15, color: colors.grey_11},
});
