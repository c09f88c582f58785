import {RequestUtils, userInstance} from '@library/common/session';
import {download, saveToGallery} from '@platform/files';

export const FileHandler = {
  /** Saves a picture from the web to the gallery. `fileName` is the whole path of the copy on the phone. */
  saveImage(url: string, {fileName}: {fileName?: string} = {}) {
    return url ? downloadToGallery(url, fileName) : undefined;
  },
  /** Saves a picture file of the phone to the gallery. */
  saveLocalImage(path: string) {
    return path ? saveToGallery(path).then(() => ({statusCode: 200})) : undefined;
  },
  /** Downloads a picture with the user's session, which image views don't send, and gives the path of the file. */
  async fetchPicture(url: string): Promise<string> {
    const session = {[RequestUtils.getAuthSessionKey()]: userInstance.getToken()};
    return (await download(url, undefined, session)).path;
  },
};

async function downloadToGallery(url: string, fileName?: string) {
  const result = await download(url, fileName);
  await saveToGallery(result.path);
  return result;
}
