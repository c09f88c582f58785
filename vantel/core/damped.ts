/** How far something follows a finger: 0.8 of the way, and half of that beyond the range. */
export const damped = (distance: number, range: number): number =>
  distance <= range ? distance * 0.8 : range * 0.8 + (distance - range) * 0.4;
