import {Pressable, StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';

/** The tick box "don't show again". */
export function EnoughTick({isOn, onPress}: {isOn: boolean; onPress: () => void}) {
  const looks = useTheme(tickLooks);
  return (
    <Pressable accessibilityRole="checkbox" aria-checked={isOn} style={looks.row} onPress={onPress}>
      <View style={[looks.ring, isOn && looks.ringOn]}>{isOn && <View style={looks.dot} />}</View>
      <Text style={looks.text}>不再提示</Text>
    </Pressable>
  );
}

const tickLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 3,
      marginTop: 10,
      paddingVertical: 4,
    },
    text: {fontSize: 13, lineHeight: 18, color: colors.grey_9},
    ring: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 14,
      height: 14,
      borderWidth: 1,
      borderRadius: 7,
      borderColor: theme.color_text_placeholder,
    },
    ringOn: {borderColor: colors.primary_6},
    dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: colors.primary_6},
  });
