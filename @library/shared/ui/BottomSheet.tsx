import {safeArea} from '@platform/safeArea';
import {useOpenSheet} from '@library/core/navigation';
import {type ReactNode, useState} from 'react';
import {type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle} from 'react-native';
import {Drawer, type DrawerProps, type Theme, useTheme, View} from 'vantel';
import {SheetHeader, type SheetHeaderProps} from 'vantel/inner';
import {LandscapeContainer} from './landscape/LandscapeContainer';

/** In points, or from the window's height as it is now: `height={window => window * 0.87}`. */
export type SheetHeight = number | ((window: number) => number);

export type BottomSheetProps = Pick<DrawerProps, 'zIndex' | 'maskOpacity' | 'onAnimationEnd'> & {
  visible: boolean;
  /** By a press beside the sheet, the phone's back key, or another page that opens. */
  onClose: () => void;
  title?: ReactNode;
  /** An empty text leaves the place on the left free. */
  cancelText?: ReactNode;
  /** What the text on the left does, where that is more than closing. */
  onCancel?: () => void;
  confirmText?: ReactNode;
  /** Without it there is nothing to confirm. */
  onConfirm?: () => void;
  canConfirm?: boolean;
  /** Without heights the sheet is as high as its content. */
  height?: SheetHeight;
  minHeight?: SheetHeight;
  maxHeight?: SheetHeight;
  /** The content stays as it was left, for the next time. */
  keepContent?: boolean;
  /** All in it is turned, for a page that is. It then has its full height. */
  landscape?: boolean;
  /** Looks of the top bar: `header={{style: {height: 44}}}`. */
  header?: Pick<SheetHeaderProps, 'style' | 'titleStyle' | 'cancelStyle' | 'confirmStyle'>;
  /** Of the upper corners. */
  radius?: number;
  /** Room for the phone's own bar; without it the content brings its own. */
  hasSafeBottomArea?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const within = (height: SheetHeight | undefined, window: number) =>
  typeof height === 'function' ? Math.floor(height(window)) : height;

/** A sheet that rises from the bottom: leave on the left, its title, confirm on the right. */
export function BottomSheet({
  visible,
  onClose,
  title,
  cancelText = '取消',
  onCancel = onClose,
  confirmText = '完成',
  onConfirm,
  canConfirm = true,
  height,
  minHeight,
  maxHeight = window => window * 0.87,
  keepContent = false,
  landscape = false,
  header,
  radius,
  hasSafeBottomArea = true,
  style,
  children,
  ...drawer
}: BottomSheetProps) {
  const looks = useTheme(sheetLooks);
  const {height: window} = useWindowDimensions();
  useOpenSheet(visible, onClose);
  // A sheet that nobody opens builds and loads nothing.
  const [wasOpened, setOpened] = useState(visible);
  if (visible && !wasOpened) setOpened(true);
  const hasHeader = title !== undefined || cancelText !== '' || onConfirm !== undefined;
  const fixed = height ?? (landscape ? maxHeight : undefined);
  const heights = {
    height: within(fixed, window),
    minHeight: within(minHeight, window),
    maxHeight: fixed === undefined ? within(maxHeight, window) : undefined,
  };
  const inside = (
    <>
      {hasHeader && (
        <SheetHeader
          {...header}
          cancel={cancelText}
          title={title}
          confirm={onConfirm && confirmText}
          isFaint={!canConfirm}
          onCancel={onCancel}
          onConfirm={canConfirm ? onConfirm : undefined}
        />
      )}
      <View style={fixed === undefined ? looks.content : looks.filling}>{children}</View>
      {hasSafeBottomArea && <View style={{height: safeArea.bottom}} />}
    </>
  );
  return (
    <Drawer
      {...drawer}
      fullScreen
      visible={visible}
      drawerPosition="bottom"
      destroyOnClose={!keepContent || !wasOpened}
      style={[
        looks.sheet,
        radius !== undefined && {borderTopLeftRadius: radius, borderTopRightRadius: radius},
        heights,
        style,
      ]}
      onMaskPress={onClose}
    >
      {landscape ? <LandscapeContainer>{inside}</LandscapeContainer> : inside}
    </Drawer>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {
      borderTopLeftRadius: theme.border_radius_xxl,
      borderTopRightRadius: theme.border_radius_xxl,
      overflow: 'hidden',
    },
    content: {flexShrink: 1, flexGrow: 1},
    filling: {flex: 1},
  });
