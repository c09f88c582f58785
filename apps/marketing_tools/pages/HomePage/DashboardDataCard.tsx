import {Collapse} from '@library/shared/ui';
import {useEffect, useState} from 'react';
import {Animated, Easing, Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {DashboardCounts} from '../../api';
import {Figure} from './Figure';

export type DashboardDataCardProps = {
  title: string;
  figures: DashboardCounts | undefined;
  /** Stands in place of a missing figure. */
  missing: number | string;
};

/** The numbers of shares and views of one kind of content, which can be folded away. */
export function DashboardDataCard({title, figures = {}, missing}: DashboardDataCardProps) {
  const looks = useTheme(cardLooks);
  const [isFolded, setFolded] = useState(false);
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.spring(turn, {toValue: isFolded ? 1 : 0, useNativeDriver: false}).start();
  }, [isFolded, turn]);
  const rotate = turn.interpolate({inputRange: [0, 1], outputRange: ['0deg', '180deg']});

  return (
    <View style={looks.card}>
      <View style={looks.head}>
        <Text style={looks.title}>{title}</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${isFolded ? '展开' : '收起'}${title}`}
          hitSlop={12}
          onPress={() => setFolded(folded => !folded)}
        >
          <Animated.View style={{transform: [{rotate}]}}>
            <Icon name="up" size={16} />
          </Animated.View>
        </Pressable>
      </View>
      <Collapse isOpen={!isFolded} dropsContent duration={200} easing={Easing.linear}>
        <View style={looks.figures}>
          <View style={looks.row}>
            <Figure label="今日分享" value={figures.shareCount ?? missing} />
            <Figure label="今日浏览" value={figures.viewCount ?? missing} tone="brand" />
          </View>
          <View style={looks.row}>
            <Figure label="累计分享" value={figures.totalShareCount ?? missing} />
            <Figure label="累计浏览" value={figures.totalViewCount ?? missing} />
          </View>
        </View>
      </Collapse>
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {paddingHorizontal: 16, borderRadius: 8, backgroundColor: theme.color_bg_white},
    head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48},
    title: {fontSize: 16, fontWeight: '600', color: theme.color_text_title},
    figures: {height: 132, gap: 12},
    row: {flexDirection: 'row'},
  });
