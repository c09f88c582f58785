import {expect, it} from 'vitest';
import {type CoordinatePair, GCJ02ToWGS84, WGS84ToGCJ02} from './coordinates';
import {distanceBetween} from './distance';

const rounded = (point: CoordinatePair) => point.map(degrees => Number(degrees.toFixed(7)));

it('shifts a position onto the map and back', () => {
  const shifted = WGS84ToGCJ02([116.397128, 39.916527]);
  expect(rounded(shifted)).toEqual([116.4033725, 39.9179307]);
  expect(rounded(GCJ02ToWGS84(shifted))).toEqual([116.3971275, 39.9165263]);
});

it.each<[name: string, CoordinatePair]>([
  ['east of the region', [150, 30]],
  ['south of the region', [100, 0.8292]],
])('leaves a point %s where it is', (_, point) => {
  expect([WGS84ToGCJ02(point), GCJ02ToWGS84(point)]).toEqual([point, point]);
});

it.each<[CoordinatePair]>([[[72.0045, 30]], [[100, 0.8295]], [[72.004, 30]]])(
  'comes to an end at the edge: %j',
  ([longitude, latitude]) => {
    expect(WGS84ToGCJ02([longitude, latitude])).not.toEqual([longitude, latitude]);
    const [east, north] = GCJ02ToWGS84([longitude, latitude]);
    expect([Math.abs(east - longitude) < 0.1, Math.abs(north - latitude) < 0.1]).toEqual([true, true]);
  },
);

it('measures along the great circle', () => {
  const metres = distanceBetween({latitude: 39.9, longitude: 116.4}, {latitude: 31.2, longitude: 121.5});
  expect(metres / 1000).toBeCloseTo(1069, -1);
});
