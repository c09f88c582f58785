import {pictureFile, readFile} from '../files';
import {openSheet} from '../share/shareSheet';
import {ToastAndroid} from '../dialogs/toast';
import {isIPhone} from '../device/whichPhone';

/** Lets the user save a file in the share sheet. Whether he does, no app hears. */
export const offer = (file: File) =>
  openSheet({files: [file]}, '保存').catch(error => {
    console.warn(error);
    ToastAndroid.show('保存失败', ToastAndroid.SHORT);
  });

/**
 * Saves a picture of the phone. On an iPhone the user does it himself: a download would lie among his documents, and open
 * over an app of the home screen, without a way back.
 */
export async function saveToGallery(path: string): Promise<{isLeftToUser: boolean}> {
  const picture = pictureFile(await readFile(path));
  if (isIPhone) void offer(picture);
  else {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(picture);
    link.download = picture.name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  }
  return {isLeftToUser: isIPhone};
}
