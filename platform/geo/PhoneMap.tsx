import type {Map as LeafletMap} from 'leaflet';
import {createContext, type ReactNode, useContext, useEffect, useRef, useState} from 'react';
import {createPortal} from 'react-dom';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {prefersStillness} from '../motion/reducedMotion';
import type {Coordinate} from './distance';
import {createGrid, showPlaceNames} from './grid';
import {findPosition} from './location';
import {phoneSettings} from '../settings';
import {elementOf} from '../dom/webStyle';

type Leaflet = typeof import('./leaflet');
type Ground = {leaflet: Leaflet; map: LeafletMap};

export type PhoneMapProps = {
  style?: StyleProp<ViewStyle>;
  /** Has no effect: there is only one kind of map. */
  mapType?: 'standard' | 'satellite' | 'navigation' | 'night' | 'bus';
  coordinate?: Coordinate;
  zoomLevel?: number;
  maxZoomLevel?: number;
  showsScale?: boolean;
  showsLocationButton?: boolean;
  showsZoomControls?: boolean;
  /** Has no effect: the map can't be turned. */
  showsCompass?: boolean;
  children?: ReactNode;
};

const GroundContext = createContext<Ground | undefined>(undefined);

const NOWHERE: Coordinate = {latitude: 0, longitude: 0};
const USUAL_ZOOM = 14.5;
/** Pages ask for more, but nobody finds his way any nearer. */
const NEAREST_ZOOM = 20;
/** Map services draw no tiles beyond this one: their last ones are magnified. */
const LAST_TILES = 18;

const pointOf = ({latitude, longitude}: Coordinate): [number, number] => [latitude, longitude];

function addLocationButton({leaflet, map}: Ground) {
  const Button = leaflet.Control.extend({
    onAdd() {
      const bar = leaflet.DomUtil.create('div', 'leaflet-bar');
      const button = leaflet.DomUtil.create('a', '', bar);
      Object.assign(button, {href: '#', role: 'button', textContent: '◎', ariaLabel: '我的位置'});
      leaflet.DomEvent.disableClickPropagation(bar);
      button.addEventListener('click', event => {
        event.preventDefault();
        // If the position can't be found, the map stays where it is.
        findPosition().then(
          position => map.panTo(pointOf(position)),
          () => {},
        );
      });
      return bar;
    },
  });
  new Button({position: 'bottomright'}).addTo(map);
}

/** The map of the company's map service. Where one of its tiles doesn't come, the grid below shows. */
function addGround(leaflet: Leaflet, map: LeafletMap) {
  const maxZoom = map.getMaxZoom();
  createGrid(leaflet, maxZoom).addTo(map);
  const {mapTiles: tiles, mapNotice: attribution} = phoneSettings;
  if (!tiles) return showPlaceNames(leaflet, map);
  leaflet.tileLayer(tiles, {maxZoom, maxNativeZoom: LAST_TILES, attribution}).addTo(map);
  leaflet.control.attribution({prefix: false}).addTo(map);
}

function createMap(leaflet: Leaflet, element: HTMLElement, props: PhoneMapProps): LeafletMap {
  const {coordinate = NOWHERE, zoomLevel = USUAL_ZOOM, maxZoomLevel = NEAREST_ZOOM} = props;
  const isAlive = !prefersStillness();
  const map = leaflet.map(element, {
    attributionControl: false,
    zoomControl: false,
    zoomSnap: 0.5,
    maxZoom: Math.min(maxZoomLevel, NEAREST_ZOOM),
    zoomAnimation: isAlive,
    fadeAnimation: isAlive,
    markerZoomAnimation: isAlive,
  });
  map.setView(pointOf(coordinate), zoomLevel);
  addGround(leaflet, map);
  if (props.showsScale) leaflet.control.scale({imperial: false}).addTo(map);
  if (props.showsZoomControls) leaflet.control.zoom({position: 'bottomright'}).addTo(map);
  if (props.showsLocationButton) addLocationButton({leaflet, map});
  return map;
}

/** A map for GCJ-02 coordinates. Later changes of the props have no effect, except for `coordinate` and `zoomLevel`. */
export function PhoneMap(props: PhoneMapProps) {
  const {style, coordinate = NOWHERE, zoomLevel = USUAL_ZOOM, children} = props;
  const place = useRef<View>(null);
  const first = useRef(props);
  const [ground, setGround] = useState<Ground>();
  const {latitude, longitude} = coordinate;

  useEffect(() => {
    let map: LeafletMap | undefined;
    let isGone = false;
    async function lay() {
      const leaflet = await import('./leaflet');
      if (isGone) return;
      map = createMap(leaflet, elementOf(place.current), first.current);
      setGround({leaflet, map});
    }
    void lay();
    return () => {
      isGone = true;
      map?.remove();
    };
  }, []);

  useEffect(() => {
    ground?.map.setView([latitude, longitude], zoomLevel, {animate: false});
  }, [ground, latitude, longitude, zoomLevel]);

  return (
    <View style={[styles.map, style]}>
      <View ref={place} style={StyleSheet.absoluteFill} />
      {ground && <GroundContext value={ground}>{children}</GroundContext>}
    </View>
  );
}

function useGround(): Ground {
  const ground = useContext(GroundContext);
  if (!ground) throw new Error('Markers and circles stand on a map');
  return ground;
}

function createMarker({divIcon, marker}: Leaflet) {
  const [face, window] = [document.createElement('div'), document.createElement('div')];
  // The lower edge's middle stands on the point, whatever the marker's size.
  face.style.cssText = 'position:absolute;transform:translate(-50%,-100%)';
  return {
    marker: marker([0, 0], {icon: divIcon({html: face, className: '', iconSize: [0, 0]})}),
    face,
    window,
  };
}

export type MapMarkerProps = {
  coordinate: Coordinate;
  title?: string;
  icon?: () => ReactNode;
  draggable?: boolean;
  /** Shows the info window from the start. */
  active?: boolean;
  clickDisabled?: boolean;
  /** Replaces the title in the info window. */
  children?: ReactNode;
};

export function MapMarker({
  coordinate,
  title,
  icon,
  draggable,
  active,
  clickDisabled,
  children,
}: MapMarkerProps) {
  const {leaflet, map} = useGround();
  const [{marker, face, window}] = useState(() => createMarker(leaflet));
  const {latitude, longitude} = coordinate;
  const hasWindow = !!title || !!children;

  useEffect(() => void marker.setLatLng([latitude, longitude]), [marker, latitude, longitude]);
  useEffect(() => {
    marker.addTo(map);
    return () => void marker.remove();
  }, [marker, map]);
  useEffect(() => {
    if (draggable) marker.dragging?.enable();
    else marker.dragging?.disable();
  }, [marker, draggable]);
  useEffect(() => {
    if (!hasWindow) return undefined;
    if (title) marker.getElement()?.setAttribute('aria-label', title);
    marker.bindPopup(window, {closeButton: false, offset: [0, -32], autoPan: false});
    if (clickDisabled) marker.off('click');
    if (active) marker.openPopup();
    return () => void marker.unbindPopup();
  }, [marker, window, hasWindow, title, clickDisabled, active]);

  return (
    <>
      {createPortal(icon ? icon() : <View style={styles.pin} />, face)}
      {createPortal(children ?? <span>{title}</span>, window)}
    </>
  );
}

export type MapCircleProps = {
  coordinate: Coordinate;
  /** In metres. */
  radius: number;
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
};

export function MapCircle({coordinate, radius, fillColor, strokeColor, strokeWidth}: MapCircleProps) {
  const {leaflet, map} = useGround();
  const {latitude, longitude} = coordinate;
  useEffect(() => {
    const looks = {fillColor, color: strokeColor, weight: strokeWidth, fillOpacity: 1, interactive: false};
    const circle = leaflet.circle([latitude, longitude], {radius, ...looks}).addTo(map);
    return () => void circle.remove();
  }, [leaflet, map, latitude, longitude, radius, fillColor, strokeColor, strokeWidth]);
  return null;
}

const styles = StyleSheet.create({
  map: {overflow: 'hidden', zIndex: 0},
  pin: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 3,
    borderColor: '#fff',
    backgroundColor: '#4c2ffb',
  },
});
