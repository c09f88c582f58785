import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';

export type LoadingViewProps = {
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const LoadingView = ({text, style, textStyle}: LoadingViewProps) => (
  <View style={[styles.row, style]}>
    <Icon name="loading" color={colors.primary_6} />
    {text !== undefined && <Text style={[styles.text, textStyle]}>{text}</Text>}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  text: {marginLeft: 8, fontSize: 15},
});
