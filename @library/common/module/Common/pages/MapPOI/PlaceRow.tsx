import {type Coordinate, GeoManager, type Place} from '@library/common/location';
import {useEffect, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

type PlaceRowProps = {
  place: Place;
  position: Coordinate;
  /** With the distance in metres, once it is known. */
  onPress: (place: Place, distance: number | undefined) => void;
};

export const distanceTo = (position: Coordinate, place: Place) =>
  GeoManager.distance(
    String(position.latitude),
    String(position.longitude),
    String(place.latitude),
    String(place.longitude),
  );

export function PlaceRow({place, position, onPress}: PlaceRowProps) {
  const looks = useTheme(rowLooks);
  const [distance, setDistance] = useState<number>();

  useEffect(() => {
    let isCurrent = true;
    distanceTo(position, place).then(
      metres => isCurrent && setDistance(metres),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [position, place]);

  return (
    <Pressable accessibilityRole="button" style={looks.row} onPress={() => onPress(place, distance)}>
      <Icon name="location" size="md" />
      <View style={looks.texts}>
        <Text style={looks.name} numberOfLines={2}>
          {place.name}
        </Text>
        <Text style={looks.address} numberOfLines={2}>
          {place.address}
        </Text>
      </View>
      <Text style={looks.distance}>{distance === undefined ? '--' : `${Math.ceil(distance)}米`}</Text>
    </Pressable>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: theme.padding_md,
      paddingHorizontal: theme.padding_lg,
      backgroundColor: theme.color_bg_white,
    },
    texts: {flex: 1, marginHorizontal: theme.padding_md},
    name: {fontSize: theme.font_size_h4, color: theme.color_text_title},
    address: {
      fontSize: theme.font_size_h7,
      marginTop: theme.padding_xxs,
      color: theme.color_text_placeholder,
    },
    distance: {fontSize: theme.font_size_h7, color: theme.color_text_content},
  });
