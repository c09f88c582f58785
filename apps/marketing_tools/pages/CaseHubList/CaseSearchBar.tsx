import {SearchField, type SearchFieldProps} from '@library/shared/search';
import {keepsFocus} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';

export type CaseSearchBarProps = SearchFieldProps & {isTyping: boolean; onCancel: () => void};

/** The search field above the list. While it is empty, its hint stands in the middle. */
export function CaseSearchBar({isTyping, onCancel, ...field}: CaseSearchBarProps) {
  const looks = useTheme(barLooks);
  const isIdle = !isTyping && !field.text;
  return (
    <View style={looks.bar}>
      <SearchField
        {...field}
        containerStyle={looks.field}
        inputStyle={[looks.input, isIdle && looks.idle]}
        searchIconStyle={isIdle && looks.idleIcon}
      />
      {isTyping && (
        <Pressable {...keepsFocus} accessibilityRole="button" hitSlop={8} onPress={onCancel}>
          <Text style={looks.cancel}>取消</Text>
        </Pressable>
      )}
    </View>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 15,
      height: 52,
      paddingHorizontal: 16,
      backgroundColor: theme.color_bg_white,
    },
    field: {flex: 1},
    input: {borderRadius: 6, backgroundColor: colors.grey_2},
    idle: {textAlign: 'center'},
    idleIcon: {left: '50%', marginLeft: -86},
    cancel: {fontSize: 14, color: colors.primary_6},
  });
