import {FastImage, LinearGradient} from '@library/common/nativeServices';
import appEventBus from '@library/core/eventBus';
import {useRef} from 'react';
import {Dimensions, Pressable, StyleSheet} from 'react-native';
import {colors, Icon, type IconName, Text, View} from 'vantel';
import {MarkedText} from '@library/shared/ui';
import {collectSearchResultPress} from '../tracking';
import {ContentIcon} from './ContentIcon';
import type {MaterialItem} from './materialApi';

export const CARD_COVER_WIDTH = (Dimensions.get('window').width - 36) / 2;
const CARD_COVER_HEIGHT = (92 * CARD_COVER_WIDTH) / 170;

const LIVE_CONTENT = 3;
const IS_LIVE = 1;

/** Where a card stands. */
export type CardPlace = {menuCode: string; name: string; keyword: string; index: number};

const short = (count: number) => (count >= 1000 ? '999+' : String(count));

function Count({icon, count = 0}: {icon: IconName; count?: number}) {
  if (count === 0) return null;
  return (
    <View style={styles.count}>
      <Icon name={icon} size={12} color={colors.white} />
      <Text style={styles.small}>{short(count)}</Text>
    </View>
  );
}

function Cover({data}: {data: MaterialItem}) {
  const {contextType, businessExtraJsonObject, isTop, viewNum, shareNum, playInfos} = data;
  const {businessCoverUrl, businessLiveStatus} = businessExtraJsonObject ?? {};
  const duration = playInfos?.[0]?.duration;
  return (
    <View style={styles.cover}>
      <FastImage source={{uri: businessCoverUrl}} style={styles.picture} />
      {contextType === LIVE_CONTENT && businessLiveStatus === IS_LIVE && (
        <View style={styles.live}>
          <View style={styles.dot} />
          <Text style={styles.small}>直播中</Text>
        </View>
      )}
      {isTop && <Text style={styles.pinned}>置顶</Text>}
      <LinearGradient colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)']} style={styles.strip}>
        <ContentIcon type={contextType} />
        <Count icon="eyes" count={viewNum} />
        <Count icon="share" count={shareNum} />
        {duration && <Text style={[styles.small, styles.duration]}>{duration.replace('00:', '')}</Text>}
      </LinearGradient>
    </View>
  );
}

/** A learning material, which its press opens. */
export function MaterialCard({data, place}: {data: MaterialItem; place: CardPlace}) {
  const {id, title, highLightTitle} = data;
  const {menuCode, name, keyword, index} = place;
  const presses = useRef(0);
  const press = () => {
    presses.current += 1;
    void collectSearchResultPress({
      searchText: keyword,
      name: id,
      channel: name,
      index,
      count: presses.current,
      title,
      id,
    });
    appEventBus.appNavigate({
      appKey: 'marketing_service',
      routeName: 'MaterialDetail',
      params: {currentName: 'OstrelSearch', id, menuCode},
    });
  };
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={title} style={styles.card} onPress={press}>
      <Cover data={data} />
      <MarkedText
        pieces={highLightTitle?.length ? highLightTitle : [{text: title, isKeyword: false}]}
        numberOfLines={2}
        style={styles.title}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {width: CARD_COVER_WIDTH},
  cover: {height: CARD_COVER_HEIGHT, borderRadius: 6, overflow: 'hidden', backgroundColor: colors.grey_2},
  picture: {width: '100%', height: '100%'},
  live: {
    position: 'absolute',
    left: 0,
    top: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    width: 52,
    height: 18,
    borderBottomRightRadius: 6,
    backgroundColor: colors.danger_5,
  },
  dot: {width: 5, height: 5, borderRadius: 3, backgroundColor: colors.white},
  pinned: {
    position: 'absolute',
    right: 0,
    top: 0,
    width: 29,
    height: 18,
    lineHeight: 18,
    borderBottomLeftRadius: 6,
    backgroundColor: colors.warning_6,
    color: colors.white,
    fontSize: 10,
    textAlign: 'center',
  },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 24,
    paddingHorizontal: 6,
  },
  count: {flexDirection: 'row', alignItems: 'center', gap: 2},
  small: {color: colors.white, fontSize: 10},
  duration: {marginLeft: 'auto'},
  title: {marginTop: 6, fontSize: 13, lineHeight: 19, color: colors.grey_11},
});
