import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {copyText} from '@library/common/nativeServices';

type LogRowProps = {
  time: string;
  lines: readonly string[];
  /** The number of characters of a folded text. */
  length: number;
  copied: {text: string; notice: string};
};

/** An event with its time. A press folds its text, a long press copies it. */
export function LogRow({time, lines, length, copied}: LogRowProps) {
  const looks = useTheme(logLooks);
  const [isOpen, setOpen] = useState(true);
  return (
    <Pressable
      style={looks.row}
      onPress={() => setOpen(!isOpen)}
      onLongPress={() => void copyText(copied.text, copied.notice)}
    >
      <Text style={looks.time}>{time}</Text>
      <View style={looks.lines}>
        {(isOpen ? lines : [`已折叠 ${length} 个字符`]).map((line, at) => (
          <Text key={at} style={looks.line}>
            {line}
          </Text>
        ))}
      </View>
    </Pressable>
  );
}

const logLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      paddingVertical: 6,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
      userSelect: 'none',
    },
    time: {width: 80, color: theme.color_text_placeholder, fontSize: 12},
    lines: {flex: 1},
    line: {color: theme.color_text_content, ...fonts.h7},
  });
