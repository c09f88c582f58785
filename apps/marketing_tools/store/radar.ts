import type {Id} from '@library/core/id';
import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {VisitorTrack} from '../tracks/types';

export type Radar = {
  /** The feed as it was last shown: it is there at once when the user comes back. */
  readonly trackList: readonly VisitorTrack[];
  /** Unknown until it was counted. */
  readonly unReadCount: number | null;
  /** How many tracks have come since the feed was last pulled. */
  readonly newMessageCount: number;
};

const initial: Radar = {trackList: [], unReadCount: null, newMessageCount: 0};

const field = fieldsOf<Radar>();

export const {actions: RadarActions, reducer: radar} = reducerMirror(
  ['receiveTrackList', 'receiveUnreadCount', 'receiveTrackRead', 'receiveReadFailure', 'updateMessageCount'],
  'Radar',
  types => ({
    [types.receiveTrackList]: field('trackList'),
    /** What the count has risen by is new. The first one is the base line. */
    [types.receiveUnreadCount]: (state: Radar, {payload: count}: Action<number>) => ({
      ...state,
      unReadCount: count,
      newMessageCount: state.newMessageCount + Math.max(count - (state.unReadCount ?? count), 0),
    }),
    [types.receiveTrackRead]: (state: Radar, {payload: actionId}: Action<Id>) => ({
      ...state,
      unReadCount: state.unReadCount && state.unReadCount - 1,
      trackList: state.trackList.map(track =>
        track.actionId === actionId ? {...track, haveRead: true} : track,
      ),
    }),
    /** The back end goes on counting the track: that makes it no new one. */
    [types.receiveReadFailure]: (state: Radar) => ({
      ...state,
      unReadCount: state.unReadCount === null ? null : state.unReadCount + 1,
    }),
    [types.updateMessageCount]: field('newMessageCount'),
  }),
  initial,
);
