// The components that pages of the host and of micro-apps share. Web views and the scanner aren't exported here, so
// that they are only loaded when a page needs them.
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
