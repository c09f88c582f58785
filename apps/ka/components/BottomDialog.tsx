import {BottomSheet, type BottomSheetProps} from '@library/shared/ui';

/** The app's sheets: "关闭", the title, and "确认" where there is something to confirm. */
export const BottomDialog = (sheet: BottomSheetProps) => (
  <BottomSheet
    cancelText="关闭"
    confirmText="确认"
    minHeight={250}
    maxHeight={window => window * 0.8}
    {...sheet}
  />
);
