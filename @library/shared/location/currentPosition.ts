import {
  GeoManager,
  type LocationData,
  type LocationError,
  type LocationOptions,
} from '@library/common/location';
import {onUserReset} from '@library/core/userReset';

export type PositionRequest = LocationOptions & {
  /** Milliseconds for which the last answer is good, a failure too: with 0 the phone looks anew. */
  maxAge?: number;
  /** Hears of each failed search once, however many wait for it. */
  onFailure?: (reason: LocationError) => void;
};

type Search = {startedAt: number; isByUser: boolean; isRunning: boolean; answer: Promise<LocationData>};

let newest: Search | undefined;
onUserReset(() => {
  newest = undefined;
});

const search = (options: LocationOptions) =>
  new Promise<LocationData>((resolve, reject) => {
    GeoManager.fetchLocation(({data, error}, reason = error) => {
      if (data && !reason) resolve(data);
      else reject(reason ?? {});
    }, options);
  });

/** Where the phone is. Whoever asks while it is looking waits for the same answer. */
export function currentPosition({maxAge = 0, onFailure, ...options}: PositionRequest = {}) {
  const startedAt = Date.now();
  const isByUser = options.requestByUser ?? false;
  if (newest) {
    // Only for the user himself the system's question is asked again after a refusal.
    const canWait = newest.isRunning && (newest.isByUser || !isByUser);
    if (canWait || (!newest.isRunning && maxAge > 0 && startedAt - newest.startedAt <= maxAge)) {
      return newest.answer;
    }
  }
  const own: Search = {startedAt, isByUser, isRunning: true, answer: search(options)};
  newest = own;
  own.answer.then(
    () => (own.isRunning = false),
    (reason: LocationError) => {
      own.isRunning = false;
      onFailure?.(reason);
    },
  );
  return own.answer;
}
