/*
 * Provides a small button that opens a dialog with the names of figures and their explanations.
 * The button and the dialog's content take their looks from the same theme function, and the notes
 * come ready from the caller.
 */
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Dialog, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {DataNote} from '../columns/incentiveColumns';

/**
 * A note with an empty explanation still shows its name. Positions serve as keys because names
 * needn't be unique, and the entries keep no state that could end up at the wrong one.
 */
function Notes({notes}: {notes: readonly DataNote[]}) {
  const looks = useTheme(notesLooks);
  return (
    <ScrollView style={looks.list} contentContainerStyle={looks.notes}>
      {notes.map(({name, questionMark}, at) => (
        <View key={at}>
          <Text style={looks.name}>{`【${name}】`}</Text>
          {questionMark !== '' && <Text style={looks.text}>{questionMark}</Text>}
        </View>
      ))}
    </ScrollView>
  );
}

/** Explains the figures. */
export function DataDescBtn({notes}: {notes: readonly DataNote[]}) {
  const looks = useTheme(notesLooks);
  const open = () =>
    Dialog.alert({title: '数据说明', size: 'lg', okText: '我知道了', content: <Notes notes={notes} />});
  return (
    <Pressable accessibilityRole="button" hitSlop={8} style={looks.button} onPress={open}>
      <Icon name="question-outline" size={14} color={looks.text.color} />
      <Text style={looks.text}>数据说明</Text>
    </Pressable>
  );
}

const notesLooks = (theme: Theme) => {
  // The base for names and explanations. `looks.text` also styles the button's label and colours
  // its icon, so changing it affects both places.
  const text = {fontSize: theme.font_size_tip, lineHeight: theme.line_height_tip};
  return StyleSheet.create({
    button: {flexDirection: 'row', alignItems: 'center', gap: 4},
    list: {flexGrow: 0, maxHeight: 400},
    notes: {gap: 12, paddingHorizontal: 16, paddingVertical: 12},
    name: {...text, color: theme.color_text_title, fontWeight: theme.font_weight_medium},
    text: {...text, color: theme.color_text_placeholder},
  });
};
