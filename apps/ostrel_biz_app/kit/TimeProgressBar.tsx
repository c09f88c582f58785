import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import {colors, Icon, View} from 'vantel';

/** `progress` is the segment's share of the track: 0.3. */
export type ProgressSegment = {progress: number; color?: string};

export type TimeProgressBarProps = {
  /** The width of the window by default. */
  progressWidth?: DimensionValue;
  progressBarStyle?: StyleProp<ViewStyle>;
  config?: readonly ProgressSegment[];
  showTimeIcon?: boolean;
  /** The part of the time that has passed, as the marker's place on the track: "45%". */
  timeProgress?: DimensionValue;
};

const END = 4;

/** A progress, against the part of its time that has passed. */
export function TimeProgressBar({
  progressWidth,
  progressBarStyle,
  config = [],
  showTimeIcon = true,
  timeProgress,
}: TimeProgressBarProps) {
  const {width} = useWindowDimensions();
  return (
    <View style={[styles.bar, {width: progressWidth ?? width}, progressBarStyle]}>
      <View style={styles.track}>
        {config.map(({progress, color = '#FFA800'}, at) => (
          <View
            key={at}
            style={[
              styles.segment,
              {width: `${progress * 100}%`, backgroundColor: color},
              at === 0 && styles.first,
              at === config.length - 1 && styles.last,
            ]}
          />
        ))}
      </View>
      {showTimeIcon && (
        <View style={[styles.marker, {left: timeProgress}]}>
          <Icon name="time" size={10} color="#1E1658" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {height: 8},
  track: {
    flex: 1,
    flexDirection: 'row',
    borderRadius: END,
    backgroundColor: colors.grey_3,
    overflow: 'hidden',
  },
  segment: {flexShrink: 0},
  first: {borderTopLeftRadius: END, borderBottomLeftRadius: END},
  last: {borderTopRightRadius: END, borderBottomRightRadius: END},
  // The marker stands beside the track, which would cut it off.
  marker: {
    position: 'absolute',
    top: -2,
    width: 12,
    height: 12,
    marginLeft: -8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.white,
  },
});
