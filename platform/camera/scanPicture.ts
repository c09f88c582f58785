import {openPicture} from '../media/pictures';
import {readFile} from '../files';
import type {ScanCodeResult} from './constants';
import {drawCut, pixelsOf} from './frames';

/** Reads a code in a picture file. Fails if there is none. */
export async function scanPicture(path: string): Promise<ScanCodeResult> {
  const [{readCode}, file] = await Promise.all([import('./decode'), readFile(path)]);
  const {picture, width, height, close} = await openPicture(file);
  const pixels = pixelsOf(drawCut(picture, {x: 0, y: 0, width, height}));
  close();
  const code = await readCode(pixels);
  if (!code) throw new Error('No code in the picture');
  return code;
}
