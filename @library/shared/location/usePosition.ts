import type {LocationData, LocationError} from '@library/common/location';
import {latest} from '@library/core/latest';
import {useEffect, useEffectEvent, useState} from 'react';
import {currentPosition, type PositionRequest} from './currentPosition';

export type Position =
  | {phase: 'locating'}
  | {phase: 'ready'; data: LocationData}
  | {phase: 'failed'; reason: LocationError};

export type PositionOptions = PositionRequest & {
  /** Looks again after so many milliseconds, as long as there is a number. */
  every?: number;
};

/** Where the user is. A position once known stays until there is a newer one. */
export function usePosition({every, ...request}: PositionOptions = {}): Position & {again: () => void} {
  const [position, setPosition] = useState<Position>({phase: 'locating'});
  const [searches] = useState(latest);

  function locate(options: PositionRequest) {
    const isLatest = searches.start();
    const ready = (data: LocationData) => isLatest() && setPosition({phase: 'ready', data});
    const failed = (reason: LocationError) =>
      isLatest() && setPosition(known => (known.phase === 'ready' ? known : {phase: 'failed', reason}));
    currentPosition(options).then(ready, failed);
  }

  const look = useEffectEvent(() => locate(request));
  /** Nobody has asked for it: a refusal stands, and a failure is no news. */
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
    /** For a press: neither an old answer nor an earlier refusal counts. */
    again() {
      setPosition(known => (known.phase === 'ready' ? known : {phase: 'locating'}));
      locate({...request, maxAge: 0, requestByUser: true});
    },
  };
}
