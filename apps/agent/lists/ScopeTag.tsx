import {StyleSheet} from 'react-native';
import {fonts, Tag, Text, type Theme, useTheme, View} from 'vantel';

export type ScopeTagProps = {
  /** To whom the list is narrowed: "公司：晨光美妆". */
  label: string;
  /** Where a label that is too long is cut. */
  cut?: 'middle' | 'tail';
  /** The list is to show all again. Without it the tag stays. */
  onClose?: () => void;
};

/** Above the rows of a list that is narrowed. */
export function ScopeTag({label, cut = 'tail', onClose}: ScopeTagProps) {
  const looks = useTheme(tagLooks);
  return (
    <View style={looks.line}>
      <Tag closable={!!onClose} size="lg" onClose={onClose}>
        <Text numberOfLines={1} ellipsizeMode={cut} style={looks.label}>
          {label}
        </Text>
      </Tag>
    </View>
  );
}

const tagLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {paddingVertical: theme.padding_sm},
    label: {flexShrink: 1, color: theme.color_brand_primary, ...fonts.h6},
  });
