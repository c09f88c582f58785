import type {GridLayer, Map as LeafletMap, Point} from 'leaflet';
import {distanceBetween} from './distance';
import {findPlaces} from './places';

type Leaflet = typeof import('./leaflet');

const LINES = 4;

/** A grid of streets, for companies without a map service and for tiles that don't come. */
export function createGrid({GridLayer: Layer}: Leaflet, maxZoom: number): GridLayer {
  const grid = new Layer({maxZoom});
  (grid as GridLayer & {createTile(): HTMLElement}).createTile = () => {
    const tile = document.createElement('canvas');
    const {x: side} = grid.getTileSize();
    tile.width = side;
    tile.height = side;
    const brush = tile.getContext('2d');
    if (!brush) return tile;
    brush.fillStyle = '#f2f1ec';
    brush.fillRect(0, 0, side, side);
    for (let line = 0; line < LINES; line += 1) {
      const at = (line * side) / LINES;
      const width = line === 0 ? 8 : 3;
      brush.fillStyle = '#ffffff';
      brush.fillRect(at, 0, width, side);
      brush.fillRect(0, at, side, width);
    }
    return tile;
  };
  return grid;
}

const MOST_NAMES = 40;
/** The room that a name needs, in points. */
const NAME = {width: 60, height: 16};

/** Writes the names of the places in view onto the map, and updates them when it is moved. */
export function showPlaceNames({divIcon, layerGroup, marker}: Leaflet, map: LeafletMap) {
  const names = layerGroup().addTo(map);
  let latest = 0;
  async function refresh() {
    latest += 1;
    const own = latest;
    const {lat: latitude, lng: longitude} = map.getCenter();
    const corner = map.getBounds().getNorthEast();
    const radius = distanceBetween({latitude, longitude}, {latitude: corner.lat, longitude: corner.lng});
    const {places} = await findPlaces({latitude, longitude, radius, size: MOST_NAMES});
    if (own !== latest) return;
    names.clearLayers();
    const taken: Point[] = [];
    for (const place of places) {
      const at = map.latLngToContainerPoint([place.latitude, place.longitude]);
      const isTaken = taken.some(
        ({x, y}) => Math.abs(x - at.x) < NAME.width && Math.abs(y - at.y) < NAME.height,
      );
      if (isTaken) continue;
      taken.push(at);
      const label = Object.assign(document.createElement('span'), {textContent: place.name});
      label.style.cssText = 'font-size:10px;color:#8a8f98;white-space:nowrap;pointer-events:none';
      const icon = divIcon({html: label, className: '', iconSize: [0, 0]});
      marker([place.latitude, place.longitude], {icon, interactive: false, keyboard: false}).addTo(names);
    }
  }
  // Without the names the map still works.
  const follow = () => void refresh().catch(() => {});
  map.on('moveend', follow);
  follow();
}
