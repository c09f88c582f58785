import {ImagePicker as picker, type Picked, type PickerOptions} from '@platform/imagePicker';
import {check, PERMISSIONS} from '@platform/permissions';
import {PhoneError} from '@platform/phoneError';
import {Alert, Linking, Platform} from 'react-native';
import {DeviceUtils} from './deviceUtils';

export type {PickedImage, PickerOptions} from '@platform/imagePicker';

const PERMISSION_CODES = ['E_PERMISSION_MISSING', 'E_NO_LIBRARY_PERMISSION', 'E_NO_CAMERA_PERMISSION'];

/** Tells the user which permission is missing, and offers the settings. */
const askForSettings = (message: string) =>
  Alert.alert('温馨提示', message, [
    {text: '关闭'},
    {text: '去设置', onPress: () => void Linking.openSettings()},
  ]);

export const showNoCameraDialog = () =>
  askForSettings('Pellumo需要访问相机才能为您提供该服务，请点击“去设置”开启权限');

export const showNoPositionDialog = () =>
  askForSettings('Pellumo需要访问位置才能为您提供该服务，请点击“去设置”开启权限');

export const showNoPhotoLibraryAuthDialog = () =>
  askForSettings('Pellumo需要访问相册才能为您提供该服务，请点击“去设置”开启权限');

async function explainRefusal<Result>(picked: Promise<Result>, explain: () => void): Promise<Result> {
  try {
    return await picked;
  } catch (error) {
    if (PERMISSION_CODES.includes((error as {code?: string}).code ?? '')) explain();
    throw error;
  }
}

/** Fails if the app may not write files: older phones with Harmony OS would open the album without reporting that. */
async function checkStorage() {
  if (!DeviceUtils.isHarmony() || Number(Platform.Version) > 29) return;
  if ((await check(PERMISSIONS.writeStorage)) === 'granted') return;
  throw new PhoneError('E_NO_LIBRARY_PERMISSION', 'User did not grant library permission.');
}

async function openAlbum<const Options extends PickerOptions>(options: Options): Promise<Picked<Options>> {
  await checkStorage();
  return picker.openPicker(options);
}

/**
 * Lets the user choose, take and crop pictures. If a permission is missing, he is told, and the promise rejects all the
 * same.
 */
export const ImagePicker = {
  openPicker: <const Options extends PickerOptions>(options: Options): Promise<Picked<Options>> =>
    explainRefusal(openAlbum(options), showNoPhotoLibraryAuthDialog),
  openCamera: (options: PickerOptions) => explainRefusal(picker.openCamera(options), showNoCameraDialog),
  openCropper: (options: PickerOptions & {path: string}) =>
    explainRefusal(picker.openCropper(options), showNoPhotoLibraryAuthDialog),
};
