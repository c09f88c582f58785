import type {ScanArea, ScanCodeResult} from './constants';
import {cutUnder, drawCut, pixelsOf} from './frames';

const PAUSE = 80;
const pause = () => new Promise(resolve => setTimeout(resolve, PAUSE));

/** Waits for a new picture: a paused video still shows the code that was read last. */
const newPicture = (video: HTMLVideoElement) =>
  new Promise(resolve => void video.requestVideoFrameCallback(resolve));

type Scanning = {
  video: HTMLVideoElement;
  area: () => ScanArea;
  isOn: () => boolean;
  onRead: (code: ScanCodeResult) => void;
};

/** Reads the codes in the area as long as `isOn` gives true. A code that stays in view is reported once. */
export async function scanCodes({video, area, isOn, onRead}: Scanning) {
  const {readCode} = await import('./decode');
  let last: string | undefined;
  while (isOn()) {
    await newPicture(video);
    const picture = {width: video.videoWidth, height: video.videoHeight};
    const view = {width: video.clientWidth, height: video.clientHeight};
    if (picture.width > 0 && view.width > 0) {
      const code = await readCode(pixelsOf(drawCut(video, cutUnder(area(), view, picture))));
      if (code && code.text !== last && isOn()) {
        last = code.text;
        onRead(code);
      }
    }
    await pause();
  }
}
