import {isIOS} from '@library/common/platformUtils';
import {type ImageFile, type ImageSource, imageCheck, pickImages} from '@library/shared/upload';
import {Toast} from 'vantel';

const checkSize = imageCheck({tooLarge: size => `图片大小不超过${size}M`});

/** On iPhones the user can cut out the part for his avatar. */
const avatarPart = {
  cropping: isIOS,
  width: 200,
  height: 200,
  cropperChooseText: '选择',
  cropperCancelText: '取消',
};

/**
 * A picture from the phone, ready for the upload; `undefined` if the user has taken none, or one that is too large.
 * `onChosen` is called while the phone is still preparing it.
 */
export async function pickPicture(
  source: ImageSource,
  isAvatar = false,
  onChosen = () => {},
): Promise<ImageFile | undefined> {
  const [picture] = await pickImages(source, 1, {...(isAvatar && avatarPart), onChosen});
  if (!picture) return undefined;
  const fault = checkSize(picture);
  if (fault) {
    Toast.info(fault);
    return undefined;
  }
  const {path, mime, filename, size} = picture;
  return {uri: path, type: mime, name: filename || 'image', size};
}
