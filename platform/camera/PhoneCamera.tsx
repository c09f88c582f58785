import {type MouseEvent, type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  type CameraType,
  FlashMode,
  type FlashModeValue,
  type ScanArea,
  type ScanCodeResult,
  Type,
} from './constants';
import {drawCut} from './frames';
import {record, type Recording, type RecordOptions, type Video} from './recording';
import {scanCodes} from './scanner';

export type PictureOptions = {quality?: number; pauseAfterCapture?: boolean};
export type Picture = {uri: string; width: number; height: number};
export type TouchPoint = {x: number; y: number};

export type PhoneCameraHandle = {
  startScan(): void;
  stopScan(): void;
  pausePreview(): void;
  resumePreview(): void;
  takePicture(options: PictureOptions): Promise<Picture>;
  /** A photo in the camera's full size, as a file. */
  takePhoto(): Promise<Blob>;
  record(options: RecordOptions): Promise<Video>;
  stopRecording(): void;
  pauseRecording(): void;
  resumeRecording(): void;
};

export type PhoneCameraProps = {
  ref?: Ref<PhoneCameraHandle>;
  type: CameraType;
  flashMode: FlashModeValue;
  scanArea: ScanArea;
  captureAudio?: boolean;
  /** Shows all that a photo will have, where the view would otherwise be filled. */
  isWhole?: boolean;
  /** Without it no codes are read. */
  onScanCodeRead?: (code: ScanCodeResult) => void;
  onCameraReady?: () => void;
  onMountError?: (error: unknown) => void;
  /** Called when codes can't be read, because the part of the app that does it hasn't come over the network. */
  onScanError?: (error: unknown) => void;
  onTap?: (point: TouchPoint) => void;
  onDoubleTap?: (point: TouchPoint) => void;
  onPictureTaken?: () => void;
  onRecordingStart?: () => void;
  onRecordingEnd?: () => void;
};

const DOUBLE_TAP_PAUSE = 300;

/** What browsers can set at some cameras, beyond the standard. */
type CameraSettings = {torch?: boolean; zoom?: number};
type CameraAbilities = {torch?: unknown; zoom?: {min: number; max: number}};

/** The live picture of the camera. Focus, exposure and white balance are set by the camera itself. */
export function PhoneCamera(props: PhoneCameraProps) {
  const {ref, type, flashMode, captureAudio = false, isWhole = false} = props;
  const readsCodes = !!props.onScanCodeRead;
  const video = useRef<HTMLVideoElement>(null);
  const scanning = useRef(0);
  const recording = useRef<Recording>(null);
  const tap = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [stream, setStream] = useState<MediaStream>();
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  useEffect(() => {
    let isGone = false;
    let opened: MediaStream | undefined;
    const close = () => opened?.getTracks().forEach(track => track.stop());
    async function open() {
      try {
        const facingMode = type === Type.back ? 'environment' : 'user';
        const size = {width: {ideal: 1280}, height: {ideal: isWhole ? 960 : 720}};
        opened = await navigator.mediaDevices.getUserMedia({
          video: {facingMode, ...size},
          audio: captureAudio,
        });
        if (isGone) return close();
        setStream(opened);
      } catch (error) {
        if (!isGone) latest.current.onMountError?.(error);
      }
    }
    void open();
    return () => {
      isGone = true;
      close();
    };
  }, [type, captureAudio, isWhole]);

  useEffect(() => {
    if (video.current) video.current.srcObject = stream ?? null;
  }, [stream]);

  useEffect(() => {
    const [track] = stream?.getVideoTracks() ?? [];
    if (!track) return;
    const {torch, zoom} = track.getCapabilities() as CameraAbilities;
    const settings: CameraSettings = {
      // Most browsers can't switch the lamp.
      ...(torch !== undefined && {torch: flashMode === FlashMode.torch}),
      // Newer iPhones can't focus on a code that is held close. Enlarged, it is read from further away.
      ...(readsCodes && zoom && zoom.min <= 2 && zoom.max >= 2 && {zoom: 2}),
    };
    if (Object.keys(settings).length === 0) return;
    track.applyConstraints({advanced: [settings as MediaTrackConstraintSet]}).catch(() => {});
  }, [stream, flashMode, readsCodes]);

  useEffect(
    () => () => {
      scanning.current += 1;
      clearTimeout(tap.current);
    },
    [],
  );

  useImperativeHandle(ref, () => ({
    startScan() {
      const view = video.current;
      if (!view || !latest.current.onScanCodeRead) return;
      scanning.current += 1;
      const own = scanning.current;
      scanCodes({
        video: view,
        area: () => latest.current.scanArea,
        isOn: () => own === scanning.current,
        onRead: code => latest.current.onScanCodeRead?.(code),
      }).catch(error => {
        if (own === scanning.current) latest.current.onScanError?.(error);
      });
    },
    stopScan() {
      scanning.current += 1;
    },
    pausePreview: () => video.current?.pause(),
    resumePreview: () => void video.current?.play().catch(() => {}),
    async takePicture({quality = 1, pauseAfterCapture}) {
      const view = video.current;
      if (!view?.videoWidth) throw new Error('The camera is not ready');
      const picture = drawCut(view, {x: 0, y: 0, width: view.videoWidth, height: view.videoHeight});
      if (pauseAfterCapture) view.pause();
      const file = await new Promise<Blob | null>(resolve => picture.toBlob(resolve, 'image/jpeg', quality));
      if (!file) throw new Error('The picture could not be written');
      latest.current.onPictureTaken?.();
      return {uri: URL.createObjectURL(file), width: picture.width, height: picture.height};
    },
    async takePhoto() {
      const [track] = stream?.getVideoTracks() ?? [];
      if (!track) throw new Error('The camera is not ready');
      const camera = new ImageCapture(track);
      const {imageWidth, imageHeight} = await camera.getPhotoCapabilities();
      // Without a size, photos are as small as the live picture.
      return camera.takePhoto({imageWidth: imageWidth?.max, imageHeight: imageHeight?.max});
    },
    async record(options) {
      if (!stream) throw new Error('The camera is not ready');
      recording.current = record(stream, options);
      latest.current.onRecordingStart?.();
      try {
        return await recording.current.video;
      } finally {
        latest.current.onRecordingEnd?.();
      }
    },
    stopRecording: () => recording.current?.stop(),
    pauseRecording: () => recording.current?.pause(),
    resumeRecording: () => recording.current?.resume(),
  }));

  function press({detail, nativeEvent}: MouseEvent) {
    const point = {x: nativeEvent.offsetX, y: nativeEvent.offsetY};
    const {onTap, onDoubleTap} = latest.current;
    clearTimeout(tap.current);
    if (detail > 1 && onDoubleTap) onDoubleTap(point);
    else tap.current = setTimeout(() => onTap?.(point), onDoubleTap ? DOUBLE_TAP_PAUSE : 0);
  }

  return (
    <View style={styles.frame}>
      <video
        ref={video}
        style={isWhole ? whole : filling}
        autoPlay
        playsInline
        muted
        onLoadedData={() => latest.current.onCameraReady?.()}
        onClick={press}
      />
    </View>
  );
}

const filling = {width: '100%', height: '100%', objectFit: 'cover'} as const;
const whole = {...filling, objectFit: 'contain'} as const;

const styles = StyleSheet.create({
  frame: {...StyleSheet.absoluteFillObject, backgroundColor: '#000'},
});
