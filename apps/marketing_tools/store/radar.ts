import type {Id} from '@library/core/id';
import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {VisitorTrack} from '../tracks/types';

export type Radar = {
  /** The feed as it was last shown, so that it is there at once the next time. */
  readonly trackList: readonly VisitorTrack[];
  /** Null until the unread tracks are counted. */
  readonly unReadCount: number | null;
  /** The number of new tracks since the feed was last loaded. */
  readonly newMessageCount: number;
};

const initial: Radar = {trackList: [], unReadCount: null, newMessageCount: 0};

const field = fieldsOf<Radar>();

export const {actions: RadarActions, reducer: radar} = reducerMirror(
  ['receiveTrackList', 'startCount', 'receiveUnreadCount', 'receiveTrackRead', 'updateMessageCount'],
  'Radar',
  types => ({
    [types.receiveTrackList]: field('trackList'),
    [types.startCount]: (state: Radar) => ({...state, unReadCount: null}),
    /** New tracks are those by which the count has risen since the first one. */
    [types.receiveUnreadCount]: (state: Radar, {payload: count}: Action<number>) => ({
      ...state,
      unReadCount: count,
      newMessageCount: state.newMessageCount + Math.max(count - (state.unReadCount ?? count), 0),
    }),
    [types.receiveTrackRead]: (state: Radar, {payload: actionId}: Action<Id>) => ({
      ...state,
      trackList: state.trackList.map(track =>
        track.actionId === actionId ? {...track, haveRead: true} : track,
      ),
    }),
    [types.updateMessageCount]: field('newMessageCount'),
  }),
  initial,
);
