export {CodeType, FlashMode, type ScanCodeResult, Type} from '@platform/camera/constants';
export {scanPicture} from '@platform/camera/scanPicture';
export {type CameraHandle, type CameraProps, NativeCameraView} from './NativeCameraView';
export {ScanCode, type ScanCodeHandle, type ScanCodeProps} from './ScanCode';
