/*
 * Runs a full-screen scanner page. Once the page has slid in it asks for the camera; a granted
 * permission mounts ScanCode, and a camera that fails to open unmounts it again. isCameraOn
 * therefore decides about the tip, the moving line and the lamp. startScan and stopScan move the
 * camera and the line together, and a code read by the camera stops both before the page hears of
 * it. Reading from a stored picture is a second path with its own permission, which ends in the
 * same onScanCodeRead.
 */
import {ImagePicker, showNoCameraDialog, showNoPhotoLibraryAuthDialog} from '@library/common/nativeServices';
import {PERMISSIONS, requestPermission} from '@library/common/permissions';
import {isAndroid} from '@library/common/platformUtils';
import appEventBus from '@library/core/eventBus';
import {check, request} from '@platform/permissions';
import {safeTop} from '@platform/screen/safeArea';
import {type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Dialog, Header, type HeaderNode, Text, View} from 'vantel';
import {ScanCode, type ScanCodeHandle, type ScanCodeResult, scanPicture} from '../ScanCode';
import {FlashIcon, PhotoIcon, RoundButton} from './buttons';
import {ScanWindow} from './ScanWindow';

export type ScanComponentHandle = {
  startScan(): void;
  stopScan(): void;
  pausePreview(): void;
  resumePreview(): void;
};

export type ScanComponentProps = {
  ref?: Ref<ScanComponentHandle>;
  title?: string;
  /** A text above the window. */
  tips?: string;
  rightNodes?: readonly HeaderNode[];
  backAction?: () => void;
  withPhotoLibraryScan?: boolean;
  /** Gets a code from the camera or from a picture. The scanner then stops: `startScan` starts it again. */
  onScanCodeRead?: (result: ScanCodeResult) => void;
  /** The following three replace the scanner's own messages. */
  onPhotoScanError?: (error: unknown) => void;
  onCameraPermissionDenied?: () => void;
  onPhotoLibraryPermissionDenied?: () => void;
  onFlashLightClick?: (isLit: boolean) => void;
  onPhotoScanClick?: () => void;
};

export const defaultScanProps = {
  title: '扫一扫',
  tips: '',
  rightNodes: [] as readonly HeaderNode[],
  backAction: () => appEventBus.navigateBack(),
  withPhotoLibraryScan: true,
};

/**
 * scanPhoto compares this with the message of the picker's error. If the two differ, a user who
 * merely closes the picker is told that no code was found.
 */
const CANCELLED = 'User cancelled image selection';
/** Milliseconds after which the page has slid in. */
const PAGE_OPENING = 300;

const askForCamera = () =>
  requestPermission({
    permission: PERMISSIONS.camera,
    requestByUser: true,
    ...(isAndroid && {tip: {title: '相机权限使用说明', description: '用于扫一扫识别二维码功能'}}),
  });

async function mayReadPhotos(): Promise<boolean> {
  const status = await check(PERMISSIONS.readStorage);
  // In these states no request is made. Any other state, also one already granted, goes through
  // request, and only the answer 'granted' counts as a yes.
  if (status === 'blocked' || status === 'unavailable') return false;
  return (await request(PERMISSIONS.readStorage)) === 'granted';
}

/**
 * A scanner over the whole screen. It reads codes with the camera, through a window in a mask, and from the phone's
 * pictures.
 */
export function ScanComponent(given: ScanComponentProps) {
  // A prop given explicitly as undefined still replaces its default, because the spread copies it.
  // Leave the prop out to get the default.
  const props = {...defaultScanProps, ...given};
  const {ref, title, tips, rightNodes, backAction, withPhotoLibraryScan, onScanCodeRead} = props;
  const noCamera = given.onCameraPermissionDenied ?? showNoCameraDialog;
  const noPhotos = given.onPhotoLibraryPermissionDenied ?? showNoPhotoLibraryAuthDialog;

  const camera = useRef<ScanCodeHandle>(null);
  const [isCameraOn, setCameraOn] = useState(false);
  const [isLit, setLit] = useState(false);
  /** The number of starts, by which the moving line begins anew each time; 0 while it stands still. */
  const [run, setRun] = useState(1);
  // Goes on counting while run drops to 0. Start, stop and start again give run 1, 0, 2, so the
  // line gets a number it hasn't had before.
  const starts = useRef(1);

  const startScan = useCallback(() => {
    camera.current?.startScan();
    starts.current += 1;
    setRun(starts.current);
  }, []);
  const stopScan = useCallback(() => {
    camera.current?.stopScan();
    setRun(0);
  }, []);
  useImperativeHandle(
    ref,
    () => ({
      startScan,
      stopScan,
      // The preview calls leave the line as it is. Like the scan calls, they do nothing to the
      // camera while none is mounted.
      pausePreview: () => camera.current?.pausePreview(),
      resumePreview: () => camera.current?.resumePreview(),
    }),
    [startScan, stopScan],
  );

  // Holds the handler of the latest render. The effect below runs once, so without this ref it
  // would call the one from the first render.
  const refused = useRef(noCamera);
  useEffect(() => {
    refused.current = noCamera;
  });
  useEffect(() => {
    // Clearing the timer isn't enough: it may have fired already, with the answer still on its way
    // when the page goes.
    let isGone = false;
    const timer = setTimeout(async () => {
      const [answer] = await askForCamera();
      if (isGone) return;
      if (answer?.result) setCameraOn(true);
      else refused.current();
    }, PAGE_OPENING);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, []);

  async function scanPhoto() {
    props.onPhotoScanClick?.();
    try {
      // A missing permission ends the attempt here, so it isn't reported as a picture without a
      // code.
      if (!(await mayReadPhotos())) return noPhotos();
      const photo = {mediaType: 'photo', compressImageQuality: 1, multiple: false} as const;
      const {path} = await ImagePicker.openPicker(photo);
      onScanCodeRead?.(await scanPicture(path));
    } catch (error) {
      // A page with its own handler also gets the error of a closed picker. Without a handler that
      // one passes silently and the others show the alert.
      if (given.onPhotoScanError) given.onPhotoScanError(error);
      else if ((error as Error).message !== CANCELLED) Dialog.alert('未发现二维码 / Jintra码');
    }
  }

  /** The permission is there, but there is no camera, or another app uses it. */
  function giveUpCamera() {
    // Unmounting ScanCode leaves the black background, and takes the tip and the line away.
    setCameraOn(false);
    // Without this the button would go on showing a lit lamp after its camera is gone.
    setLit(false);
  }

  function offerRetry() {
    // Halts the line too, so that nothing seems to scan behind the dialog. The dialog's button
    // sets both going again.
    stopScan();
    Dialog.alert({content: '扫码功能加载失败，请检查网络后重试', okText: '重试', onOk: startScan});
  }

  function switchFlash() {
    // Without a camera the press explains why, and neither isLit nor the page's onFlashLightClick
    // is touched.
    if (!isCameraOn) return noCamera();
    if (isLit) camera.current?.closeFlashLight();
    else camera.current?.openFlashLight();
    // isLit keeps its old value during this call, so the new state has to be written as !isLit in
    // both lines: the first press reports true.
    setLit(!isLit);
    props.onFlashLightClick?.(!isLit);
  }

  return (
    <View style={styles.screen}>
      {isCameraOn && (
        <ScanCode
          ref={camera}
          onCameraMountedError={giveUpCamera}
          onScanError={offerRetry}
          onScanCodeRead={result => {
            // The stop has to come first. A page that calls startScan in its handler would
            // otherwise be stopped again right away.
            stopScan();
            onScanCodeRead?.(result);
          }}
        />
      )}
      <View style={styles.mask}>
        <View style={[styles.shade, styles.above]}>
          {!!tips && isCameraOn && (
            <View style={styles.tips}>
              <Text style={styles.tipsText}>{tips}</Text>
            </View>
          )}
        </View>
        <View style={styles.middle}>
          <View style={styles.shade} />
          <ScanWindow run={isCameraOn ? run : 0} hasLine={isCameraOn} />
          <View style={styles.shade} />
        </View>
        <View style={[styles.shade, styles.below]}>
          {withPhotoLibraryScan && (
            <RoundButton label="相册" onPress={scanPhoto} style={styles.photo}>
              <PhotoIcon />
            </RoundButton>
          )}
          <RoundButton label="闪光灯" isOn={isLit} onPress={switchFlash}>
            <FlashIcon isLit={isLit} />
          </RoundButton>
        </View>
      </View>
      <View style={styles.header}>
        <Header
          style={styles.clear}
          title={title}
          titleStyle={styles.title}
          leftNode={[{iconType: 'left', iconColor: colors.white, handler: backAction}]}
          rightNode={rightNodes}
        />
      </View>
    </View>
  );
}

const SHADE = '#00000099';

/**
 * The parts above and below share the height that the window leaves, and the two shades beside it
 * share the width, which keeps the window centred. The header lies over the mask, so its height
 * doesn't push the window down.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.black},
  mask: StyleSheet.absoluteFillObject,
  shade: {flex: 1, backgroundColor: SHADE},
  above: {justifyContent: 'flex-end', alignItems: 'center'},
  middle: {flexDirection: 'row'},
  below: {flexDirection: 'row', justifyContent: 'center', alignItems: 'center'},
  tips: {
    width: 250,
    height: 32,
    marginBottom: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SHADE,
  },
  tipsText: {color: colors.white, fontSize: 13},
  photo: {marginRight: 63},
  header: {position: 'absolute', top: 0, left: 0, right: 0, paddingTop: safeTop()},
  clear: {backgroundColor: 'transparent'},
  title: {color: colors.white, fontSize: 17, fontWeight: '600'},
});
