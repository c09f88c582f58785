import {type ImageFile, type ImageSource, imageCheck, pickImages} from '@library/shared/upload';
import {Toast} from 'vantel';

const checkSize = imageCheck({tooLarge: size => `图片大小不超过${size}M`});

/** One picture of the phone, ready to be sent; nothing when the user has taken none, or one that is too large. */
export async function pickPicture(source: ImageSource): Promise<ImageFile | undefined> {
  const [picture] = await pickImages(source, 1, {});
  if (!picture) return undefined;
  const fault = checkSize(picture);
  if (fault) {
    Toast.info(fault);
    return undefined;
  }
  const {path, mime, filename, size} = picture;
  return {uri: path, type: mime, name: filename || 'image', size};
}
