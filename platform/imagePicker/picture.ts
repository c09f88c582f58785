import {canvasScale, openPicture} from '../media/pictures';
import {folders, lastSegment, newPath, writeFile} from '../files';
import {PhoneError} from '../phoneError';
import type {CropRect, PickedImage, PickerOptions} from './types';

export const pickerFolder = `${folders.cache}/image-picker`;

/** The format in which some cameras save space. Only Safari can read it. */
const isHeic = ({type, name}: File) => /^image\/hei[cf]/.test(type) || /\.hei[cf]$/i.test(name);

const noPicture = (file: File) =>
  isHeic(file)
    ? new PhoneError('E_HEIC_PHOTO', 'The browser can not read HEIC photos')
    : new PhoneError('E_NO_IMAGE_DATA_FOUND', 'Cannot find image data');

const open = (file: File) =>
  openPicture(file).catch(() => {
    throw noPicture(file);
  });

/** The size that the options ask for, but never larger than the picture. */
function shrink({width, height}: {width: number; height: number}, options: PickerOptions) {
  const {compressImageMaxWidth = Infinity, compressImageMaxHeight = Infinity} = options;
  const share = Math.min(1, compressImageMaxWidth / width, compressImageMaxHeight / height);
  return {width: Math.round(width * share), height: Math.round(height * share)};
}

async function redraw(
  picture: HTMLImageElement,
  part: CropRect,
  size: {width: number; height: number},
  type: string,
  quality?: number,
) {
  const canvas = Object.assign(document.createElement('canvas'), size);
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('Pictures can not be drawn');
  if (type === 'image/jpeg') {
    pen.fillStyle = '#fff';
    pen.fillRect(0, 0, size.width, size.height);
  }
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(picture, part.x, part.y, part.width, part.height, 0, 0, size.width, size.height);
  const drawn = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, type, quality));
  // Gives its memory back at once: an iPhone has room for a few photos.
  canvas.width = 0;
  if (!drawn) throw new Error('The picture is too large to be drawn');
  return drawn;
}

export async function toBase64(file: Blob): Promise<string> {
  const address = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
  return address.slice(address.indexOf(',') + 1);
}

const endings: Readonly<Record<string, string>> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
};

const withEnding = (name: string, mime: string) =>
  endings[mime] ? `${name.replace(/\.[^.]*$/, '')}.${endings[mime]}` : name;

/** Stores the chosen file in the app's cache, redrawn if the options ask for that, and gives its description. */
export async function keepPicture(
  file: File,
  options: PickerOptions,
  cropRect?: CropRect,
): Promise<PickedImage> {
  const isPhoto = (file.type.startsWith('image/') && file.type !== 'image/svg+xml') || isHeic(file);
  // The user can choose other files, too, whatever the dialog offers.
  if (!isPhoto && !file.type.startsWith('video/')) throw noPicture(file);
  const opened = isPhoto ? await open(file) : undefined;
  let content: Blob = file;
  let size = {width: opened?.width ?? 0, height: opened?.height ?? 0};
  if (opened) {
    const {forceJpg, compressImageQuality: quality} = options;
    const part = cropRect ?? {x: 0, y: 0, ...size};
    const wanted = shrink(
      cropRect && options.width && options.height ? {width: options.width, height: options.height} : part,
      options,
    );
    const isSmaller = wanted.width < size.width || wanted.height < size.height;
    const type = forceJpg || file.type !== 'image/png' ? 'image/jpeg' : 'image/png';
    const mustChange = cropRect || isSmaller || (forceJpg && file.type !== 'image/jpeg') || isHeic(file);
    if (mustChange || (quality !== undefined && quality < 1)) {
      const scale = canvasScale(wanted.width, wanted.height);
      size = {width: Math.floor(wanted.width * scale), height: Math.floor(wanted.height * scale)};
      content = await redraw(opened.picture, part, size, type, quality);
    }
    opened.close();
  }
  const name = content === file ? file.name : withEnding(file.name, content.type);
  const path = await writeFile(newPath(pickerFolder, name || 'image'), content);
  return {
    path,
    mime: content.type,
    size: content.size,
    ...size,
    filename: lastSegment(path),
    ...(options.includeBase64 && {data: await toBase64(content)}),
    ...(cropRect && {cropRect}),
  };
}
