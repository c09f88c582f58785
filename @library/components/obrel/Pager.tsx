import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react';
import {type NativeScrollEvent, ScrollView, StyleSheet} from 'react-native';
import {View} from 'vantel';

export type PagerProps = {
  count: number;
  /** Of a page, and of what is seen. */
  width: number;
  renderPage: (at: number) => ReactNode;
  /** Milliseconds to the next page; without it only the user turns them. After the last comes the first. */
  autoplayInterval?: number;
  /** A page is coming: by a swipe, or by itself. */
  onBefore?: (at: number) => void;
  onSettled?: (at: number) => void;
};

const AT_REST = 120;

/** Pages side by side, of which one is seen. */
export function Pager({count, width, renderPage, autoplayInterval, onBefore, onSettled}: PagerProps) {
  const scroller = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(0);
  const coming = useRef(0);
  const [isHeld, setHeld] = useState(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);

  const follow = ({contentOffset}: NativeScrollEvent) => {
    const at = Math.min(Math.max(Math.round(contentOffset.x / width), 0), count - 1);
    if (at !== coming.current) {
      coming.current = at;
      onBefore?.(at);
    }
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      if (at === current) return;
      setCurrent(at);
      onSettled?.(at);
    }, AT_REST);
  };

  const turn = useEffectEvent(() => {
    const next = (coming.current + 1) % count;
    scroller.current?.scrollTo({x: next * width, animated: next !== 0});
  });
  useEffect(() => {
    if (!autoplayInterval || count < 2 || isHeld) return;
    const timer = setInterval(() => turn(), autoplayInterval);
    return () => clearInterval(timer);
  }, [autoplayInterval, count, isHeld]);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      style={{width}}
      onScroll={({nativeEvent}) => follow(nativeEvent)}
      onTouchStart={() => setHeld(true)}
      onTouchEnd={() => setHeld(false)}
      onTouchCancel={() => setHeld(false)}
    >
      {Array.from({length: count}, (_, at) => (
        <View key={at} style={{width}}>
          {renderPage(at)}
        </View>
      ))}
    </ScrollView>
  );
}

export type DotsProps = {
  count: number;
  current: number;
  color?: string;
  idleColor?: string;
  isFlat?: boolean;
};

export const Dots = ({count, current, color = '#FFFFFF', idleColor, isFlat = false}: DotsProps) => (
  <View style={styles.dots}>
    {Array.from({length: count}, (_, at) => (
      <View
        key={at}
        style={[
          isFlat ? styles.bar : styles.dot,
          {backgroundColor: at === current ? color : (idleColor ?? color)},
          at !== current && !idleColor && styles.faint,
        ]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: {flexDirection: 'row', justifyContent: 'center', gap: 4},
  dot: {width: 6, height: 6, borderRadius: 3},
  bar: {width: 10, height: 2, borderRadius: 1},
  faint: {opacity: 0.3},
});
