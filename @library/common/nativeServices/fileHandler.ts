import {download, saveToGallery} from '@platform/files';

export const FileHandler = {
  /** Saves a picture of the web to the gallery; `fileName` is the whole path of the copy on the phone. */
  saveImage(url: string, {fileName}: {fileName?: string} = {}) {
    return url ? downloadToGallery(url, fileName) : undefined;
  },
  /** Saves a picture file of the phone to the gallery. */
  saveLocalImage(path: string) {
    return path ? saveToGallery(path).then(() => ({statusCode: 200})) : undefined;
  },
};

async function downloadToGallery(url: string, fileName?: string) {
  const result = await download(url, fileName);
  await saveToGallery(result.path);
  return result;
}
