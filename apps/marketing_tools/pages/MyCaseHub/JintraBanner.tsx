import {useEffect, useState} from 'react';
import {Animated, Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Text, type Theme, useTheme, View} from 'vantel';
import {moveTo} from 'vantel/inner';

const ABOVE = -100;
const PLACE = 4;

/** A banner about adding ads from Jintra, shown for a few seconds after the page has opened. */
export function JintraBanner({onPress}: {onPress: () => void}) {
  const looks = useTheme(bannerLooks);
  const [isOver, setOver] = useState(false);
  const [top] = useState(() => new Animated.Value(ABOVE));
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const slideIn = () => {
      void moveTo(top, PLACE, {duration: 600});
      void moveTo(opacity, 1, {duration: 500});
    };
    const slideOut = () => {
      void moveTo(top, ABOVE, {duration: 300});
      void moveTo(opacity, 0, {duration: 300});
    };
    const timers = [
      setTimeout(slideIn, 1000),
      setTimeout(slideOut, 3600),
      setTimeout(() => setOver(true), 3900),
    ];
    return () => timers.forEach(clearTimeout);
  }, [top, opacity]);

  if (isOver) return null;
  return (
    <Animated.View style={[looks.banner, {top, opacity}]}>
      <Pressable accessibilityRole="link" style={looks.content} onPress={onPress}>
        <View style={looks.label}>
          <Text style={looks.black}>黑</Text>
          <Text style={looks.purple}>科技</Text>
        </View>
        <Text numberOfLines={1} style={looks.text}>
          无需录屏，从Jintra一键收藏广告，去看看
        </Text>
      </Pressable>
    </Animated.View>
  );
}

const bannerLooks = (theme: Theme) => {
  const word = {...fonts.h5, fontWeight: 'bold'} as const;
  return StyleSheet.create({
    banner: {
      position: 'absolute',
      left: 0,
      right: 0,
      zIndex: 1,
      alignItems: 'center',
      pointerEvents: 'box-none',
    },
    content: {
      width: 343,
      maxWidth: '100%',
      height: 40,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 8,
      borderRadius: 6,
      backgroundColor: colors.primary_5,
    },
    label: {
      flexDirection: 'row',
      justifyContent: 'center',
      width: 60,
      height: 22,
      borderRadius: 2,
      backgroundColor: theme.color_bg_white,
    },
    black: {...word, color: colors.black},
    purple: {...word, color: colors.primary_6},
    text: {flex: 1, fontSize: 12, color: theme.color_text_white},
  });
};
