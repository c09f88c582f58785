import {safeBottom} from '@platform/screen/safeArea';
import {useOpenSheet} from '@library/core/navigation';
import {type ReactNode, useState} from 'react';
import {type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle} from 'react-native';
import {Drawer, type DrawerProps, type Theme, useTheme, View} from 'vantel';
import {SheetHeader, type SheetHeaderProps} from 'vantel/inner';
import {LandscapeContainer} from './landscape/LandscapeContainer';

/** Points, or a function of the window's height: `height={window => window * 0.87}`. */
export type SheetHeight = number | ((window: number) => number);

export type BottomSheetProps = Pick<DrawerProps, 'zIndex' | 'maskOpacity' | 'onAnimationEnd'> & {
  visible: boolean;
  /** Called by a press beside the sheet, the back key, and another page that opens. */
  onClose: () => void;
  title?: ReactNode;
  /** With an empty text there is no button on the left. */
  cancelText?: ReactNode;
  /** Called by the button on the left; by default `onClose`. */
  onCancel?: () => void;
  confirmText?: ReactNode;
  /** Without it there is no button on the right. */
  onConfirm?: () => void;
  canConfirm?: boolean;
  /** By default the sheet is as high as its content. */
  height?: SheetHeight;
  minHeight?: SheetHeight;
  maxHeight?: SheetHeight;
  /** Keeps the state of the content while the sheet is closed. */
  keepContent?: boolean;
  /** Turns the whole sheet, for pages that are turned. It then has its full height. */
  landscape?: boolean;
  /** Styles of the top bar: `header={{style: {height: 44}}}`. */
  header?: Pick<SheetHeaderProps, 'style' | 'titleStyle' | 'cancelStyle' | 'confirmStyle'>;
  /** The radius of the upper corners. */
  radius?: number;
  /** Leaves room for the phone's own bar below the content. */
  hasSafeBottomArea?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const within = (height: SheetHeight | undefined, window: number) =>
  typeof height === 'function' ? Math.floor(height(window)) : height;

/** A sheet that slides in from the bottom, with a cancel button, a title and a confirm button at the top. */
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
  // The content is built, and loads its data, when the sheet is opened for the first time.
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
      {hasSafeBottomArea && <View style={{height: safeBottom()}} />}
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
