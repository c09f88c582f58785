// The page components that host pages and micro-apps share. Web views and the scanner have folders of their own,
// which are loaded when a page needs them.
export {BottomActionSheet, type BottomActionSheetProps} from './BottomActionSheet/BottomActionSheet';
export {
  Container,
  type ContainerProps,
  HeaderWithBack,
  type RightPopup,
  SafeFooter,
  SafeHeader,
  TabPage,
} from './Container';
export {FOOTER_BAR_HEIGHT, FooterBar} from './FooterBar/FooterBar';
export {HeaderBar} from './HeaderBar/HeaderBar';
export {PopupMenu, type PopupItem} from './PopupMenu/PopupMenu';
export {VersionUpgrade} from './VersionUpgrade/VersionUpgrade';
export {DarkWaterMarkImageContainer} from './Watermark/DarkWaterMarkImageContainer';
