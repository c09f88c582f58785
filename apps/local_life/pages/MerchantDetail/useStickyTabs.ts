import {useEffectEvent, useLayoutEffect, useRef} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView} from 'react-native';

/**
 * Props of a page that scrolls through its open tab, under tabs that stick at the top. While they stick, another tab
 * begins with its start, not in the middle.
 */
export function useStickyTabs(openTab: unknown) {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  const place = useRef(0);
  const begin = useEffectEvent((_openTab: unknown) => {
    if (offset.current > place.current) scroller.current?.scrollTo({y: place.current, animated: false});
  });
  useLayoutEffect(() => begin(openTab), [openTab]);
  return {
    scrolling: {
      ref: scroller,
      scrollEventThrottle: 16,
      onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = nativeEvent.contentOffset.y;
      },
    },
    /** For the view above the tabs. */
    aboveTabs: {
      onLayout: ({nativeEvent}: LayoutChangeEvent) => {
        place.current = nativeEvent.layout.height;
      },
    },
  };
}
