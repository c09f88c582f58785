import {audioFolder} from '@platform/audioRecorder';
import {folders, plainPath} from '@platform/files';
import {pickerFolder} from '@platform/imagePicker';

/** The folders from which a page may upload: what the user has picked or recorded for it, and his pictures. */
export const safeFileDir = [`${pickerFolder}/`, `${folders.pictures}/`, `${audioFolder}/`];

/** The path as whoever opens it will read it. */
function decode(path: string): string | undefined {
  try {
    return decodeURIComponent(path);
  } catch {
    return undefined;
  }
}

export function isSafePath(path: unknown): path is string {
  const decoded = typeof path === 'string' ? decode(path) : undefined;
  if (!decoded || /\.\.[\\/]/.test(decoded)) return false;
  return safeFileDir.some(folder => plainPath(decoded).startsWith(folder));
}
