import {audioFolder} from '@platform/audioRecorder';
import {folders, plainPath} from '@platform/files';
import {pickerFolder} from '@platform/imagePicker';

/** The folders from which a page may upload: what the user has picked or recorded for it, and his pictures. */
export const safeFileDir = [`${pickerFolder}/`, `${folders.pictures}/`, `${audioFolder}/`];

/** Where a path leads whoever opens it: tabs and line breaks are left out before steps upwards are looked for. */
function resolve(path: string): string | undefined {
  try {
    return new URL(plainPath(path), 'http://phone').pathname;
  } catch {
    return undefined;
  }
}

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
  return safeFileDir.some(folder => resolve(decoded)?.startsWith(folder));
}
