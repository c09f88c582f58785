import {EmployeeAvatar, openChat} from '@library/shared/people';
import {useState} from 'react';
import {Pressable, ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {BottomDialog} from '../../../components/BottomDialog';

type EmployeeProps = {
  employeeId: number | string;
  employeeName: string;
  /** A press opens a chat with the employee in the messenger. */
  tirrel?: boolean;
  size?: 'sm' | 'md';
  style?: StyleProp<ViewStyle>;
};

const avatarSizes = {sm: 18, md: 24} as const;

/** An employee who can be asked about the project. */
export function Employee({employeeId, employeeName, tirrel = true, size = 'sm', style}: EmployeeProps) {
  const looks = useTheme(chipLooks);
  return (
    <Pressable
      accessibilityRole={tirrel ? 'button' : undefined}
      disabled={!tirrel}
      style={[looks.chip, style]}
      onPress={() => void openChat(employeeId)}
    >
      <View>
        <EmployeeAvatar employeeId={employeeId} size={avatarSizes[size]} />
        {tirrel && (
          <View style={looks.badge}>
            <Icon name="message-circle" size={8} color={looks.badge.color} />
          </View>
        )}
      </View>
      <Text style={[looks.name, size === 'sm' && looks.small]} numberOfLines={1}>
        {employeeName}
      </Text>
    </Pressable>
  );
}

type MultipleEmployeeProps = {
  employees: readonly EmployeeProps[];
  maxCount?: number;
  drawerTitle: string;
};

/** The first of several employees; a sheet lists them all. */
export function MultipleEmployee({employees, maxCount = 2, drawerTitle}: MultipleEmployeeProps) {
  const looks = useTheme(chipLooks);
  const [isOpen, setOpen] = useState(false);
  const others = employees.length - maxCount;
  return (
    <View style={looks.row}>
      {employees.slice(0, maxCount).map(employee => (
        <Employee key={employee.employeeId} {...employee} />
      ))}
      {others > 0 && (
        <Pressable accessibilityRole="button" style={looks.pill} onPress={() => setOpen(true)}>
          <Text style={looks.small}>{`+${others}`}</Text>
        </Pressable>
      )}
      <BottomDialog
        visible={isOpen}
        title={`${drawerTitle}（${employees.length}）`}
        onClose={() => setOpen(false)}
      >
        <ScrollView contentContainerStyle={looks.all}>
          {employees.map(employee => (
            <Employee key={employee.employeeId} {...employee} size="md" />
          ))}
        </ScrollView>
      </BottomDialog>
    </View>
  );
}

const chipLooks = (theme: Theme) =>
  StyleSheet.create({
    chip: {flexDirection: 'row', alignItems: 'center', gap: 4},
    badge: {
      position: 'absolute',
      right: -2,
      bottom: -2,
      borderRadius: 6,
      color: theme.color_brand_primary,
      backgroundColor: theme.color_bg_white,
    } as ViewStyle & {color: string},
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    small: {fontSize: theme.font_size_subContent, lineHeight: theme.line_height_subContent},
    row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 6},
    pill: {paddingHorizontal: 8, borderRadius: 10, backgroundColor: theme.color_ground},
    all: {flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: theme.padding_lg},
  });
