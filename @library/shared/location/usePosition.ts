import type {LocationData, LocationError} from '@library/common/location';
import {latest} from '@library/core/latest';
import {useEffect, useEffectEvent, useState} from 'react';
import {currentPosition, type PositionRequest} from './currentPosition';

export type Position =
  | {phase: 'locating'}
  | {phase: 'ready'; data: LocationData}
  | {phase: 'failed'; reason: LocationError};

export type PositionOptions = PositionRequest & {
  /** Milliseconds after which the position is searched again, over and over; by default it is searched once. */
  every?: number | undefined;
};

/** The phone's position when the page was opened. It stays until there is a newer one. */
export function usePosition({every, ...request}: PositionOptions = {}) {
  const [position, setPosition] = useState<Position>({phase: 'locating'});
  const [searches] = useState(latest);

  function locate(how?: PositionRequest) {
    const isLatest = searches.start();
    currentPosition({...request, ...how}).then(
      data => isLatest() && setPosition({phase: 'ready', data}),
      (reason: LocationError) =>
        isLatest() && setPosition(known => (known.phase === 'ready' ? known : {phase: 'failed', reason})),
    );
  }

  const look = useEffectEvent(() => locate());
  useEffect(() => {
    look();
    return searches.cancel;
  }, [searches]);
  useEffect(() => {
    if (!every) return undefined;
    look();
    const timer = setInterval(() => look(), every);
    return () => clearInterval(timer);
  }, [every]);

  return {
    ...position,
    /** For a button: searches anew, and asks for the permission again if it was refused. */
    again(how?: Pick<PositionRequest, 'onFailure'>) {
      setPosition(known => (known.phase === 'failed' ? {phase: 'locating'} : known));
      locate({...how, maxAge: 0, requestByUser: true});
    },
  };
}
