import {StyleSheet} from 'react-native';
import {Tag, Text, type Theme, useTheme, View} from 'vantel';

export type ScopeTagProps = {
  /** To whom the list is narrowed: "公司：晨光美妆". */
  label: string;
  /** The list is to show all again. */
  onClose: () => void;
};

/** Above the rows of a list that another page has narrowed. */
export function ScopeTag({label, onClose}: ScopeTagProps) {
  const looks = useTheme(tagLooks);
  return (
    <View style={looks.line}>
      <Tag closable size="lg" onClose={onClose}>
        <Text numberOfLines={1} style={looks.label}>
          {label}
        </Text>
      </Tag>
    </View>
  );
}

const tagLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {paddingVertical: theme.padding_sm},
    label: {flexShrink: 1, color: theme.color_brand_primary, fontSize: 13, lineHeight: 20},
  });
