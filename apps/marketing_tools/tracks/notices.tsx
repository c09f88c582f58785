import {useEffect, useEffectEvent, useState} from 'react';
import {Animated, Pressable, StyleSheet} from 'react-native';
import {Icon, Placeholder, Text, type Theme, useTheme, View} from 'vantel';
import {moveTo} from 'vantel/inner';

/** A row that says that a list is loading. */
export function LoadingIndicator() {
  const looks = useTheme(noticeLooks);
  return (
    <View style={looks.loading} accessibilityRole="progressbar" accessibilityLabel="正在加载">
      <Icon name="loading" size={18} color={looks.accent.color} />
      <Text style={looks.loadingText}>正在加载...</Text>
    </View>
  );
}

/** Stands in place of a list of customers that is empty. */
export function NoCustomers({title, onRefresh}: {title: string; onRefresh: () => void}) {
  const looks = useTheme(noticeLooks);
  return (
    <Placeholder
      title={title}
      style={looks.none}
      customerStyle={{imageStyle: looks.nonePicture, titleStyle: looks.noneText}}
      buttonText={
        <Pressable accessibilityRole="button" hitSlop={12} style={looks.refresh} onPress={onRefresh}>
          <Text style={looks.refreshText}>刷新</Text>
        </Pressable>
      }
    />
  );
}

/** Says above the feed that a pull will bring so many new tracks. */
export function NewTracksNotice({count}: {count: number}) {
  const looks = useTheme(noticeLooks);
  return (
    <View style={[looks.pill, looks.news]}>
      <Text style={looks.newsText}>{`新增了${count}条客户轨迹，下拉刷新`}</Text>
      <Icon name="down-arrow" size={16} color={looks.accent.color} />
    </View>
  );
}

const BANNER = {wait: 2000, move: 300, way: -42};

/** Shows the number of new tracks for a moment. `setVisible` is called when it has gone. */
export function TrackUpdateBanner({count, setVisible}: {count: number; setVisible: () => void}) {
  const looks = useTheme(noticeLooks);
  const [top] = useState(() => new Animated.Value(0));
  const leave = useEffectEvent(setVisible);
  useEffect(() => {
    const timer = setTimeout(async () => {
      if (await moveTo(top, BANNER.way, {duration: BANNER.move})) leave();
    }, BANNER.wait);
    return () => {
      clearTimeout(timer);
      top.stopAnimation();
    };
  }, [top]);
  return (
    <Animated.View style={[looks.pill, {transform: [{translateY: top}]}]}>
      <Icon name="check" size={16} color={looks.accent.color} />
      <Text style={looks.newsText}>{`更新了${count}条客户轨迹`}</Text>
    </Animated.View>
  );
}

const TOAST = {appear: 400, stay: 100, leave: 400, way: -100, margin: 12};
const LARGEST = 99;

/** Shows the result of a pull. The parent removes it, and mounts a new one for the next pull. */
export function TrackUpdateToast({total = 0}: {total?: number}) {
  const looks = useTheme(noticeLooks);
  const [shown] = useState(() => new Animated.Value(0.5));
  const [gone] = useState(() => new Animated.Value(0));
  useEffect(() => {
    void moveTo(shown, 1, {duration: TOAST.appear});
    // A timer, not the end of the motion, so that the text can be read even if motions are turned off.
    const timer = setTimeout(() => void moveTo(gone, 1, {duration: TOAST.leave}), TOAST.appear + TOAST.stay);
    return () => {
      clearTimeout(timer);
      shown.stopAnimation();
      gone.stopAnimation();
    };
  }, [shown, gone]);
  const along = (from: number, to: number) => gone.interpolate({inputRange: [0, 1], outputRange: [from, to]});
  return (
    <Animated.View style={[looks.toastRow, {marginBottom: along(TOAST.margin, 0)}]}>
      <Animated.View
        style={[
          looks.toast,
          {
            opacity: Animated.multiply(shown, along(1, 0)),
            transform: [{translateY: along(0, TOAST.way)}],
          },
        ]}
      >
        {total > 0 && <Icon name="check-outline" size={14} color={looks.toastText.color} />}
        <Text style={looks.toastText}>
          {total > 0 ? `更新了${total > LARGEST ? `${LARGEST}+` : total}条客户轨迹` : '暂无更多客户轨迹'}
        </Text>
      </Animated.View>
    </Animated.View>
  );
}

const noticeLooks = (theme: Theme) => {
  const accent = {color: theme.primary_6};
  return {
    accent,
    ...StyleSheet.create({
      loading: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8},
      loadingText: {fontSize: 15, lineHeight: 24, color: theme.color_text_title},
      none: {justifyContent: 'flex-start', paddingTop: 150},
      nonePicture: {width: 192, height: 159, marginBottom: 8},
      noneText: {fontSize: 14, fontWeight: 'normal', color: theme.color_text_placeholder},
      refresh: {marginTop: 12},
      refreshText: {fontSize: 14, ...accent},
      pill: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 4,
        minHeight: 36,
        borderRadius: 6,
        backgroundColor: theme.primary_1,
      },
      news: {marginTop: 6, marginHorizontal: 12},
      newsText: {fontSize: 13, fontWeight: theme.font_weight_medium, ...accent},
      toastRow: {alignItems: 'center'},
      toast: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 4,
        height: 32,
        paddingHorizontal: 16,
        borderRadius: 40,
        backgroundColor: theme.color_bg_white,
      },
      toastText: {fontSize: 12, color: theme.grey_10},
    }),
  };
};
