import {ScrollView, StyleSheet, useWindowDimensions} from 'react-native';
import {fonts, Text} from 'vantel';

/** A formatted JSON text for a dialog. */
export function JsonView({text}: {text: string}) {
  const {height} = useWindowDimensions();
  return (
    <ScrollView style={[styles.box, {maxHeight: height / 2}]}>
      <Text style={styles.text}>{text}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: {flexGrow: 0, margin: 16},
  text: {fontFamily: 'monospace', ...fonts.h7},
});
