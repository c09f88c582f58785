import {curVideoRef} from '@library/components/VideoPlayer';
import {useState} from 'react';
import type {RefreshListProps} from 'vantel';

type Follower = Pick<RefreshListProps<unknown>, 'onViewableItemsChanged' | 'viewabilityConfig'>;

/** Whether a video may go on while these rows are seen: as one of two, or else as the last but one. */
export const mayPlayOn = (rows: readonly string[], playing: string) =>
  rows.length < 2 || (rows.length === 2 && rows.includes(playing)) || rows.at(-2) === playing;

function stopUnseenVideo(rows: readonly string[]) {
  const playing = curVideoRef.get();
  if (playing?.videoId && !mayPlayOn(rows, playing.videoId)) playing.pause();
}

/**
 * Follows the user through a list whose keys are the ids of its cases: which of them have stood at the top. A video
 * that he leaves behind stops.
 */
export function useSeenRows() {
  const [seen, setSeen] = useState<readonly string[]>([]);
  // The list wants the same function all the time.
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
