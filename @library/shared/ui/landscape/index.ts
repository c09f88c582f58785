export {
  type Direction,
  LandscapeContainer,
  type LandscapeContainerProps,
  LandscapeModal,
  type LandscapeModalProps,
} from './LandscapeContainer';
export {formatOpts, landscapeOverlays, type OverlayKit} from './overlays';
export {LandscapeScreen, type LandscapeScreenProps} from './LandscapeScreen';
