import {useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';

export type OptionSelectProps<Value> = {
  options: readonly {label: string; value: Value}[];
  /** The first choice. Later changes of this prop have no effect. */
  defaultValue: Value;
  onChange: (value: Value) => void;
  style?: StyleProp<ViewStyle>;
};

/** A row of a few options, of which one is chosen. */
export function OptionSelect<Value>({options, defaultValue, onChange, style}: OptionSelectProps<Value>) {
  const [chosen, setChosen] = useState(defaultValue);
  return (
    <View style={[styles.row, style]}>
      {options.map(({label, value}) => (
        <Pressable
          key={label}
          accessibilityRole="radio"
          aria-checked={value === chosen}
          style={({pressed}) => [styles.option, (pressed || value === chosen) && styles.chosen]}
          onPress={() => {
            onChange(value);
            setChosen(value);
          }}
        >
          <Text style={[styles.text, value === chosen && styles.chosenText]}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  option: {
    marginHorizontal: 5,
    paddingHorizontal: 15,
    paddingVertical: 5,
    borderRadius: 4,
    backgroundColor: colors.grey_1,
  },
  chosen: {backgroundColor: colors.primary_1},
  text: {...fonts.h7, color: colors.grey_11},
  chosenText: {fontWeight: '500', color: colors.primary_6},
});
