import {RequestUtils, userInstance} from '@library/common/session';
import {download} from '@platform/files';

const saveToGallery = async (path: string) => (await import('@platform/media/gallery')).saveToGallery(path);

/** With `isLeftToUser` a sheet has opened in which the user saves the picture, or doesn't: no app hears of it. */
export const FileHandler = {
  /** Saves a picture from the web to the gallery. `fileName` is the whole path of the copy on the phone. */
  saveImage(url: string, {fileName}: {fileName?: string} = {}) {
    return url ? downloadToGallery(url, fileName) : undefined;
  },
  /** Saves a picture file of the phone to the gallery. */
  saveLocalImage(path: string) {
    return path ? saveToGallery(path).then(way => ({statusCode: 200, ...way})) : undefined;
  },
  /** Downloads a picture with the user's session, which image views don't send, and gives the path of the file. */
  async fetchPicture(url: string): Promise<string> {
    const session = {[RequestUtils.getAuthSessionKey()]: userInstance.getToken()};
    return (await download(url, undefined, session)).path;
  },
};

async function downloadToGallery(url: string, fileName?: string) {
  const result = await download(url, fileName);
  return {...result, ...(await saveToGallery(result.path))};
}
