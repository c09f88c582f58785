import appEventBus from '@library/core/eventBus';
import {useRef} from 'react';
import {Dimensions, Pressable, StyleSheet} from 'react-native';
import {colors} from 'vantel';
import {type ContentKind, MaterialCover} from '@library/shared/learning';
import {MarkedText} from '@library/shared/ui';
import {collectSearchResultPress} from '../tracking';
import type {MaterialItem} from './materialApi';

export const CARD_COVER_WIDTH = (Dimensions.get('window').width - 36) / 2;
const CARD_COVER_HEIGHT = (92 * CARD_COVER_WIDTH) / 170;

const IS_LIVE = 1;

/** Where a card stands. */
export type CardPlace = {menuCode: string; name: string; keyword: string; index: number};

/** By the type of a material. */
const kinds: readonly ContentKind[] = ['article', 'picture', 'video', 'live'];

function Cover({data}: {data: MaterialItem}) {
  const {contextType, businessExtraJsonObject, isTop, viewNum, shareNum, playInfos} = data;
  const {businessCoverUrl, businessLiveStatus} = businessExtraJsonObject ?? {};
  return (
    <MaterialCover
      uri={businessCoverUrl}
      kind={kinds[contextType] ?? 'article'}
      isLive={businessLiveStatus === IS_LIVE}
      isPinned={isTop}
      views={viewNum}
      shares={shareNum}
      duration={playInfos?.[0]?.duration}
      style={styles.cover}
    />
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
  cover: {height: CARD_COVER_HEIGHT},
  title: {marginTop: 6, fontSize: 13, lineHeight: 19, color: colors.grey_11},
});
