import {StyleSheet} from 'react-native';
import {fonts, Tag, Text, type Theme, useTheme, View} from 'vantel';

export type ScopeTagProps = {
  /** The customer or account whose rows the list shows: "公司：晨光美妆". */
  label: string;
  /** Where a label that is too long is cut off. */
  cut?: 'middle' | 'tail';
  /** Makes the list show all rows again. Without it the tag can't be closed. */
  onClose?: () => void;
};

/** Stands above a list that shows only the rows of a customer or account. */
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
