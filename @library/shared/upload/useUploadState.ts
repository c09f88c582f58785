import {useState} from 'react';
import {uploadFailedText} from './rules';

/** What the pictures of a form are up to: `<ImageGrid {...uploads.events} />`. */
export function useUploadState() {
  const [running, onUploading] = useState(0);
  const [failed, onFailed] = useState(0);
  return {
    events: {onUploading, onFailed},
    isRunning: running > 0,
    /** Why the form isn't sent: a failed picture would be missing. */
    fault: failed > 0 ? uploadFailedText : undefined,
  };
}
