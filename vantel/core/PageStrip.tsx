import {type ReactNode, useEffect, useEffectEvent, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {moveTo} from './motion';

export type PageStripProps = {
  page: number;
  /** Draws a page. */
  children: (page: number) => ReactNode;
};

type Move = {to: number; progress: Animated.Value};

/** Slides to the given page. If `page` changes during the move, the strip goes there next. */
export function PageStrip({page, children}: PageStripProps) {
  const [shown, setShown] = useState(page);
  const [move, setMove] = useState<Move>();
  if (!move && page !== shown) setMove({to: page, progress: new Animated.Value(0)});

  const settle = useEffectEvent((hasArrived: boolean) => {
    if (!hasArrived || !move) return;
    setShown(move.to);
    setMove(undefined);
  });
  useEffect(() => {
    if (!move) return;
    void moveTo(move.progress, 1, {duration: 300}).then(settle);
    return () => move.progress.stopAnimation();
  }, [move]);

  // Only the current page is drawn; a neighbour is when the strip moves there.
  const isBack = !!move && move.to < shown;
  const pages = !move ? [shown] : isBack ? [move.to, shown] : [shown, move.to];
  const translateX = move?.progress.interpolate({
    inputRange: [0, 1],
    outputRange: isBack ? ['-100%', '0%'] : ['0%', '-100%'],
  });
  return (
    <View style={styles.window}>
      <Animated.View style={[styles.strip, translateX && {transform: [{translateX}]}]}>
        {pages.map(one => (
          <View key={one} style={styles.page}>
            {children(one)}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: webStyle({overflow: 'clip'}),
  strip: {flexDirection: 'row', alignItems: 'flex-start'},
  page: {width: '100%', flexShrink: 0},
});
