import {errorReport} from '@library/common/monitoring';
import {FlashMode, Type} from '@platform/camera/constants';
import {
  PhoneCamera,
  type PhoneCameraHandle,
  type PhoneCameraProps,
  type Picture,
  type PictureOptions,
} from '@platform/camera/PhoneCamera';
import type {RecordOptions, Video} from '@platform/camera/recording';
import {PERMISSIONS, request} from '@platform/permissions';
import {type Ref, useImperativeHandle, useRef} from 'react';

export type CameraHandle = Omit<PhoneCameraHandle, 'takePicture' | 'takePhoto' | 'record'> & {
  takePictureAsync(options?: PictureOptions): Promise<Picture>;
  recordAsync(options?: RecordOptions): Promise<Video>;
  /** Asks again for the camera and, if `captureAudio` is set, for the microphone. */
  refreshAuthorizationStatus(): Promise<void>;
};

export type CameraProps = Omit<Partial<PhoneCameraProps>, 'ref'> & {ref?: Ref<CameraHandle>};

const USUAL_AREA = {left: 0.1, top: 0.2, width: 0.8, height: 0.6};

/**
 * The phone's camera. It asks for its permissions by opening, and is drawn even if they are refused. Asking for them
 * beside that would open the camera twice, and an iPhone takes the first picture away then.
 */
export function NativeCameraView({ref, captureAudio = false, ...rest}: CameraProps) {
  const camera = useRef<PhoneCameraHandle>(null);

  async function refreshAuthorizationStatus() {
    try {
      await request(PERMISSIONS.camera);
      if (captureAudio) await request(PERMISSIONS.microphone);
    } catch (error) {
      errorReport(error, {position: 'NativeCameraView'});
    }
  }

  useImperativeHandle(ref, () => {
    const drawn = () => {
      if (!camera.current) throw new Error('The camera is not drawn');
      return camera.current;
    };
    return {
      startScan: () => camera.current?.startScan(),
      stopScan: () => camera.current?.stopScan(),
      pausePreview: () => camera.current?.pausePreview(),
      resumePreview: () => camera.current?.resumePreview(),
      takePictureAsync: async options => drawn().takePicture(options ?? {}),
      recordAsync: async options => drawn().record(options ?? {}),
      stopRecording: () => camera.current?.stopRecording(),
      pauseRecording: () => camera.current?.pauseRecording(),
      resumeRecording: () => camera.current?.resumeRecording(),
      refreshAuthorizationStatus,
    };
  });

  return (
    <PhoneCamera
      type={Type.back}
      flashMode={FlashMode.off}
      scanArea={USUAL_AREA}
      {...rest}
      captureAudio={captureAudio}
      ref={camera}
    />
  );
}
