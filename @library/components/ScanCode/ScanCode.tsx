/*
 * Wraps the camera view into a scanner that starts reading on mount. Each layout with a height is
 * turned by areaIn into shares of the view, which go down to NativeCameraView as the scan area.
 * Through the ref a parent controls scanning and preview, which pass straight to the camera, and
 * the lamp, which is state here and reaches the camera as a prop.
 */
import {FlashMode, type FlashModeValue, type ScanArea, type ScanCodeResult} from '@platform/camera/constants';
import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native';
import {type CameraHandle, NativeCameraView} from './NativeCameraView';

export type ScanCodeHandle = Pick<
  CameraHandle,
  'startScan' | 'stopScan' | 'pausePreview' | 'resumePreview'
> & {
  openFlashLight(): void;
  closeFlashLight(): void;
  /** Switches between the automatic flash and the lamp. */
  changeFlashMode(): void;
};

export type ScanCodeProps = {
  ref?: Ref<ScanCodeHandle>;
  onScanCodeRead?: (result: ScanCodeResult) => void;
  onCameraMountedError?: (error: unknown) => void;
  onScanError?: (error: unknown) => void;
};

const SIDE = 0.6;

/** A square in the middle of the view, 0.6 of its width. */
export function areaIn({width, height}: {width: number; height: number}): ScanArea {
  // The height is a share of the view's height, so the square's side has to be converted: at 360
  // by 720 it is 216 / 720 = 0.3, and top becomes (1 - 0.3) / 2 = 0.35.
  const share = (SIDE * width) / height;
  return {left: (1 - SIDE) / 2, top: (1 - share) / 2, width: SIDE, height: share};
}

/** A camera view that fills its parent and reads codes in its middle from the start. */
export function ScanCode({ref, onScanCodeRead, onCameraMountedError, onScanError}: ScanCodeProps) {
  const camera = useRef<CameraHandle>(null);
  const [flashMode, setFlashMode] = useState<FlashModeValue>(FlashMode.auto);
  // Holds until the first layout and fits a view twice as high as wide.
  const [scanArea, setScanArea] = useState<ScanArea>({left: 0.2, top: 0.35, width: SIDE, height: 0.3});

  // React fills the child's ref before this effect runs, so the camera can be started here.
  useEffect(() => camera.current?.startScan(), []);

  useImperativeHandle(
    ref,
    () => ({
      startScan: () => camera.current?.startScan(),
      stopScan: () => camera.current?.stopScan(),
      pausePreview: () => camera.current?.pausePreview(),
      resumePreview: () => camera.current?.resumePreview(),
      openFlashLight: () => setFlashMode(FlashMode.torch),
      closeFlashLight: () => setFlashMode(FlashMode.off),
      changeFlashMode: () =>
        setFlashMode(mode => (mode === FlashMode.auto ? FlashMode.torch : FlashMode.auto)),
    }),
    [],
  );

  const follow = ({nativeEvent}: LayoutChangeEvent) => {
    // A height of 0 would make areaIn divide by zero, so the last area stays.
    if (nativeEvent.layout.height > 0) setScanArea(areaIn(nativeEvent.layout));
  };
  return (
    <View style={StyleSheet.absoluteFill} onLayout={follow}>
      <NativeCameraView
        ref={camera}
        flashMode={flashMode}
        scanArea={scanArea}
        onScanCodeRead={onScanCodeRead}
        onMountError={onCameraMountedError}
        onScanError={onScanError}
      />
    </View>
  );
}
