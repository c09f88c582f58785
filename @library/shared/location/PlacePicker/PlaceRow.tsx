/*
 * Draws one place as a row with its name, address and distance from a given position, and decides
 * whether a press may choose it. The distance is measured asynchronously after rendering and kept
 * together with the place and position it belongs to. Each render uses it only if both still
 * match, so a reused row never shows another place's distance.
 */
import {type Coordinate, GeoManager, type Place} from '@library/common/location';
import {useEffect, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, Toast, useTheme, View} from 'vantel';

/** The notice always names this number, whatever the limit is. */
const NAMED_LIMIT = 500;

export type PlaceRowProps<Found extends Place = Place> = {
  place: Found;
  position: Coordinate;
  /** Metres beyond which the place can't be chosen; 0 for no limit. */
  limit?: number;
  /**
   * Without it the row is disabled and isn't announced as a button.
   */
  onPress?: (place: Found) => void;
};

/**
 * Coordinates are turned into strings for `GeoManager`; the result is a promise of metres.
 */
export const distanceTo = (position: Coordinate, place: Coordinate) =>
  GeoManager.distance(
    String(position.latitude),
    String(position.longitude),
    String(place.latitude),
    String(place.longitude),
  );

/** A place with its distance. While the distance is unknown, the place can be chosen. */
export function PlaceRow<Found extends Place = Place>({
  place,
  position,
  limit = 0,
  onPress,
}: PlaceRowProps<Found>) {
  const looks = useTheme(rowLooks);
  const [measured, setMeasured] = useState<{metres: number; place: Found; position: Coordinate}>();
  // `measured` may still belong to another place or position.
  const isMeasured = measured?.place === place && measured.position === position;
  // 0 stands for unknown: it is shown as "--" and never exceeds a limit.
  const distance = isMeasured ? measured.metres : 0;

  useEffect(() => {
    // A missing or zero coordinate counts as no coordinate, and nothing is measured.
    if (!place.latitude || !place.longitude) return undefined;
    let isCurrent = true;
    // A failed measurement is swallowed, which leaves the distance unknown and the place open to
    // choice.
    distanceTo(position, place).then(
      metres => isCurrent && setMeasured({metres, place, position}),
      () => {},
    );
    // Drops an answer that arrives after the place or position has changed or the row is gone.
    return () => {
      isCurrent = false;
    };
  }, [position, place]);

  function press() {
    // Compares the unrounded distance. At 500.4 metres with a limit of 500 the press is refused,
    // and the row says 501, since rounding up keeps the shown number in step with the refusal.
    if (limit && distance > limit) {
      Toast.info(`请选择${NAMED_LIMIT}米之内的地点`);
    } else onPress?.(place);
  }

  return (
    <Pressable accessibilityRole={onPress && 'button'} disabled={!onPress} style={looks.row} onPress={press}>
      <Icon name="location" size={16} color={looks.address.color} />
      <View style={looks.texts}>
        <Text style={looks.name} numberOfLines={2}>
          {place.name}
        </Text>
        <Text style={looks.address} numberOfLines={2}>
          {place.address}
        </Text>
      </View>
      <Text style={looks.distance}>{distance ? `${Math.ceil(distance)}米` : '--'}</Text>
    </Pressable>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      padding: theme.padding_lg,
      backgroundColor: theme.color_bg_white,
    },
    texts: {flex: 1, marginHorizontal: theme.padding_sm},
    name: {fontSize: theme.font_size_h4, color: theme.color_text_title},
    address: {
      fontSize: theme.font_size_h6,
      marginTop: theme.padding_xs,
      color: theme.color_text_placeholder,
    },
    distance: {fontSize: theme.font_size_h6, color: theme.color_text_placeholder},
  });
