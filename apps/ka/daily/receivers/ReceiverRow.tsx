import {AvatarRow, EmployeeAvatar} from '@library/shared/people';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {ReceiverDepartment, ReceiverEmployee} from '../model/types';

type RowProps = {
  label: string;
  selected: boolean;
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
};

function ChoiceRow({label, selected, disabled = false, onPress, children}: RowProps) {
  const looks = useTheme(rowLooks);
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={selected}
      disabled={disabled}
      style={looks.row}
      onPress={onPress}
    >
      {children}
      <View style={disabled && looks.faded}>
        <Icon
          name={selected ? 'check-filled' : 'circle-outline'}
          size={20}
          color={selected ? looks.chosen.color : looks.free.color}
        />
      </View>
    </Pressable>
  );
}

export type EmployeeListItemProps = {
  employee: ReceiverEmployee;
  selected: boolean;
  disabled?: boolean;
  onSelected: (isSelected: boolean, employee: ReceiverEmployee) => void;
};

export function EmployeeListItem({employee, selected, disabled, onSelected}: EmployeeListItemProps) {
  const looks = useTheme(rowLooks);
  const {employeeId, employeeName, departmentName} = employee;
  return (
    <ChoiceRow
      label={employeeName}
      selected={selected}
      disabled={disabled}
      onPress={() => onSelected(!selected, employee)}
    >
      <EmployeeAvatar employeeId={employeeId} />
      <View style={looks.texts}>
        <Text numberOfLines={1} ellipsizeMode="middle" style={looks.name}>
          {employeeName}
        </Text>
        {!!departmentName && (
          <Text numberOfLines={1} ellipsizeMode="middle" style={looks.detail}>
            {departmentName}
          </Text>
        )}
      </View>
    </ChoiceRow>
  );
}

export type DepartmentListItemProps = {
  department: ReceiverDepartment;
  selected: boolean;
  onSelected: (isSelected: boolean, department: ReceiverDepartment) => void;
};

export function DepartmentListItem({department, selected, onSelected}: DepartmentListItemProps) {
  const looks = useTheme(rowLooks);
  const {deptName, employeeInfos = []} = department;
  return (
    <ChoiceRow label={deptName} selected={selected} onPress={() => onSelected(!selected, department)}>
      <View style={looks.texts}>
        <Text style={looks.name}>{deptName}</Text>
        <View style={looks.members}>
          <Text style={looks.detail}>部门成员</Text>
          <AvatarRow employeeIds={employeeInfos.map(({employeeId}) => employeeId)} />
        </View>
      </View>
    </ChoiceRow>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_sm,
      padding: theme.padding_md,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    texts: {flex: 1, gap: 2},
    name: {color: theme.color_text_title, fontSize: theme.font_size_h4, lineHeight: theme.line_height_h4},
    detail: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h6,
      lineHeight: theme.line_height_h6,
    },
    members: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    chosen: {color: theme.color_brand_primary},
    free: {color: theme.grey_5},
    faded: {opacity: 0.3},
  });
