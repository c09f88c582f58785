import {BottomSheet, type BottomSheetProps} from '@library/shared/ui';

/** A tall sheet for a list or a search. It keeps its content when it is closed. */
export const SearchDrawer = (props: BottomSheetProps) => (
  <BottomSheet keepContent cancelText="关闭" height={window => window - 111} {...props} />
);

/** The height of a sheet that covers the whole screen. */
export const wholeScreen = (window: number) => window;
