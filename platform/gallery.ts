import {pictureFile, readFile} from './files';
import {openSheet} from './shareSheet';
import {ToastAndroid} from './toast';
import {isIPhone} from './whichPhone';

/**
 * Saves a picture of the phone. On an iPhone the user does it himself, in the share sheet: a download would lie among his
 * documents, and open over an app of the home screen, without a way back.
 */
export async function saveToGallery(path: string): Promise<{isLeftToUser: boolean}> {
  const picture = pictureFile(await readFile(path));
  if (isIPhone) {
    openSheet({files: [picture]}, '保存').catch(error => {
      console.warn(error);
      ToastAndroid.show('保存失败', ToastAndroid.SHORT);
    });
    return {isLeftToUser: true};
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  link.download = picture.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return {isLeftToUser: false};
}
