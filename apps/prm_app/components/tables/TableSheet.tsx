import {BottomSheet, type BottomSheetProps} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors, View} from '@norrvik-tesk/vantel';

export type TableSheetProps = Pick<
  BottomSheetProps,
  'visible' | 'onClose' | 'title' | 'confirmText' | 'onConfirm' | 'children'
>;

/** The distance of the content from both sides. */
export const SHEET_PADDING = 12;

/** A drawer for a table that scrolls in it. */
export const TableSheet = ({children, ...sheet}: TableSheetProps) => (
  <BottomSheet {...sheet} height={600} radius={12} header={{cancelStyle: styles.cancel}}>
    <View style={styles.content}>{children}</View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  cancel: {color: colors.grey_11},
  content: {flex: 1, paddingHorizontal: SHEET_PADDING},
});
