import type {Coordinate} from '../platform/geo/distance';
import {places} from './world/places';

const SIDE = 256;
/** The room that a name needs. */
const NAME = {width: 80, height: 20};

/** Streets by their distance, as a part of the world's width, and the first zoom that shows them. */
const streets = [
  {step: 2 ** -17, from: 15, width: 4, color: '#ffffff'},
  {step: 2 ** -14, from: 11, width: 9, color: '#ffe28a'},
];

/** The place on a square map of the world, from 0 to 1. */
function onWorld({latitude, longitude}: Coordinate) {
  const north = Math.asinh(Math.tan((latitude * Math.PI) / 180)) / Math.PI;
  return {x: (longitude + 180) / 360, y: (1 - north) / 2};
}

/** The names that have room at this zoom, in points from the world's corner. */
function namesAt(zoom: number) {
  const shown: {name: string; x: number; y: number}[] = [];
  for (const place of places) {
    const {x, y} = onWorld(place);
    const at = {name: place.name, x: x * SIDE * 2 ** zoom, y: y * SIDE * 2 ** zoom};
    const isFree = shown.every(
      one => Math.abs(one.x - at.x) > NAME.width || Math.abs(one.y - at.y) > NAME.height,
    );
    if (isFree) shown.push(at);
  }
  return shown;
}

/** A square of the company's town, as a map service draws it. */
export function mapTile(zoom: number, column: number, row: number): string {
  const lines = streets
    .filter(({from}) => zoom >= from)
    .flatMap(({step, width, color}) => {
      const apart = step * SIDE * 2 ** zoom;
      const along = (start: number) => {
        const first = Math.floor(start / apart);
        const count = Math.ceil(SIDE / apart) + 1;
        return Array.from({length: count + 1}, (_, at) => (first + at) * apart - start);
      };
      const across = along(column * SIDE).map(x => `M${x} 0V${SIDE}`);
      const down = along(row * SIDE).map(y => `M0 ${y}H${SIDE}`);
      return `<path d="${[...across, ...down].join('')}" stroke="${color}" stroke-width="${width}"/>`;
    });
  const names = namesAt(zoom).map(
    ({name, x, y}) => `<text x="${x - column * SIDE}" y="${y - row * SIDE}">${name}</text>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}" font-family="sans-serif" font-size="13" text-anchor="middle" fill="#5f6673"><path fill="#eef0ea" d="M0 0h${SIDE}v${SIDE}H0z"/>${lines.join('')}${names.join('')}</svg>`;
}
