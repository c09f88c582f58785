import type {ScanArea} from './constants';

type Size = {width: number; height: number};
export type Cut = Size & {x: number; y: number};

/** Codes can be read in pictures of this size, in pixels. */
const LARGEST_SIDE = 1200;

const clamp = (share: number) => Math.min(1, Math.max(0, share));

/** The part of the camera's picture below an area of the view, which the picture covers completely. */
export function cutUnder(area: ScanArea, view: Size, picture: Size): Cut {
  const scale = Math.max(view.width / picture.width, view.height / picture.height);
  const seen = {width: view.width / scale, height: view.height / scale};
  const [left, top] = [clamp(area.left), clamp(area.top)];
  return {
    x: (picture.width - seen.width) / 2 + left * seen.width,
    y: (picture.height - seen.height) / 2 + top * seen.height,
    width: (clamp(area.left + area.width) - left) * seen.width,
    height: (clamp(area.top + area.height) - top) * seen.height,
  };
}

export function drawCut(source: CanvasImageSource, {x, y, width, height}: Cut): HTMLCanvasElement {
  const scale = Math.min(1, LARGEST_SIDE / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(width * scale));
  canvas.height = Math.max(1, Math.round(height * scale));
  const brush = canvas.getContext('2d', {willReadFrequently: true});
  brush?.drawImage(source, x, y, width, height, 0, 0, canvas.width, canvas.height);
  return canvas;
}

export function pixelsOf(canvas: HTMLCanvasElement): ImageData {
  const brush = canvas.getContext('2d');
  if (!brush) throw new Error('The browser draws no pictures');
  return brush.getImageData(0, 0, canvas.width, canvas.height);
}
