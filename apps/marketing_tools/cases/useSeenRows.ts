import {curVideoRef} from '@library/components/VideoPlayer';
import {useState} from 'react';
import type {RefreshListProps} from 'vantel';

type Follower = Pick<RefreshListProps<unknown>, 'onViewableItemsChanged' | 'viewabilityConfig'>;

/** Whether a video goes on while these rows are visible: it must be one of two, or the last but one. */
export const mayPlayOn = (rows: readonly string[], playing: string) =>
  rows.length < 2 || (rows.length === 2 && rows.includes(playing)) || rows.at(-2) === playing;

function stopUnseenVideo(rows: readonly string[]) {
  const playing = curVideoRef.get();
  if (playing?.videoId && !mayPlayOn(rows, playing.videoId)) playing.pause();
}

/**
 * Remembers which cases of a list have been at its top, and stops a video that scrolls out of sight. The rows' keys
 * must be the cases' ids.
 */
export function useSeenRows() {
  const [seen, setSeen] = useState<readonly string[]>([]);
  // The list doesn't allow this function to change.
  const [follower] = useState<Follower>(() => ({
    viewabilityConfig: {itemVisiblePercentThreshold: 32},
    onViewableItemsChanged({viewableItems}) {
      const rows = viewableItems.map(({key}) => key);
      const [top] = rows;
      if (top === undefined) return;
      setSeen(before => (before.includes(top) ? before : [...before, top]));
      stopUnseenVideo(rows);
    },
  }));
  return {seen, follower};
}
