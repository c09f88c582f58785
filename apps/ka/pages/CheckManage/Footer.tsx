import {appStorage} from '@library/common/session';
import {useEffect, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

const GUIDE = 'showVisitGuide';

/** A bubble explains the history until the user has opened it once. */
export function Footer({onHistory, onNew}: {onHistory: () => void; onNew: () => void}) {
  const looks = useTheme(footerLooks);
  const [hasGuide, setGuide] = useState(false);
  useEffect(() => {
    appStorage.getItem(GUIDE).then(
      seen => setGuide(!seen),
      () => {},
    );
  }, []);
  const openHistory = () => {
    setGuide(false);
    appStorage.setItem(GUIDE, '1').catch(() => {});
    onHistory();
  };
  return (
    <View style={looks.bar}>
      {hasGuide && (
        <View pointerEvents="none" style={looks.bubble}>
          <Text style={looks.guide}>快来点击记录，查看拜访备注吧</Text>
          <View style={looks.tip} />
        </View>
      )}
      <Pressable accessibilityRole="button" style={looks.history} onPress={openHistory}>
        <Icon name="history" size={18} color={looks.icon.color} />
        <Text style={looks.text}>历史记录</Text>
      </Pressable>
      <Pressable accessibilityRole="button" style={looks.new} onPress={onNew}>
        <Icon name="plus" size={18} color={looks.newText.color} />
        <Text style={looks.newText}>新建拜访</Text>
      </Pressable>
    </View>
  );
}

const footerLooks = (theme: Theme) => {
  const button = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 44,
  } as const;
  return {
    ...StyleSheet.create({
      bar: {
        flexDirection: 'row',
        gap: 12,
        paddingHorizontal: 16,
        paddingVertical: 8,
        backgroundColor: theme.color_bg_white,
      },
      bubble: {
        position: 'absolute',
        bottom: 62,
        left: 16,
        paddingHorizontal: 12,
        paddingVertical: 8,
        borderRadius: 6,
        backgroundColor: theme.color_text_title,
      },
      guide: {fontSize: theme.font_size_subContent, color: theme.color_bg_white},
      tip: {
        position: 'absolute',
        bottom: -4,
        left: 40,
        width: 8,
        height: 8,
        backgroundColor: theme.color_text_title,
        transform: [{rotate: '45deg'}],
      },
      history: {...button, paddingHorizontal: 8},
      text: {fontSize: theme.font_size_base, color: theme.color_text_title},
      new: {...button, flex: 1, borderRadius: 6, backgroundColor: theme.color_brand_primary},
      newText: {fontSize: theme.font_size_base, color: theme.color_bg_white},
    }),
    icon: {color: theme.color_text_title},
  };
};
