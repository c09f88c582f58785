import type {ReactNode} from 'react';
import {type DimensionValue, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type InfoRow = {
  label: ReactNode;
  /** A text or a number; an element is drawn as it is. */
  value?: ReactNode;
  key?: string;
};

export type InfoRowsProps = {
  rows: readonly InfoRow[];
  labelWidth?: DimensionValue;
  /** Stands in the place of an empty value. */
  missing?: string;
  gap?: number;
  lines?: number;
  selectable?: boolean;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
};

const isText = (value: ReactNode) => value === undefined || value === null || typeof value !== 'object';

/** Labels on the left, their values on the right. */
export function InfoRows({
  rows,
  labelWidth = '30%',
  missing = '--',
  gap = 7,
  lines,
  selectable = true,
  style,
  labelStyle,
  valueStyle,
}: InfoRowsProps) {
  const looks = useTheme(rowLooks);
  const textOf = (value: ReactNode) =>
    value === undefined || value === null || value === '' || typeof value === 'boolean' ? missing : value;
  return (
    <View style={[{gap}, style]}>
      {rows.map(({label, value, key}, at) => (
        <View key={key ?? (typeof label === 'string' ? label : at)} style={looks.row}>
          <View style={{width: labelWidth}}>
            {isText(label) ? <Text style={[looks.label, labelStyle]}>{label}</Text> : label}
          </View>
          <View style={looks.value}>
            {isText(value) ? (
              <Text selectable={selectable} numberOfLines={lines} style={[looks.text, valueStyle]}>
                {textOf(value)}
              </Text>
            ) : (
              value
            )}
          </View>
        </View>
      ))}
    </View>
  );
}

const rowLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_subContent, lineHeight: theme.line_height_subContent};
  return StyleSheet.create({
    row: {flexDirection: 'row'},
    label: {...text, color: theme.color_text_placeholder},
    value: {flex: 1},
    text: {...text, color: theme.color_text_title},
  });
};
