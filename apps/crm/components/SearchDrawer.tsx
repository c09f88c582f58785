import {BottomSheet, type BottomSheetProps} from '@library/shared/ui';

/** A tall sheet with a list or a search, which is found again as it was left. */
export const SearchDrawer = (props: BottomSheetProps) => (
  <BottomSheet keepContent cancelText="关闭" height={window => window - 111} {...props} />
);

/** For a sheet over the whole screen. */
export const wholeScreen = (window: number) => window;
