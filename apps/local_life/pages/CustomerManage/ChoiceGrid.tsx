import {Pressable, StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';

type Choice<Value> = {text: string; value: Value};
type Props<Value> = {
  title: string;
  options: readonly Choice<Value>[];
  isChosen: (value: Value) => boolean;
  onPress: (value: Value) => void;
};

/** Choices as buttons under a title, three in a row. */
export function ChoiceGrid<Value extends string | number>({title, options, isChosen, onPress}: Props<Value>) {
  const looks = useTheme(gridLooks);
  return (
    <>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.grid}>
        {options.map(({text, value}) => (
          <View key={value} style={styles.cell}>
            <Pressable
              accessibilityRole="button"
              aria-pressed={isChosen(value)}
              style={[styles.option, isChosen(value) && looks.chosen]}
              onPress={() => onPress(value)}
            >
              <Text style={[styles.text, isChosen(value) && looks.chosenText]}>{text}</Text>
            </Pressable>
          </View>
        ))}
      </View>
    </>
  );
}

const gridLooks = (theme: Theme) =>
  StyleSheet.create({
    chosen: {borderColor: theme.color_brand_primary, backgroundColor: colors.grey_1},
    chosenText: {color: theme.color_brand_primary},
  });

const styles = StyleSheet.create({
  title: {marginTop: 16, marginBottom: 8, fontSize: 14, fontWeight: '500', color: colors.grey_11},
  grid: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, marginHorizontal: -4},
  cell: {width: '33.33%', paddingHorizontal: 4},
  option: {
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.grey_4,
  },
  text: {fontSize: 12, color: colors.grey_11},
});
