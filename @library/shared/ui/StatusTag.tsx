import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';

export type TagColors = {
  readonly color: string;
  readonly backgroundColor: string;
  readonly borderColor?: string;
};

export type StatusTagProps = {
  text?: string | null;
  /** The colours by status. Pages have tables of their own, because the same status has different colours on them. */
  table?: Readonly<Record<string, TagColors>>;
  /** The key in `table`, if that isn't the text. */
  status?: string | number;
  fallback?: TagColors;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const grey: TagColors = {color: colors.grey_10, backgroundColor: colors.grey_2};

/** A status as a tag in its colours. Without a text nothing is drawn. */
export function StatusTag({
  text,
  table = {},
  status = text ?? '',
  fallback = grey,
  style,
  textStyle,
}: StatusTagProps) {
  if (!text) return null;
  const {color, backgroundColor, borderColor} = (Object.hasOwn(table, status) && table[status]) || fallback;
  return (
    <View style={[styles.tag, {backgroundColor}, !!borderColor && {borderWidth: 1, borderColor}, style]}>
      <Text numberOfLines={1} style={[styles.text, {color}, textStyle]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 6, borderRadius: 4},
  text: {fontSize: 12, lineHeight: 20},
});
