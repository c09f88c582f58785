import {StyleSheet} from 'react-native';
import {colors, fonts, Text, TextInput, View} from 'vantel';

type Props = {
  title: string;
  placeholder: string;
  value: string;
  maxLength?: number;
  minHeight?: number;
  onChange: (text: string) => void;
};

/** A longer text under its title. */
export const InputWithTitle = ({title, minHeight = 60, ...input}: Props) => (
  <View style={styles.box}>
    <Text style={styles.title}>{title}</Text>
    <TextInput multiline style={[styles.input, {minHeight}]} {...input} />
  </View>
);

const styles = StyleSheet.create({
  box: {paddingVertical: 16, backgroundColor: colors.white},
  title: {...fonts.h5, color: colors.grey_11},
  input: {marginTop: 4},
});
