import {isMiniProgram} from '@library/common/config';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, FontWeightConfig, Text, type Theme, useTheme, View} from 'vantel';

export type ButtonGroupProps<Id extends string | number> = {
  list: readonly {readonly name: string; readonly id: Id}[];
  value?: Id;
  onChange: (id: Id) => void;
  style?: StyleProp<ViewStyle>;
};

/** A few choices side by side, of which one is chosen. */
export function ButtonGroup<Id extends string | number>({
  list,
  value,
  onChange,
  style,
}: ButtonGroupProps<Id>) {
  const looks = useTheme(groupLooks);
  return (
    <View accessibilityRole="radiogroup" style={[looks.track, style]}>
      {list.map(({name, id}) => {
        const isChosen = id === value;
        return (
          <Pressable
            key={id}
            accessibilityRole="radio"
            aria-checked={isChosen}
            style={[looks.button, isChosen && looks.chosen]}
            onPress={() => isChosen || onChange(id)}
          >
            <Text numberOfLines={1} style={[looks.text, isChosen && looks.chosenText]}>
              {name}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const groupLooks = (theme: Theme) =>
  StyleSheet.create({
    track: {flexDirection: 'row', padding: 2, borderRadius: 6, backgroundColor: colors.background},
    // At least as wide as its text.
    button: {
      flexGrow: 1,
      flexShrink: 1,
      paddingVertical: 4,
      paddingHorizontal: isMiniProgram ? 4 : 8,
      borderRadius: 4,
    },
    chosen: {backgroundColor: theme.color_bg_white},
    text: {
      color: theme.color_text_placeholder,
      fontSize: 12,
      lineHeight: 17,
      textAlign: 'center',
      ...FontWeightConfig.fontWeight500,
    },
    chosenText: {color: theme.color_brand_primary},
  });
