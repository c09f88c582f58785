import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {InfoRows, StatusTag} from '@library/shared/ui';
import {colors, type Theme, useTheme} from 'vantel';
import type {CustomerRow} from '../opportunity/model';
import {PickerCard} from '@library/shared/opportunities';

const approvals: Readonly<Record<number, string>> = {1: '未提交审批', 2: '审批中', 3: '审批通过'};
const approvalColors = (theme: Theme) => ({
  1: {color: theme.danger_6, backgroundColor: theme.danger_1},
  2: {color: theme.primary_6, backgroundColor: theme.primary_1},
  3: {color: theme.success_6, backgroundColor: theme.success_1},
});

export type CustomerItemProps = {
  data: CustomerRow;
  onPress?: (customer: CustomerRow) => void;
  containerStyle?: StyleProp<ViewStyle>;
  highlightText?: string;
  isSelected?: boolean;
  isAgent?: boolean;
};

/** A customer or an agent in a picker. */
export const CustomerItem = ({data, onPress, isAgent = false, ...card}: CustomerItemProps) => (
  <PickerCard
    name={data.customerName}
    badges={
      <StatusTag
        text={approvals[data.status ?? 0]}
        status={data.status}
        table={useTheme(approvalColors)}
        style={styles.tag}
      />
    }
    onPress={() => onPress?.(data)}
    {...card}
  >
    <InfoRows
      labelWidth="auto"
      selectable={false}
      valueStyle={styles.value}
      rows={[
        {label: isAgent ? '代理商ID：' : '客户ID：', value: data.customerId},
        ...(isAgent ? [] : [{label: '品牌事业部：', value: data.subName}]),
      ]}
    />
  </PickerCard>
);

const styles = StyleSheet.create({tag: {alignSelf: 'center'}, value: {color: colors.grey_10}});
