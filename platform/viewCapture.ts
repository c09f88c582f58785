import type {View} from 'react-native';
import {folders, newPath, removeFile, writeFile} from './files';

export type CaptureOptions = {format?: 'png' | 'jpg'; quality?: number};
type ViewRef = View | {readonly current: View | null} | null;

async function captureElement(element: HTMLElement, {format = 'png', quality = 1}: CaptureOptions) {
  const {toBlob} = await import('html-to-image');
  const type = format === 'png' ? 'image/png' : 'image/jpeg';
  const picture = await toBlob(element, {type, quality, ...(format === 'jpg' && {backgroundColor: '#fff'})});
  if (!picture) throw new Error('The view has no picture');
  return writeFile(newPath(`${folders.cache}/view-shot`, `capture.${format}`), picture);
}

/** Draws a view into a picture file and gives its path. The view may lie outside the screen, but not by itself. */
export async function captureRef(ref: ViewRef, options: CaptureOptions = {}): Promise<string> {
  const view = ref && 'current' in ref ? ref.current : ref;
  if (!view) throw new Error('The view to capture is gone');
  return captureElement(view as unknown as HTMLElement, options);
}

export const captureScreen = (options: CaptureOptions = {}) =>
  captureElement(document.getElementById('app') ?? document.body, options);

export const releaseCapture = removeFile;
