import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {View} from 'vantel';

const colours = {
  red: {halo: 'rgba(255, 176, 183, 0.33)', centre: '#FF2C3B'},
  green: {halo: 'rgba(130, 231, 133, 0.33)', centre: '#30D136'},
  yellow: {halo: 'rgba(255, 200, 101, 0.33)', centre: '#F9AC22'},
} as const;

type SpotDecoratorProps = {type?: keyof typeof colours; style?: StyleProp<ViewStyle>};

/** A coloured dot before a text. */
export const SpotDecorator = ({type = 'red', style}: SpotDecoratorProps) => (
  <View style={[styles.spot, {backgroundColor: colours[type].halo}, style]}>
    <View style={[styles.centre, {backgroundColor: colours[type].centre}]} />
  </View>
);

const styles = StyleSheet.create({
  spot: {width: 12, height: 12, alignItems: 'center', justifyContent: 'center', borderRadius: 6},
  centre: {width: 8, height: 8, borderRadius: 4},
});
