import {distanceBetween, type LocationData, type LocationError} from '@library/common/location';
import {latest} from '@library/core/latest';
import {useEffect, useEffectEvent, useState} from 'react';
import {currentPosition, type PositionRequest} from './currentPosition';

export type Position =
  | {phase: 'locating'}
  | {phase: 'ready'; data: LocationData}
  | {phase: 'failed'; reason: LocationError};

export type PositionOptions = PositionRequest & {
  /** Milliseconds after which the position is searched again, over and over; by default it is searched once. */
  every?: number;
};

/** Metres within which a position whose address can't be found has that of the position before. */
const SAME_PLACE = 100;

const withAddress = (data: LocationData, known: Position): LocationData =>
  !data.formattedAddress && known.phase === 'ready' && distanceBetween(known.data, data) <= SAME_PLACE
    ? {...known.data, latitude: data.latitude, longitude: data.longitude}
    : data;

/** The phone's position. It stays until there is a newer one. */
export function usePosition({every, ...request}: PositionOptions = {}): Position & {again: () => void} {
  const [position, setPosition] = useState<Position>({phase: 'locating'});
  const [searches] = useState(latest);

  function locate(options: PositionRequest) {
    const isLatest = searches.start();
    const ready = (data: LocationData) =>
      isLatest() && setPosition(known => ({phase: 'ready', data: withAddress(data, known)}));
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
    return () => clearInterval(timer);
  }, [every]);

  return {
    ...position,
    /** For a button: searches anew, and asks for the permission again if it was refused. */
    again() {
      setPosition(known => (known.phase === 'ready' ? known : {phase: 'locating'}));
      locate({...request, maxAge: 0, requestByUser: true});
    },
  };
}
