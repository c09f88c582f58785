// Maps in China stand on an offset system, GCJ-02; a phone's position comes in WGS84.

/** Longitude first, then latitude, in degrees. */
export type CoordinatePair = [longitude: number, latitude: number];

const SEMI_MAJOR_AXIS = 6378245;
const ECCENTRICITY_SQUARED = 0.006693421622965823;
const MERIDIAN_AXIS = 6335552.717000427;
const TOLERANCE = 1e-6;
// Usually one or two steps are enough. At the edge of the region a step may leave it, and the search would never end.
const MOST_STEPS = 30;

const {PI, abs, cos, sin, sqrt} = Math;

const isShifted = ([longitude, latitude]: CoordinatePair) =>
  longitude >= 72.004 && longitude <= 137.8347 && latitude >= 0.8293 && latitude <= 55.8271;

const waves = (x: number) => ((20 * sin(6 * PI * x) + 20 * sin(2 * PI * x)) * 2) / 3;
const longWaves = (x: number) => ((20 * sin(PI * x) + 40 * sin((PI * x) / 3)) * 2) / 3;

function longitudeTerm(x: number, y: number) {
  const plane = 300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * sqrt(abs(x));
  return plane + waves(x) + longWaves(x) + ((150 * sin((PI * x) / 12) + 300 * sin((PI * x) / 30)) * 2) / 3;
}

function latitudeTerm(x: number, y: number) {
  const plane = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * sqrt(abs(x));
  return plane + waves(x) + longWaves(y) + ((160 * sin((PI * y) / 12) + 320 * sin((PI * y) / 30)) * 2) / 3;
}

export function WGS84ToGCJ02([longitude, latitude]: CoordinatePair): CoordinatePair {
  if (!isShifted([longitude, latitude])) return [longitude, latitude];
  const [x, y] = [longitude - 105, latitude - 35];
  const angle = (latitude * PI) / 180;
  const m = 1 - ECCENTRICITY_SQUARED * sin(angle) ** 2;
  const s = sqrt(m);
  return [
    longitude + (180 * longitudeTerm(x, y)) / ((SEMI_MAJOR_AXIS / s) * cos(angle) * PI),
    latitude + (180 * latitudeTerm(x, y)) / ((MERIDIAN_AXIS / (m * s)) * PI),
  ];
}

export function GCJ02ToWGS84(point: CoordinatePair): CoordinatePair {
  if (!isShifted(point)) return [...point];
  let [longitude, latitude] = point;
  for (let step = 0; step < MOST_STEPS; step += 1) {
    const forward = WGS84ToGCJ02([longitude, latitude]);
    const [east, north] = [forward[0] - point[0], forward[1] - point[1]];
    if (abs(east) <= TOLERANCE && abs(north) <= TOLERANCE) break;
    longitude -= east;
    latitude -= north;
  }
  return [longitude, latitude];
}
