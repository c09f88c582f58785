import type {HomeCardProps} from '@library/components/ConfigurableView';
import {LoadState} from '@library/shared/ui';
import {Image, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {type ContentCardSettings, openCardLink, useCardContent} from '../../home/cardSettings';
import {ContentCardFrame} from './ContentCardFrame';

export type TopicItem = {
  id: number | string;
  coverUrl?: string;
  title?: string;
  introduction?: string;
  materialNum?: number;
};

const MOST = 5;

function Topic({coverUrl, title, introduction, materialNum}: TopicItem) {
  const looks = useTheme(topicLooks);
  return (
    <View style={looks.topic}>
      <Image source={{uri: coverUrl ?? ''}} style={looks.cover} />
      <View style={looks.texts}>
        <Text numberOfLines={1} style={looks.title}>
          {title}
        </Text>
        <Text numberOfLines={2} style={looks.introduction}>
          {introduction}
        </Text>
        <Text style={looks.count}>{`素材数量：${materialNum || '0'}`}</Text>
      </View>
    </View>
  );
}

/** The first topics of the list whose address stands in the card's settings. */
export function TopicCard({config, style}: HomeCardProps) {
  const {title = '', dataConfig, extra} = (config ?? {}) as ContentCardSettings;
  const {rows, load} = useCardContent<TopicItem>({
    dataConfig,
    failedText: `${title}内容加载失败`,
  });
  return (
    <ContentCardFrame title={title} moreText="更多" style={style} onMore={() => openCardLink(extra?.jumpUrl)}>
      <LoadState {...load}>
        {rows.slice(0, MOST).map((topic, at) => (
          <Topic {...topic} key={topic.id ?? at} />
        ))}
      </LoadState>
    </ContentCardFrame>
  );
}

const topicLooks = (theme: Theme) =>
  StyleSheet.create({
    topic: {flexDirection: 'row', gap: 10},
    cover: {width: 120, height: 80, borderRadius: 6, backgroundColor: theme.grey_2},
    texts: {flex: 1, minWidth: 0, paddingVertical: 2},
    title: {
      fontSize: 14,
      lineHeight: 20,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    introduction: {fontSize: 12, lineHeight: 17, color: theme.grey_10},
    count: {marginTop: 'auto', ...fonts.h7, color: theme.color_text_placeholder},
  });
