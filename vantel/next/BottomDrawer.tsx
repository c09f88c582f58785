import {safeBottom} from '@platform/screen/safeArea';
import type {ReactNode} from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import type {DrawerProps} from '../Drawer/Drawer';
import {Drawer} from './Drawer';
import {kit} from './kit';
import {SheetHeader} from './SheetHeader';
import {useTheme} from './theme';
import type {NextTheme} from './tokens';

export type BottomDrawerProps = DrawerProps & {
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  /** With an empty text there is no button. The same holds for `confirmText`. */
  cancelText?: string;
  cancelStyle?: StyleProp<TextStyle>;
  onCancel?: () => void;
  confirmText?: string;
  confirmStyle?: StyleProp<TextStyle>;
  onConfirm?: () => void;
  /** In points, or a share of the window: "60%". */
  height?: number | string;
  closeOnClickMask?: boolean;
  hasSafeBottomArea?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  headerClassName?: string;
};

const SHARE = 60;

/** A sheet with a title between its cancel and confirm buttons. Only the page closes it, by `visible`. */
export function BottomDrawer({
  title,
  titleStyle,
  cancelText = '取消',
  cancelStyle,
  onCancel,
  confirmText = '确认',
  confirmStyle,
  onConfirm,
  height = `${SHARE}%`,
  closeOnClickMask = true,
  hasSafeBottomArea = true,
  headerStyle,
  headerClassName,
  style,
  className,
  children,
  ...drawer
}: BottomDrawerProps) {
  const looks = useTheme(sheetLooks);
  const {height: window} = useWindowDimensions();
  const share = Number(/^(\d+)%$/.exec(String(height))?.[1] ?? SHARE);
  return (
    <Drawer
      fullScreen
      drawerPosition="bottom"
      onMaskPress={closeOnClickMask ? onCancel : undefined}
      {...drawer}
      className={['vantel-bottom-drawer', className].filter(Boolean).join(' ')}
      style={[looks.sheet, {height: typeof height === 'number' ? height : (window * share) / 100}, style]}
    >
      <SheetHeader
        className={['vantel-bottom-drawer-header', headerClassName].filter(Boolean).join(' ')}
        style={headerStyle}
        title={title}
        titleStyle={titleStyle}
        cancel={cancelText}
        cancelStyle={cancelStyle}
        confirm={confirmText}
        confirmStyle={confirmStyle}
        onCancel={() => onCancel?.()}
        onConfirm={() => onConfirm?.()}
      />
      <View style={[kit.classOf('bottom-drawer-body'), looks.body]}>{children}</View>
      {hasSafeBottomArea && <View style={{height: safeBottom()}} />}
    </Drawer>
  );
}

const sheetLooks = (theme: NextTheme) =>
  StyleSheet.create({
    sheet: {
      borderTopLeftRadius: theme.border_radius_xxl,
      borderTopRightRadius: theme.border_radius_xxl,
      overflow: 'hidden',
    },
    body: {flex: 1},
  });
