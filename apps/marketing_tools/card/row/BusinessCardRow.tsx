import {Share} from '@library/common/nativeServices';
import {isAndroid} from '@library/common/platformUtils';
import type {Id} from '@library/core/id';
import {useOpenPage, usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {copyLink, shareIcons, ShareSheet, useWaiting} from '@library/shared/share';
import {LoadState, Skeleton} from '@library/shared/ui';
import {useRef, useState} from 'react';
import {Image, Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {cardAnalytics} from '../../analytics/cardEvents';
import {cardShares} from '../../analytics/shareEvents';
import type {BusinessCard} from '../../api';
import {isComplete} from '../model';
import {draw} from '../picture';
import {cardPage, cardShare, requestCardCover} from '../share/cardShare';

const cardIcon = draw(
  42,
  28,
  '<rect width="42" height="28" rx="5" fill="#4C2FFB"/><circle cx="12" cy="11" r="4" fill="#fff"/><path d="M5 22a7 6 0 0 1 14 0Z" fill="#fff"/><path d="M24 10h12M24 16h12M24 22h7" stroke="#fff" stroke-width="2" stroke-linecap="round"/>',
);
const ROW_HEIGHT = 30;
const placeholder = [
  {width: 42, height: ROW_HEIGHT},
  {left: 54, width: '30%', height: 12},
  {left: 54, top: 18, height: 12},
] as const;

/** The ways to share the card, in their order. */
const targets = [
  {
    way: 'weixin',
    label: '微信好友',
    icon: shareIcons.weixin,
    report: cardShares.collectSharePanelWeiXin,
  },
  {
    way: 'timeline',
    label: '朋友圈',
    icon: shareIcons.timeline,
    report: cardShares.collectSharePanelTimeLine,
  },
  {
    way: 'poster',
    label: '收藏海报',
    icon: shareIcons.poster,
    report: cardShares.collectSharePanelPoster,
  },
  {
    way: 'copyLink',
    label: '复制链接',
    icon: shareIcons.copyLink,
    report: cardShares.collectSharePanelCopy,
  },
  {
    way: 'system',
    label: '系统分享',
    icon: shareIcons.system,
    report: cardShares.collectSystemShareCard,
  },
] as const;
type Target = (typeof targets)[number];

/** In milliseconds: the time in which the share sheet closes. */
const LEAVING = 300;

export type BusinessCardRowProps = {
  /** `undefined` until it is loaded. */
  cardDetail: BusinessCard | undefined;
  hasFailed?: boolean;
  employeeId: Id;
  /** Gives the token by which links tell who shared them. */
  shareToken: () => Promise<string>;
  onRetry?: () => void;
  onOpenShare?: () => void;
  /** Opens the card's poster. */
  capture: () => void;
};

/** Opens the user's business card, or the form for what it still lacks, and shares it. */
export function BusinessCardRow({
  cardDetail,
  hasFailed = false,
  employeeId,
  shareToken,
  onRetry,
  onOpenShare,
  capture,
}: BusinessCardRowProps) {
  const looks = useTheme(rowLooks);
  const openPage = useOpenPage('marketing_tools');
  const {check} = usePageInFront();
  const [showSharePanel, setShowSharePanel] = useState(false);
  /** The picture for the shared card: the last one that could be made. */
  const cover = useRef<Promise<string | undefined>>(undefined);
  const {wait, sign} = useWaiting('加载中...');

  const openCard = () => {
    if (cardDetail && isComplete(cardDetail)) {
      cardAnalytics.collectCheckCardDetail();
      openPage({routeName: 'BusinessCardInfo', key: 'BusinessCardInfo'});
    }
    cardAnalytics.collectProfilePress();
  };
  const completeCard = () => {
    cardAnalytics.collectClickCardEdit();
    openPage({routeName: 'BusinessCardInfoEdit', key: 'BusinessCardInfoEdit'});
  };

  const openPanel = (card: BusinessCard) => {
    setShowSharePanel(true);
    cardAnalytics.collectSharePanel();
    onOpenShare?.();
    const former = cover.current;
    const asked = requestCardCover(card, employeeId).catch((error: unknown) => {
      if (cover.current === asked && check()) tellFailure(error, '生成海报异常');
      return former;
    });
    cover.current = asked;
  };
  const closePanel = () => {
    setShowSharePanel(false);
    return new Promise(resolve => setTimeout(resolve, LEAVING));
  };

  const send = async (type: 'weixin' | 'timeline' | 'system', card: BusinessCard, count: () => void) => {
    const closed = closePanel();
    const parts = await wait(Promise.all([shareToken(), cover.current]));
    await closed;
    if (!parts || !check()) return;
    count();
    Share.share(cardShare(type, card, ...parts));
  };
  const offerPoster = async (_card: BusinessCard, count: () => void) => {
    count();
    await closePanel();
    if (check()) capture();
  };
  const copy = async (_card: BusinessCard, count: () => void) => {
    const closed = closePanel();
    const link = wait(shareToken()).then(async g => {
      await closed;
      return g && cardPage(g);
    });
    if (await copyLink(link, '已复制链接，客户可通过链接查看您的名片', '复制失败请重试')) count();
  };

  /** `count` reports the share, which appears in the user's figures. One that is given up or fails is none. */
  const ways: Record<Target['way'], (card: BusinessCard, count: () => void) => Promise<void>> = {
    weixin: (card, count) => send('weixin', card, count),
    timeline: (card, count) => send('timeline', card, count),
    poster: offerPoster,
    copyLink: copy,
    system: (card, count) => (isAndroid ? offerPoster(card, count) : send('system', card, count)),
  };
  const [shareBy] = useOneAtATime(async ({way, report}: Target, card: BusinessCard) => {
    try {
      await ways[way](card, () => report(employeeId));
    } catch (error) {
      tellFailure(error);
    }
  });

  if (!cardDetail) {
    return (
      <View style={looks.card}>
        {hasFailed ? (
          <LoadState isSmall hasFailed style={looks.failed} onRetry={onRetry} />
        ) : (
          <Skeleton height={ROW_HEIGHT} blocks={placeholder} style={looks.placeholder} />
        )}
      </View>
    );
  }
  const isDone = isComplete(cardDetail);
  const arrow = <Icon name="right" size={16} color={looks.arrow.color} />;
  return (
    <View style={looks.card}>
      <Pressable accessibilityRole="button" style={looks.title} onPress={openCard}>
        <Image source={cardIcon} style={looks.icon} />
        <Text style={looks.cardTitle}>我的名片</Text>
        {isDone && arrow}
      </Pressable>
      {isDone ? (
        <Pressable accessibilityRole="button" style={looks.button} onPress={() => openPanel(cardDetail)}>
          <Text style={looks.buttonText}>分享名片</Text>
        </Pressable>
      ) : (
        <Pressable accessibilityRole="button" hitSlop={10} style={looks.title} onPress={completeCard}>
          <Text style={looks.hint}>信息待完善</Text>
          {arrow}
        </Pressable>
      )}
      <ShareSheet
        visible={showSharePanel}
        animationDuration={LEAVING}
        onClose={() => setShowSharePanel(false)}
        targets={targets.map(target => ({
          label: target.label,
          icon: target.icon,
          onPress: () => void shareBy(target, cardDetail),
        }))}
      />
      {sign}
    </View>
  );
}

const rowLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      margin: 12,
      marginBottom: 0,
      padding: 12,
      borderRadius: 10,
      backgroundColor: theme.color_bg_white,
    },
    placeholder: {flex: 1},
    failed: {flex: 1, minHeight: ROW_HEIGHT},
    title: {flexDirection: 'row', alignItems: 'center'},
    icon: {width: 42, height: 28, marginRight: 8},
    cardTitle: {...fonts.h3, fontWeight: '500', color: theme.color_text_title},
    button: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 80,
      height: ROW_HEIGHT,
      borderRadius: 6,
      backgroundColor: theme.color_brand_primary,
    },
    buttonText: {...fonts.h7, fontWeight: '500', color: theme.color_text_white},
    hint: {...fonts.h6, color: theme.color_text_content},
  }),
  arrow: {color: theme.color_text_placeholder},
});
