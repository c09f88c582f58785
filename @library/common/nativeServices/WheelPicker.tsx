import {useLayoutEffect, useRef, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, ScrollView, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';
import {webStyle} from 'vantel/inner';

const ROW = 40;
const ROWS = 5;
/** How far a row leans back by its way from the middle. */
const LEANS = [0, 15, 25];

export type WheelPickerProps = {
  data: readonly string[];
  selectedIndex?: number;
  onChange?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
};

const leanOf = (rowsBelow: number): ViewStyle => {
  const degrees = (LEANS[Math.abs(rowsBelow)] ?? 0) * -Math.sign(rowsBelow);
  return {transform: [{perspective: 300}, {rotateX: `${degrees}deg`}]};
};

/** A drum of texts: the one in the middle is chosen. */
export function WheelPicker({data, selectedIndex = 0, onChange, style}: WheelPickerProps) {
  const drum = useRef<ScrollView>(null);
  const [start] = useState(selectedIndex * ROW);
  useLayoutEffect(() => drum.current?.scrollTo({y: start, animated: false}), [start]);
  return (
    <View style={[styles.drum, style]}>
      <ScrollView
        ref={drum}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={styles.rows}
        style={styles.snapping}
        onScroll={({nativeEvent}) => {
          const index = Math.round(nativeEvent.contentOffset.y / ROW);
          if (index !== selectedIndex && index in data) onChange?.(index);
        }}
      >
        {data.map((text, at) => (
          <Pressable key={text} style={styles.row} onPress={() => drum.current?.scrollTo({y: at * ROW})}>
            <Text style={[at === selectedIndex ? styles.chosen : styles.other, leanOf(at - selectedIndex)]}>
              {text}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <View style={styles.window} />
    </View>
  );
}

const styles = StyleSheet.create({
  drum: {height: ROWS * ROW},
  // The browser brings the drum to rest on a row.
  snapping: webStyle({scrollSnapType: 'y mandatory'}),
  rows: {paddingVertical: ((ROWS - 1) / 2) * ROW},
  row: webStyle({
    height: ROW,
    alignItems: 'center',
    justifyContent: 'center',
    scrollSnapAlign: 'center',
  }),
  chosen: {fontSize: 17, color: colors.grey_11},
  other: {fontSize: 15, color: colors.grey_9},
  window: {
    position: 'absolute',
    top: ((ROWS - 1) / 2) * ROW,
    left: 0,
    right: 0,
    height: ROW,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#DCDBE0',
    pointerEvents: 'none',
  },
});
