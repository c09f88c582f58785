import {StatusTag, type TagColors} from '@library/shared/ui';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors} from 'vantel';

export const tagKinds = {
  default: {backgroundColor: colors.grey_1, color: colors.grey_10},
  success: {backgroundColor: colors.success_1, color: colors.success_6},
  error: {backgroundColor: colors.danger_1, color: colors.danger_6},
  warning: {backgroundColor: colors.warning_1, color: colors.warning_6},
} satisfies Readonly<Record<string, TagColors>>;

export const CUSTOMER_STATUS_MAP: Readonly<Record<string, TagColors>> = {
  审批中: tagKinds.warning,
  已作废: tagKinds.default,
  未提交审批: tagKinds.error,
  审批通过: tagKinds.success,
};
/** What has become of a customer since he was approved. */
export const CUSTOMER_APPROVED_STATUS: Readonly<Record<string, TagColors>> = {
  存量客户: tagKinds.success,
  失效客户: tagKinds.default,
  无投放客户: tagKinds.warning,
};

export type CrmTagProps = {
  text: string | null | undefined;
  /** Colours by text; others are grey. */
  table?: Readonly<Record<string, TagColors>>;
  style?: StyleProp<ViewStyle>;
};

/** Every tag of the app. */
export const CrmTag = ({text, table = {}, style}: CrmTagProps) => (
  <StatusTag
    text={text}
    table={table}
    fallback={tagKinds.default}
    style={[styles.tag, style]}
    textStyle={styles.text}
  />
);

const styles = StyleSheet.create({
  tag: {paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4},
  text: {fontSize: 11, lineHeight: 17},
});
