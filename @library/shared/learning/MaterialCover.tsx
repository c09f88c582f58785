/*
 * Draws the cover of a learning material: the picture fills the box, badges lie over its top
 * corners, and a darkening strip along the bottom holds the kind's icon, the counts and the
 * duration. The box has no size of its own, so the caller's `style` must give one. Two small
 * formatters turn raw counts and durations into short text; they are exported, so other code can
 * word the same values alike. No state is kept: what is shown follows from the props alone.
 */
import {FastImage, LinearGradient} from '@library/common/nativeServices';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Icon, type IconName, Text, View} from 'vantel';
import {ContentIcon, type ContentKind} from './ContentIcon';
import {LiveBars} from './LiveBars';

export type MaterialCoverProps = {
  uri?: string;
  /**
   * Chooses the icon in the strip and also gates the live badge: `isLive` has no effect unless the
   * kind is 'live'.
   */
  kind: ContentKind;
  /** Whether the broadcast is running now. */
  isLive?: boolean;
  isPinned?: boolean;
  views?: number;
  shares?: number;
  /** Hours, minutes and seconds: "00:03:25". */
  duration?: string;
  /** Sets the size. */
  style: StyleProp<ViewStyle>;
};

/**
 * Caps the text at four characters so that it fits the strip: 999 gives "999", 1000 gives "999+",
 * and a missing count gives "0".
 */
export const formatCount = (count = 0): string => (count >= 1000 ? '999+' : String(count));

/** Leaves out the hours if there are none: "03:25". */
export const shortDuration = (duration: string): string => duration.replace(/^00:(?=\d+:)/, '');

/**
 * Draws nothing for a missing, zero or negative count, so a material without views shows no "0"
 * beside the icon.
 */
function Count({icon, count = 0}: {icon: IconName; count?: number}) {
  if (count <= 0) return null;
  return (
    <View style={styles.fact}>
      <Icon name={icon} size={12} color={colors.white} />
      <Text style={styles.small}>{formatCount(count)}</Text>
    </View>
  );
}

/** A material's picture, with what is known of it along its edges. */
export function MaterialCover({
  uri,
  kind,
  isLive,
  isPinned,
  views,
  shares,
  duration,
  style,
}: MaterialCoverProps) {
  // The caller's `style` comes last and so wins over the cover's own. The badges and the strip
  // follow the picture because later siblings are painted above earlier ones.
  return (
    <View style={[styles.cover, style]}>
      <FastImage source={{uri}} style={styles.picture} />
      {isLive && kind === 'live' && (
        <View style={styles.live}>
          <LiveBars />
          <Text style={styles.small}>直播中</Text>
        </View>
      )}
      {isPinned && <Text style={styles.pinned}>置顶</Text>}
      <LinearGradient colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)']} style={styles.strip}>
        <View style={styles.facts}>
          <View style={styles.fact}>
            <ContentIcon kind={kind} />
          </View>
          <Count icon="eyes" count={views} />
          <Count icon="share" count={shares} />
        </View>
        {duration && <Text style={[styles.small, styles.duration]}>{shortDuration(duration)}</Text>}
      </LinearGradient>
    </View>
  );
}

/**
 * The heights of `strip`, `facts` and `fact` are all 24 and must change together: a wrapped count
 * then starts exactly at the lower edge and is hidden whole.
 */
const styles = StyleSheet.create({
  cover: {borderRadius: 6, overflow: 'hidden', backgroundColor: colors.grey_2},
  picture: {width: '100%', height: '100%'},
  live: {
    position: 'absolute',
    left: 6,
    top: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    width: 52,
    height: 18,
    borderRadius: 4,
    backgroundColor: colors.danger_5,
  },
  pinned: {
    position: 'absolute',
    right: 6,
    top: 6,
    width: 29,
    height: 18,
    lineHeight: 18,
    borderRadius: 4,
    backgroundColor: colors.warning_6,
    color: colors.white,
    fontSize: 10,
    textAlign: 'center',
  },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: 24,
    paddingHorizontal: 6,
  },
  // Counts that don't fit wrap to a second line, which is cut off: half a number would look like another one.
  facts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    columnGap: 12,
    height: 24,
    overflow: 'hidden',
  },
  fact: {flexDirection: 'row', alignItems: 'center', gap: 4, height: 24},
  small: {color: colors.white, fontSize: 10},
  duration: {marginLeft: 6},
});
