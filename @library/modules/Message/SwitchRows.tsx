import {StyleSheet} from 'react-native';
import {Switch, type SwitchProps, Text, type Theme, useTheme, View} from 'vantel';

export type SwitchRow = Omit<SwitchProps, 'accessibilityLabel'> & {label: string};

/** Rows with a label and a switch. */
export function SwitchRows({rows}: {rows: readonly SwitchRow[]}) {
  const looks = useTheme(rowLooks);
  return (
    <View style={looks.rows}>
      {rows.map(({label, ...state}, at) => (
        <View key={label} style={[looks.row, at > 0 && looks.line]}>
          <Text style={looks.label}>{label}</Text>
          <Switch accessibilityLabel={label} {...state} />
        </View>
      ))}
    </View>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    rows: {marginTop: 10, paddingHorizontal: 16, backgroundColor: theme.color_bg_white},
    row: {height: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.color_divider_line},
    label: {color: theme.color_text_title, fontSize: theme.font_size_subTitle},
  });
