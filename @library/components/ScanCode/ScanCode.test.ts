/*
 * Checks the geometry of scanning: where the square lies in shares of the view, and which pixels
 * of the picture lie under it.
 */
import {cutUnder} from '@platform/camera/frames';
import {expect, it} from 'vitest';
import {areaIn} from './ScanCode';

it.each([
  [360, 720, {left: 0.2, top: 0.35, width: 0.6, height: 0.3}],
  [360, 640, {left: 0.2, top: 0.33125, width: 0.6, height: 0.3375}],
])('reads a square in the middle of a view of %i by %i', (width, height, area) => {
  const found = areaIn({width, height});
  for (const [side, share] of Object.entries(area)) expect(found[side as 'top']).toBeCloseTo(share, 10);
});

it('cuts out of the picture what the user sees in the square', () => {
  // The view shows the picture's middle 480 by 480, at half its size.
  const area = {left: 0.25, top: -0.5, width: 0.5, height: 2};
  // The left edge is 80 + 0.25 × 480 = 200. The area reaches past the view above and below, so the
  // height ends at the picture's 480.
  const cut = cutUnder(area, {width: 240, height: 240}, {width: 640, height: 480});
  expect(cut).toEqual({x: 200, y: 0, width: 240, height: 480});
});
