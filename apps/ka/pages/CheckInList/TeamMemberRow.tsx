import {EmployeeAvatar} from '@library/shared/people';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

type TeamMemberRowProps = {id: number | string; name: string; visits?: number | null; onPress: () => void};

export function TeamMemberRow({id, name, visits, onPress}: TeamMemberRowProps) {
  const looks = useTheme(rowLooks);
  return (
    <Pressable accessibilityRole="button" style={looks.row} onPress={onPress}>
      <EmployeeAvatar employeeId={id} size={40} />
      <View style={looks.texts}>
        <Text numberOfLines={1} style={looks.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={looks.visits}>{`签到${visits ?? 0}次`}</Text>
      </View>
      <Icon name="right" size={16} color={looks.visits.color} />
    </Pressable>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      height: 68,
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    texts: {flex: 1},
    name: {
      maxWidth: 240,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_title,
    },
    visits: {
      maxWidth: 240,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
      color: theme.color_text_placeholder,
    },
  });
