import {type ReactNode, useLayoutEffect, useRef, useState} from 'react';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

export type FixedRowsProps = {
  count: number;
  rowHeight: number;
  /** The index of the row that is at the top at first. */
  startAt?: number;
  /** How many rows are drawn above and below those in sight. High rows need few. */
  spare?: number;
  /** Draws the rows from `first` up to, but without, `last`. */
  children: (first: number, last: number) => ReactNode;
};

/** A list of many rows of the same height. Only those in sight are drawn. */
export function FixedRows({count, rowHeight, startAt = 0, spare: most = 12, children}: FixedRowsProps) {
  const {height} = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const [start] = useState(Math.max(0, startAt));
  const [top, setTop] = useState(start);
  // 0 at first, because a list opens sooner with only the rows in sight.
  const [spare, setSpare] = useState(0);

  useLayoutEffect(() => {
    if (start > 0) scroller.current?.scrollTo({y: start * rowHeight, animated: false});
  }, [start, rowHeight]);

  // While the window's height is unknown, `most` rows are drawn.
  const inSight = Math.ceil(height / rowHeight) || most;
  const first = Math.max(0, Math.min(top, count - inSight) - spare);
  const last = Math.min(count, top + inSight + spare);
  return (
    <ScrollView
      ref={scroller}
      style={styles.scroller}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({nativeEvent}) => {
        // Rounded to several rows, so that most scroll events draw nothing anew.
        const row = Math.floor(nativeEvent.contentOffset.y / rowHeight);
        setTop(Math.max(0, row - (row % (most / 3))));
        setSpare(most);
      }}
    >
      <View style={{height: count * rowHeight, paddingTop: first * rowHeight}}>{children(first, last)}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({scroller: {flex: 1}});
