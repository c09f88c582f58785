import type {Id} from '@library/core/id';
import {EmployeeAvatar} from '@library/shared/people';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {spliceFirstDept} from './model';

type ReportCreatorInfoProps = {
  employeeId: Id;
  employeeName: string;
  departmentName?: string;
  /** Right of the name. */
  extra?: ReactNode;
  /** Under the writer. */
  children?: ReactNode;
};

/** The writer of a report. */
export function ReportCreatorInfo({
  employeeId,
  employeeName,
  departmentName,
  extra,
  children,
}: ReportCreatorInfoProps) {
  const looks = useTheme(infoLooks);
  return (
    <View>
      <View style={looks.writer}>
        <EmployeeAvatar employeeId={employeeId} />
        <View style={looks.names}>
          <Text numberOfLines={1} ellipsizeMode="middle" style={looks.name}>
            {employeeName}
          </Text>
          <Text numberOfLines={1} ellipsizeMode="middle" style={looks.dept}>
            {spliceFirstDept(departmentName)}
          </Text>
        </View>
        {extra}
      </View>
      {children && <View style={looks.below}>{children}</View>}
    </View>
  );
}

const infoLooks = (theme: Theme) =>
  StyleSheet.create({
    writer: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    names: {flex: 1},
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h5,
      fontWeight: theme.font_weight_medium,
    },
    dept: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h7,
      lineHeight: theme.line_height_h7,
    },
    below: {marginTop: 14},
  });
