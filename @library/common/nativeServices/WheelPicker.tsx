import {useId, useLayoutEffect, useRef, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, ScrollView, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';
import {webStyle} from 'vantel/inner';

const ROWS = 5;
/** The angle of a row by its distance from the middle. */
const LEANS = [0, 15, 25];

export type WheelPickerProps = {
  /** What the wheel turns. */
  label: string;
  data: readonly string[];
  selectedIndex?: number;
  rowHeight?: number;
  onChange?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
};

const leanOf = (rowsBelow: number): ViewStyle => {
  const degrees = (LEANS[Math.abs(rowsBelow)] ?? 0) * -Math.sign(rowsBelow);
  return {transform: [{perspective: 300}, {rotateX: `${degrees}deg`}]};
};

/** A wheel of texts, of which the one in the middle is chosen. */
export function WheelPicker({
  label,
  data,
  selectedIndex = 0,
  rowHeight = 40,
  onChange,
  style,
}: WheelPickerProps) {
  const drum = useRef<ScrollView>(null);
  const id = useId();
  // The browser itself turns the drum by arrows.
  const forKeys: object = {
    role: 'listbox',
    'aria-label': label,
    tabIndex: 0,
    'aria-activedescendant': `${id}${selectedIndex}`,
  };
  const [start] = useState(selectedIndex * rowHeight);
  useLayoutEffect(() => drum.current?.scrollTo({y: start, animated: false}), [start]);
  const roomAbove = ((ROWS - 1) / 2) * rowHeight;
  return (
    <View style={[{height: ROWS * rowHeight}, style]}>
      <ScrollView
        {...forKeys}
        ref={drum}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={{paddingVertical: roomAbove}}
        style={styles.snapping}
        onScroll={({nativeEvent}) => {
          const index = Math.round(nativeEvent.contentOffset.y / rowHeight);
          if (index !== selectedIndex && index in data) onChange?.(index);
        }}
      >
        {data.map((text, at) => (
          <Pressable
            key={text}
            id={`${id}${at}`}
            role="option"
            aria-selected={at === selectedIndex}
            focusable={false}
            style={[styles.row, {height: rowHeight}]}
            onPress={() => drum.current?.scrollTo({y: at * rowHeight})}
          >
            <Text style={[at === selectedIndex ? styles.chosen : styles.other, leanOf(at - selectedIndex)]}>
              {text}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <View style={[styles.window, {top: roomAbove, height: rowHeight}]} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Makes the browser stop the wheel on a row.
  snapping: webStyle({scrollSnapType: 'y mandatory'}),
  row: webStyle({
    alignItems: 'center',
    justifyContent: 'center',
    scrollSnapAlign: 'center',
  }),
  chosen: {fontSize: 17, color: colors.grey_11},
  other: {fontSize: 15, color: colors.grey_9},
  window: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#DCDBE0',
    pointerEvents: 'none',
  },
});
