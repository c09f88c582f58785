import {useLayoutEffect, useRef, useState} from 'react';
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle} from 'react-native';
import {Text, View} from 'vantel';

export type CutTextProps = {children: string; cut?: 'start' | 'middle' | 'end'; style?: StyleProp<TextStyle>};

const shorten = (text: string, length: number, cut: 'start' | 'middle') => {
  const characters = [...text];
  const end = cut === 'start' ? length : Math.floor(length / 2);
  return `${characters.slice(0, length - end).join('')}…${characters.slice(characters.length - end).join('')}`;
};

/** One line that loses its start or its middle when it is too long: the browser cuts only at the end. */
export function CutText({children: text, cut = 'end', style}: CutTextProps) {
  const line = useRef<View>(null);
  const [room, setRoom] = useState(0);
  const [shown, setShown] = useState({text, room, length: [...text].length});
  if (shown.text !== text || shown.room !== room) setShown({text, room, length: [...text].length});

  useLayoutEffect(() => {
    const {scrollWidth, clientWidth} = (line.current as unknown as HTMLElement | null) ?? {
      scrollWidth: 0,
      clientWidth: 0,
    };
    if (cut !== 'end' && scrollWidth > clientWidth && shown.length > 2) {
      // In few steps: React stops a component that corrects itself too often.
      const fitting = Math.ceil((shown.length * clientWidth) / scrollWidth);
      setShown(old => ({...old, length: Math.max(2, Math.min(fitting, old.length - 1))}));
    }
  }, [cut, shown]);

  const isWhole = cut === 'end' || shown.length >= [...text].length;
  return (
    <View
      ref={line}
      style={styles.line}
      onLayout={({nativeEvent}: LayoutChangeEvent) => setRoom(Math.round(nativeEvent.layout.width))}
    >
      <Text accessibilityLabel={text} numberOfLines={1} style={[cut !== 'end' && styles.whole, style]}>
        {isWhole ? text : shorten(text, shown.length, cut)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {flexShrink: 1, minWidth: 0, overflow: 'hidden'},
  whole: {
    alignSelf: 'flex-start',
    maxWidth: 'none' as never,
    overflow: 'visible',
    whiteSpace: 'nowrap',
  } as TextStyle,
});
