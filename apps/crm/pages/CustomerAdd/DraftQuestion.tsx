import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

/** Asks whether to go on with a draft, with the customer's name and the date. */
export function DraftQuestion({name, date}: {name: string | undefined; date: string}) {
  const looks = useTheme(questionLooks);
  return (
    <View style={looks.lines}>
      {!!name && (
        <Text style={looks.line} numberOfLines={1}>
          {name}
        </Text>
      )}
      <Text style={looks.line}>{date}</Text>
    </View>
  );
}

const questionLooks = (theme: Theme) =>
  StyleSheet.create({
    lines: {alignItems: 'center', paddingHorizontal: theme.padding_lg, paddingVertical: theme.padding_md},
    line: {
      textAlign: 'center',
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_placeholder,
    },
  });
