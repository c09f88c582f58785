import {type ReactNode, useLayoutEffect, useRef, useState} from 'react';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

export type FixedRowsProps = {
  count: number;
  rowHeight: number;
  /** The row that stands on top at first. */
  startAt?: number;
  /** How many are drawn ahead of the finger, above and below: few, where each is high. */
  spare?: number;
  /** Draws the rows from the first up to, and without, the last. */
  children: (first: number, last: number) => ReactNode;
};

/** Rows of one height, however many: only those in sight are drawn. */
export function FixedRows({count, rowHeight, startAt = 0, spare: most = 12, children}: FixedRowsProps) {
  const {height} = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const [start] = useState(Math.max(0, startAt));
  const [top, setTop] = useState(start);
  // A list opens sooner with nothing but what is in sight.
  const [spare, setSpare] = useState(0);

  useLayoutEffect(() => {
    if (start > 0) scroller.current?.scrollTo({y: start * rowHeight, animated: false});
  }, [start, rowHeight]);

  // A window that hasn't told its size yet gets some rows too.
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
        // In steps of some rows, so that most events draw nothing anew.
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
