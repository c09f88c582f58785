import {distanceBetween, type LocationData, type LocationError} from '@library/common/location';
import {latest} from '@library/core/latest';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {currentPosition, type PositionRequest} from './currentPosition';
import {watchReturns} from './watchReturns';

export type Position =
  | {phase: 'locating'}
  | {phase: 'ready'; data: LocationData}
  | {phase: 'failed'; reason: LocationError};

/** A page's position, which is searched again. */
export type Located = Position & {
  /** How often the user has come back after a rest in which he may have gone to another place. */
  rests: number;
  /** For a button: searches anew, and asks for the permission again if it was refused. */
  again: () => void;
};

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

/** The phone's position. It stays until there is a newer one. */
export function usePosition({every, ...request}: PositionOptions = {}): Located {
  const [position, setPosition] = useState<Position>({phase: 'locating'});
  const [rests, setRests] = useState(0);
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
    const stopWatching = watchReturns(mayHaveMoved => {
      if (Date.now() - foundAt.current <= every) return;
      if (mayHaveMoved) {
        setPosition({phase: 'locating'});
        setRests(before => before + 1);
      }
      lookAgain();
    });
    return () => {
      clearInterval(timer);
      stopWatching();
    };
  }, [every]);

  return {
    ...position,
    rests,
    again() {
      setPosition(known => (known.phase === 'failed' ? {phase: 'locating'} : known));
      locate({...request, maxAge: 0, requestByUser: true});
    },
  };
}

/** Metres around the user within which a place that he has picked still counts. He can pick one within 500. */
const NEARBY = 750;

/** A place that the user has picked, unless he may have gone to another one with the form since. */
export function usePickedHere<Place extends {latitude?: unknown; longitude?: unknown}>(
  picked: Place | undefined,
  here: Located,
): Place | undefined {
  const [last, setLast] = useState({rests: here.rests, picked: undefined as Place | undefined});
  if (last.rests !== here.rests) setLast({rests: here.rests, picked});
  // Until the phone knows where the user is after a rest, only what he has picked since then counts.
  if (here.phase !== 'ready') return picked === last.picked ? undefined : picked;
  if (!picked) return undefined;
  const {latitude, longitude} = picked;
  const metres = distanceBetween(here.data, {latitude: Number(latitude), longitude: Number(longitude)});
  return metres > NEARBY ? undefined : picked;
}
