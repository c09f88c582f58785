import type {PickedImage} from '@library/common/nativeServices';
import type {Recording} from '@platform/media/audioRecorder';
import {lastSegment, openFile} from '@platform/files';
import {plainFetch} from '@platform/network/plainFetch';
import {Toast} from 'vantel';
import {ApiCode} from './codes';

/** The address of an upload, with further headers and fields. */
export type UploadConfig = {
  url: string;
  header?: Readonly<Record<string, string>>;
  formData?: Readonly<Record<string, unknown>>;
};

export type MediaUploadConfig = {showLoading: boolean; image: UploadConfig; video: UploadConfig};

type Part = {path: string; name: string; type?: string | undefined};
type ErrorRecord = {code: number; message: string};

const LONGEST_UPLOAD = 10 * 60_000;

const fieldText = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

/** Removes the content type, which the browser has to set: only it knows the separator of the parts. */
const withoutType = (header: UploadConfig['header'] = {}) =>
  Object.fromEntries(Object.entries(header).filter(([name]) => name.toLowerCase() !== 'content-type'));

/** Uploads a file and gives the answer's JSON, whatever its HTTP status. Errors become a record with a `code`. */
export async function postMultipart(
  {url, header, formData = {}}: UploadConfig,
  {path, ...file}: Part,
  code: number,
): Promise<unknown> {
  try {
    const body = new FormData();
    body.append('file', await openFile(path, file));
    for (const [name, value] of Object.entries(formData)) body.append(name, fieldText(value));
    const signal = AbortSignal.timeout(LONGEST_UPLOAD);
    // A plain request without the session, because the address is the web page's own.
    const answer = await plainFetch(new URL(url).href, {
      method: 'POST',
      headers: withoutType(header),
      body,
      credentials: 'omit',
      signal,
    });
    return await answer.json();
  } catch (error) {
    return {code, message: (error as Error).message} satisfies ErrorRecord;
  }
}

/** A picked picture in the form that web pages get. */
export const formImage = ({path, mime, size, width, height, data, cropRect}: PickedImage) => ({
  width,
  height,
  size,
  path,
  mime,
  data: data ?? '',
  cropRect: cropRect ?? null,
  filename: lastSegment(path),
});

export type UploadEntry = ReturnType<typeof formImage> & {uploadResponse: unknown};

export async function fetchImage(config: UploadConfig, image: PickedImage, maxSize = -1): Promise<unknown> {
  const {path, mime, size, filename} = image;
  if (maxSize > 0 && size > maxSize) {
    const message = `image file size is ${size} bytes, upload limit size is ${maxSize} bytes`;
    return {code: ApiCode.IMAGE_FILE_SIZE_LIMIT, message} satisfies ErrorRecord;
  }
  const name = filename || lastSegment(path) || 'image.png';
  return postMultipart(config, {path, name, type: mime}, ApiCode.IMAGE_UPLOAD_FILED);
}

/**
 * Uploads all pictures at once, and gives the answers in the order in which they come. Then it removes the toast
 * `notice`, or the one on the screen.
 */
async function uploadAll(
  images: readonly PickedImage[],
  targetOf: (image: PickedImage) => UploadConfig,
  maxSize?: number,
  notice?: number,
): Promise<UploadEntry[]> {
  const arrived: UploadEntry[] = [];
  await Promise.all(
    images.map(async image => {
      const uploadResponse = await fetchImage(targetOf(image), image, maxSize);
      arrived.push({...formImage(image), uploadResponse});
    }),
  );
  Toast.remove(notice);
  return arrived;
}

export async function uploadImage(
  config: UploadConfig,
  picked: PickedImage | readonly PickedImage[],
  maxSize?: number,
  notice?: number,
): Promise<UploadEntry | UploadEntry[] | undefined> {
  const entries = await uploadAll([picked].flat(), () => config, maxSize, notice);
  return Array.isArray(picked) ? entries : entries[0];
}

/** Uploads pictures to one address and videos to another. */
export const uploadMediaFile = (
  {image, video}: MediaUploadConfig,
  picked: PickedImage | readonly PickedImage[],
  maxSize?: number,
) => uploadAll([picked].flat(), ({mime}) => (mime.startsWith('image') ? image : video), maxSize);

export const fetchAudio = (config: UploadConfig, {audioFileURL: path}: Recording) =>
  postMultipart(
    config,
    {path, name: lastSegment(path) || 'audio.acc', type: 'audio/*'},
    ApiCode.AUDIO_UPLOAD_FILED,
  );
