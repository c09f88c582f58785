import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, fonts, View} from 'vantel';
import {StatusTag, type TagColors} from './StatusTag';

export const tagColors = {
  default: {backgroundColor: colors.grey_1, color: colors.grey_10},
  success: {backgroundColor: colors.success_1, color: colors.success_6},
  error: {backgroundColor: colors.danger_1, color: colors.danger_6},
  warning: {backgroundColor: colors.warning_1, color: colors.warning_6},
} satisfies Readonly<Record<string, TagColors>>;

const statuses = {
  审批中: tagColors.warning,
  已作废: tagColors.default,
  未提交审批: tagColors.error,
  审批通过: tagColors.success,
};
/** The colours for the state of an approved customer. */
const states = {存量客户: tagColors.success, 失效客户: tagColors.default, 无投放客户: tagColors.warning};

type Text = string | null | undefined;

export type CustomerTagsProps = {
  /** The state of the approval. */
  status?: Text;
  tag?: Text;
  type?: Text;
  /** The customer has no advertiser's account. */
  isUnbound?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The tags beside the name of a CRM customer. Missing texts are left out. */
export const CustomerTags = ({status, tag, type, isUnbound = false, style}: CustomerTagsProps) => (
  <View style={[styles.row, style]}>
    <StatusTag {...looks} text={status} table={statuses} />
    <StatusTag {...looks} text={tag} table={states} />
    <StatusTag {...looks} text={type} />
    <StatusTag {...looks} text={isUnbound ? '未绑定广告主' : ''} />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 6},
  tag: {paddingVertical: 2},
  text: fonts.h8,
});
const looks = {fallback: tagColors.default, style: styles.tag, textStyle: styles.text};
