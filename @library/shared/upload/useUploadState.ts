import {useRef, useState} from 'react';
import {uploadFailedText} from './rules';
import type {Uploads} from './useUploads';

/**
 * The state of a form's uploads: `<ImageGrid {...uploads.events()} />`. Several grids need a name each. A kept form gives
 * its `lack`, so that it can tell what is missing when it comes back.
 */
export function useUploadState(lack?: (pictures: number) => void) {
  const [grids, setGrids] = useState<Readonly<Record<string, Uploads>>>({});
  const newest = useRef(grids);
  const missingIn = (all: typeof grids) =>
    Object.values(all).reduce((sum, {running, failed}) => sum + running + failed, 0);
  const keep = (grid: string, uploads: Uploads) => {
    newest.current = {...newest.current, [grid]: uploads};
    setGrids(newest.current);
    lack?.(missingIn(newest.current));
  };
  const has = (state: keyof Uploads) => Object.values(grids).some(uploads => uploads[state] > 0);
  return {
    events: (grid = '') => ({onUploads: (uploads: Uploads) => keep(grid, uploads)}),
    isRunning: has('running'),
    /** The number of pictures that aren't uploaded yet. */
    missing: missingIn(grids),
    /** Why the form can't be sent: a failed picture would be missing. */
    fault: has('failed') ? uploadFailedText : undefined,
  };
}
export type UploadState = ReturnType<typeof useUploadState>;
