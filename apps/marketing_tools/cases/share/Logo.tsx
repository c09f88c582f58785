import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

/** The company's name, for pictures that customers get. */
export function Logo({style}: {style?: StyleProp<ViewStyle>}) {
  const looks = useTheme(logoLooks);
  return (
    <View style={[looks.place, style]}>
      <Text style={looks.name}>Veltrane</Text>
    </View>
  );
}

const logoLooks = (theme: Theme) =>
  StyleSheet.create({
    place: {alignItems: 'center', justifyContent: 'center', width: 96, height: 26},
    name: {fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: theme.color_brand_primary},
  });
