import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {PerspectiveSwitch, type PerspectiveSwitchProps} from '../widgets/PerspectiveSwitch';

/** The heading of a trend, with the switch between chart and table. */
export function TrendHead({style, ...props}: PerspectiveSwitchProps & {style?: StyleProp<ViewStyle>}) {
  const looks = useTheme(headLooks);
  return (
    <View style={[looks.line, style]}>
      <Text style={looks.title}>波动趋势</Text>
      <PerspectiveSwitch {...props} />
    </View>
  );
}

const headLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    title: {fontSize: 13, fontWeight: theme.font_weight_medium, color: theme.grey_11},
  });
