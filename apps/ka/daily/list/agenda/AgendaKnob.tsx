import {useRef} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {View} from 'vantel';
import {useDrag} from 'vantel/inner';

type AgendaKnobProps = {isOpen: boolean; onToggle: (isOpen: boolean) => void};

/** Opens and closes the calendar: by a tap, or pulled down and up. */
export function AgendaKnob({isOpen, onToggle}: AgendaKnobProps) {
  const way = useRef(0);
  const frame = useDrag({
    isTaken: (right, down) => Math.abs(down) > Math.abs(right),
    onMove: (_right, down) => (way.current = down),
    onEnd: isCancelled => !isCancelled && onToggle(way.current > 0),
  });
  return (
    <View ref={frame}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={isOpen ? '收起日历' : '展开日历'}
        style={styles.area}
        onPress={() => onToggle(!isOpen)}
      >
        <View style={styles.knob}>
          <View style={styles.line} />
          <View style={styles.line} />
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  area: {alignItems: 'center', paddingTop: 10, paddingBottom: 10},
  knob: {width: 28, height: 6.5, justifyContent: 'space-between'},
  line: {height: 1.5, backgroundColor: 'rgba(207, 212, 219, 1)'},
});
