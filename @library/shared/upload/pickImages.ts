import {ImagePicker, type PickedImage, type PickerOptions} from '@library/common/nativeServices';
import {keepPages} from '@library/shared/unsaved';
import {ActionSheet, Toast} from 'vantel';

export type ImageSource = 'camera' | 'album';

const sourceTexts: Readonly<Record<ImageSource, string>> = {camera: '拍照', album: '从相册导入'};

/** Asks the user for the source of the picture if there are several. */
export function chooseSource(sources: readonly ImageSource[], onChosen: (source: ImageSource) => void) {
  const [first, ...others] = sources;
  if (others.length === 0) return void (first && onChosen(first));
  ActionSheet.show({
    options: sources.map(key => ({text: sourceTexts[key], key})),
    cancelText: '取消',
    onChange: (_text, _at, {key}) => onChosen(key),
  });
}

const NO_HEIC = '无法读取HEIC格式的照片，请在相机设置中关闭“高效”格式，改为JPG后重新拍摄';

/** The picker has told the user itself about these errors. */
const isExplained = (code = '') =>
  ['E_PICKER_CANCELLED', 'E_NO_LIBRARY_PERMISSION', 'E_NO_CAMERA_PERMISSION'].includes(code);

function tellFault(error: unknown) {
  const {code, message} = error as {code?: string; message?: string};
  if (code === 'E_PERMISSION_MISSING') Toast.show('请打开访问相册权限');
  else if (message?.startsWith('Cannot access images')) Toast.show('请授予应用访问设备图片权限');
  else if (code === 'E_HEIC_PHOTO') Toast.show({content: NO_HEIC, duration: 5000});
  else if (code === 'E_NO_IMAGE_DATA_FOUND') Toast.show('请选择图片文件');
  else if (!isExplained(code)) Toast.error('图片加载失败，请重试');
}

/** Lets the user pick one or more pictures. The result is empty if he has cancelled or was told about an error. */
export async function pickImages(
  source: ImageSource,
  perPick: number,
  options: PickerOptions,
): Promise<readonly PickedImage[]> {
  const photo = {mediaType: 'photo', ...options} as const;
  keepPages();
  try {
    if (source === 'camera') return [await ImagePicker.openCamera(photo)];
    if (perPick === 1) return [await ImagePicker.openPicker({...photo, multiple: false})];
    return await ImagePicker.openPicker({...photo, multiple: true, onLeftOut: tellFault});
  } catch (error) {
    tellFault(error);
    return [];
  }
}
