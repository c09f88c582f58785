import {PageContext, usePageInFront} from '@library/core/navigation';
import {prefersStillness} from '@platform/motion/reducedMotion';
import {
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {type NativeScrollEvent, ScrollView, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {webStyle} from 'vantel/inner';

export type PagerProps = {
  count: number;
  /** The width of a page. */
  width: number;
  /** The width of the visible part. If it is greater than `width`, the neighbours can be seen. */
  viewWidth?: number;
  renderPage: (at: number) => ReactNode;
  /** The index of the first visible page. */
  first?: number;
  /** After the last page comes the first one, and before the first the last. */
  loops?: boolean;
  /** Milliseconds between automatic changes. Without it only the user changes the page. */
  autoplayInterval?: number;
  /** Called when a page begins to come, by a swipe or by itself. */
  onBefore?: (at: number) => void;
  onSettled?: (at: number) => void;
};

/** Pages side by side, of which a swipe moves one at a time. */
export function Pager({
  count,
  width,
  viewWidth = width,
  renderPage,
  first = 0,
  loops = false,
  autoplayInterval,
  onBefore,
  onSettled,
}: PagerProps) {
  const isOnPage = useContext(PageContext) !== null;
  const {isInFront} = usePageInFront();
  const isCovered = isOnPage && !isInFront;
  const scroller = useRef<ScrollView>(null);
  const [isHeld, setHeld] = useState(false);
  /** The scroll position, the nearest page, and the last page on which the pager has stopped. */
  const now = useRef({x: first * width, nearest: first, settled: first});
  // The first two pages are repeated after the last, so that each page has neighbours on both sides.
  const isRing = loops && count > 1;
  const places = isRing ? count + 2 : count;

  const placeNow = () => Math.min(Math.max(Math.round(now.current.x / width), 0), places - 1);
  const goTo = (place: number, animated = false) => scroller.current?.scrollTo({x: place * width, animated});

  const begin = useEffectEvent(() => first > 0 && goTo(first));
  useLayoutEffect(() => void begin(), []);

  const settle = () => {
    const place = placeNow();
    if (Math.abs(now.current.x - place * width) > 1) return;
    if (isRing && place === 0) goTo(count);
    if (isRing && place > count) goTo(place - count);
    const page = place % count;
    if (page === now.current.settled) return;
    now.current.settled = page;
    onSettled?.(page);
  };

  const follow = ({contentOffset, layoutMeasurement}: NativeScrollEvent) => {
    // A hidden page has no size, so this isn't a movement.
    if (layoutMeasurement.width === 0) return;
    now.current.x = contentOffset.x;
    const page = placeNow() % count;
    if (page !== now.current.nearest) {
      now.current.nearest = page;
      onBefore?.(page);
    }
    if (!isHeld) settle();
  };

  const letGo = useEffectEvent(settle);
  const turn = useEffectEvent(() => goTo((placeNow() + 1) % places, !prefersStillness()));
  useLayoutEffect(() => {
    if (!isHeld) letGo();
  }, [isHeld]);
  useEffect(() => {
    if (!autoplayInterval || count < 2 || isHeld || isCovered) return;
    const timer = setInterval(() => turn(), autoplayInterval);
    return () => clearInterval(timer);
  }, [autoplayInterval, count, isHeld, isCovered]);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      style={[styles.scroller, {width: viewWidth}]}
      contentContainerStyle={{paddingHorizontal: (viewWidth - width) / 2}}
      onScroll={({nativeEvent}) => follow(nativeEvent)}
      onTouchStart={() => setHeld(true)}
      onTouchEnd={() => setHeld(false)}
      onTouchCancel={() => setHeld(false)}
    >
      {Array.from({length: places}, (_, place) => (
        <View
          key={place}
          {...(isRing && place % (count + 1) === 0 && onceMore)}
          style={[styles.page, {width}]}
        >
          {renderPage(place % count)}
        </View>
      ))}
    </ScrollView>
  );
}

/** Seen only on the way round: the pages never stand there. */
const onceMore: object = {inert: true};

export type DotsProps = {
  count: number;
  current: number;
  color?: string;
  idleColor?: string;
  isFlat?: boolean;
};

export const Dots = ({count, current, color = colors.white, idleColor, isFlat = false}: DotsProps) => (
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
  scroller: webStyle({scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain'}),
  page: webStyle({scrollSnapAlign: 'center', scrollSnapStop: 'always'}),
  dots: {flexDirection: 'row', justifyContent: 'center', gap: 4},
  dot: {width: 6, height: 6, borderRadius: 3},
  bar: {width: 10, height: 2, borderRadius: 1},
  faint: {opacity: 0.3},
});
