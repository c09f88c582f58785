export type Coordinate = {latitude: number; longitude: number};

const EARTH_RADIUS = 6_378_137;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance in metres along the great circle. */
export function distanceBetween(one: Coordinate, other: Coordinate): number {
  const north = Math.sin(radians(other.latitude - one.latitude) / 2) ** 2;
  const east = Math.sin(radians(other.longitude - one.longitude) / 2) ** 2;
  const arc = north + Math.cos(radians(one.latitude)) * Math.cos(radians(other.latitude)) * east;
  return 2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(arc)));
}
