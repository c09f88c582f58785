import type {FieldState} from '@library/shared/forms';
import {FormLabel} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, TextInput, type Theme, useTheme, View} from 'vantel';

type Action = {text: string; isActive: boolean; onPress: () => void};
type Props = FieldState<string> & {actions: readonly Action[]};

/** A field for a company's name, with buttons for checking and claiming the company. */
export function CompanyName({value, fault, isChecking, actions, onChange, onBlur}: Props) {
  const looks = useTheme(nameLooks);
  return (
    <View style={looks.row}>
      <View style={styles.head}>
        <FormLabel required style={styles.label}>
          公司名称
        </FormLabel>
        {isChecking && <Icon name="loading" size={14} color={looks.active.color} />}
        {actions.map(({text, isActive, onPress}) => (
          <Pressable key={text} accessibilityRole="button" disabled={!isActive} hitSlop={8} onPress={onPress}>
            <Text style={[looks.active, !isActive && styles.inactive]}>{text}</Text>
          </Pressable>
        ))}
      </View>
      <TextInput placeholder="请输入公司名称" value={value} onChange={onChange} onBlur={onBlur} />
      {!!fault && <Text style={looks.fault}>{fault}</Text>}
    </View>
  );
}

const nameLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      gap: 8,
      paddingVertical: 12,
      borderBottomWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
    },
    active: {color: theme.color_brand_primary, fontSize: theme.font_size_base},
    fault: {color: theme.color_brand_danger, fontSize: theme.font_size_tip},
  });

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', gap: 16},
  label: {flex: 1},
  inactive: {color: colors.grey_5},
});
