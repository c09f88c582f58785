import {distanceBetween, type LocationData, type LocationError} from '@library/common/location';
import {latest} from '@library/core/latest';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {AppState} from 'react-native';
import {currentPosition, type PositionRequest} from './currentPosition';

export type Position =
  /** `hasMoved` if the user may have gone to another place with the page. */
  | {phase: 'locating'; hasMoved?: boolean}
  | {phase: 'ready'; data: LocationData}
  | {phase: 'failed'; reason: LocationError};

export type PositionOptions = PositionRequest & {
  /**
   * Milliseconds after which the position is searched again, over and over; by default it is searched once. When the user
   * comes back to the app after a longer rest, the last one doesn't count any more: he may have gone to another place.
   */
  every?: number;
};

/** Metres around a known address within which a position has it, too, if its own can't be found. */
const SAME_PLACE = 100;

const withAddress = (data: LocationData, known: LocationData | undefined): LocationData =>
  !data.formattedAddress && known && distanceBetween(known, data) <= SAME_PLACE
    ? {...known, latitude: data.latitude, longitude: data.longitude}
    : data;

/** Milliseconds in which a user doesn't go far. He may only have taken a photo or a call. */
const SHORT_REST = 120_000;

/** The phone's position. It stays until there is a newer one. */
export function usePosition({every, ...request}: PositionOptions = {}): Position & {again: () => void} {
  const [position, setPosition] = useState<Position>({phase: 'locating'});
  const [searches] = useState(latest);
  /** The latest position whose address was found. */
  const described = useRef<LocationData>(undefined);
  const foundAt = useRef(0);

  function locate(options: PositionRequest) {
    const isLatest = searches.start();
    const ready = (data: LocationData) => {
      if (!isLatest()) return;
      if (data.formattedAddress) described.current = data;
      foundAt.current = Date.now();
      setPosition({phase: 'ready', data: withAddress(data, described.current)});
    };
    const failed = (reason: LocationError) =>
      isLatest() && setPosition(known => (known.phase === 'ready' ? known : {phase: 'failed', reason}));
    currentPosition(options).then(ready, failed);
  }

  const look = useEffectEvent(() => locate(request));
  /** Searches without the user's wish: no question for the permission, and no word about a failure. */
  const lookAgain = useEffectEvent(() => {
    const {onFailure: _onFailure, ...quietly} = request;
    locate({...quietly, requestByUser: false});
  });
  useEffect(() => {
    look();
    return searches.cancel;
  }, [searches]);
  useEffect(() => {
    if (!every) return undefined;
    lookAgain();
    const timer = setInterval(() => lookAgain(), every);
    const states = AppState.addEventListener('change', state => {
      const age = Date.now() - foundAt.current;
      if (state !== 'active' || age <= every) return;
      if (age > SHORT_REST) setPosition({phase: 'locating', hasMoved: true});
      lookAgain();
    });
    return () => {
      clearInterval(timer);
      states.remove();
    };
  }, [every]);

  return {
    ...position,
    /** For a button: searches anew, and asks for the permission again if it was refused. */
    again() {
      setPosition(known => (known.phase === 'failed' ? {phase: 'locating'} : known));
      locate({...request, maxAge: 0, requestByUser: true});
    },
  };
}

/** Metres around the user within which a place that he has picked still counts. He can pick one within 500. */
const NEARBY = 750;

/** A place that the user has picked, unless he has gone to another one with the form since. */
export function pickedHere<Place extends {latitude?: unknown; longitude?: unknown}>(
  picked: Place | undefined,
  here: Position,
): Place | undefined {
  if (here.phase === 'locating') return here.hasMoved ? undefined : picked;
  if (!picked || here.phase === 'failed') return picked;
  const {latitude, longitude} = picked;
  const metres = distanceBetween(here.data, {latitude: Number(latitude), longitude: Number(longitude)});
  return metres > NEARBY ? undefined : picked;
}
