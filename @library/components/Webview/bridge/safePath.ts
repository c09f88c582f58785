import {audioFolder} from '@platform/media/audioRecorder';
import {folders, plainPath} from '@platform/files';
import {pickerFolder} from '@platform/imagePicker';

/**
 * The folders from which web pages can upload files: those that the user has picked or recorded for them, and his
 * pictures.
 */
export const safeFileDir = [`${pickerFolder}/`, `${folders.pictures}/`, `${audioFolder}/`];

/**
 * The path to which this one really leads. `URL` removes tabs and line breaks, which could hide a "..", before it
 * follows that.
 */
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
