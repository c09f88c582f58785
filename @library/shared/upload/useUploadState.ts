import {useState} from 'react';
import {uploadFailedText} from './rules';
import type {Uploads} from './useUploads';

/** What the pictures of a form are up to: `<ImageGrid {...uploads.events()} />`, by a name where there are several grids. */
export function useUploadState() {
  const [grids, setGrids] = useState<Readonly<Record<string, Uploads>>>({});
  const has = (state: keyof Uploads) => Object.values(grids).some(uploads => uploads[state] > 0);
  return {
    events: (grid = '') => ({onUploads: (uploads: Uploads) => setGrids(now => ({...now, [grid]: uploads}))}),
    isRunning: has('running'),
    /** Why the form isn't sent: a failed picture would be missing. */
    fault: has('failed') ? uploadFailedText : undefined,
  };
}
export type UploadState = ReturnType<typeof useUploadState>;
