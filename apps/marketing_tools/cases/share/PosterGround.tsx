import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';
import {webStyle} from 'vantel/inner';

/** Replaces the missing cover of a case on pictures that customers get. */
export const PosterGround = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.ground, style]}>
    <Text style={styles.text}>广告案例</Text>
  </View>
);

const styles = StyleSheet.create({
  ground: webStyle({
    alignItems: 'center',
    justifyContent: 'center',
    backgroundImage: 'linear-gradient(120deg, #4C2FFB, #A18BFF)',
  }),
  text: {fontSize: 36, lineHeight: 50, fontWeight: '600', letterSpacing: 6, color: colors.white},
});
