import {Pressable, StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';
import {PLAY_RATE_LABELS, type PlayRate} from './rates';

type RatePanelProps = {rate: PlayRate; onChoose: (rate: PlayRate) => void; onClose: () => void};

/** The choice of the speed. A press beside the panel closes it without a change. */
export const RatePanel = ({rate, onChoose, onClose}: RatePanelProps) => (
  <>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="关闭播放速度"
      style={styles.beside}
      onPress={onClose}
    />
    <View accessibilityRole="radiogroup" style={styles.panel}>
      {PLAY_RATE_LABELS.map(([key, label]) => (
        <Pressable
          key={key}
          accessibilityRole="radio"
          aria-checked={key === rate}
          style={styles.row}
          onPress={() => onChoose(key)}
        >
          <View style={[styles.dot, key !== rate && styles.unmarked]} />
          <Text style={[styles.label, key === rate && styles.marked]}>{label}</Text>
        </Pressable>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  beside: {position: 'absolute', left: 0, top: 0, width: '100%', height: '100%'},
  panel: {
    position: 'absolute',
    right: 20,
    bottom: 48,
    // On a narrow screen the film isn't high.
    maxHeight: '72%',
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: 140,
    height: 36,
    flexShrink: 1,
    paddingHorizontal: 16,
  },
  dot: {width: 5, height: 5, borderRadius: 3, backgroundColor: colors.white},
  unmarked: {opacity: 0},
  label: {color: colors.white, fontSize: 11, fontWeight: '500'},
  marked: {fontSize: 12, fontWeight: '600'},
});
