/*
 * Lays out a row with an optional back button, an optional element of the caller and the search
 * field, which takes the width that is left. Props that the row doesn't use itself go on to the
 * field unchanged, so typing, delay and searching follow the rules of `SearchField`.
 */
import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Icon, type Theme, useTheme, View} from 'vantel';
import {SearchField, type SearchFieldProps} from './SearchField';

export type SearchHeadProps = SearchFieldProps & {
  /** Puts a back button to the left of the field. */
  onBack?: () => void;
  /**
   * Stands between the back button and the field.
   */
  before?: ReactNode;
  headStyle?: StyleProp<ViewStyle>;
};

/** The top of a page with a search field. */
export function SearchHead({onBack, before, headStyle, ...field}: SearchHeadProps) {
  const looks = useTheme(headLooks);
  return (
    <View style={[looks.head, headStyle]}>
      {onBack && (
        <Pressable accessibilityRole="button" accessibilityLabel="返回" hitSlop={8} onPress={onBack}>
          <Icon name="left" size={24} />
        </Pressable>
      )}
      {before}
      <View style={looks.field}>
        <SearchField {...field} />
      </View>
    </View>
  );
}

const headLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_xxs,
      paddingHorizontal: theme.padding_md,
      paddingVertical: theme.padding_xs,
    },
    field: {flex: 1},
  });
