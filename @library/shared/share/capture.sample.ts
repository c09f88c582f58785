import {ViewShot} from '@library/common/nativeServices';
import type {View} from 'react-native';
import {beforeEach, vi} from 'vitest';

/** Lets pictures load in a test, except `/lost.png`. Gives the HTML of each captured view. */
export function playCapture(): readonly string[] {
  const drawn: string[] = [];
  beforeEach(() => {
    drawn.length = 0;
    vi.spyOn(HTMLImageElement.prototype, 'src', 'set').mockImplementation(function (
      this: HTMLImageElement,
      src,
    ) {
      this.decode = async () => {};
      const isLost = src.endsWith('/lost.png');
      setTimeout(() => (isLost ? this.onerror?.('lost') : this.onload?.(new Event('load'))));
    });
    vi.spyOn(ViewShot, 'captureRef').mockImplementation(async view => {
      const {current} = view as {current: View | null};
      drawn.push((current as unknown as HTMLElement).innerHTML);
      return `/${drawn.length}.png`;
    });
  });
  return drawn;
}
