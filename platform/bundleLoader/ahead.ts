import {fetchFiles} from '../modules';
import {savesData} from '../network';
import {folderOf, knownBundles} from './catalog';
import {arrivedUpdate} from './hotUpdates';

/**
 * Fetches all files of a built-in app without running it, so that its pages open at once. One after the other: the user
 * may open something in between. Where that fails, or the phone saves data, they come when they are needed.
 */
export async function fetchAhead(name: string) {
  if (savesData()) return;
  const {builtin, hot} = await knownBundles();
  const copy = Object.hasOwn(builtin, name) ? builtin[name] : undefined;
  // Of a hot update that has arrived all files are there.
  if (!copy || (await arrivedUpdate(hot[name], copy))) return;
  const folder = folderOf(copy).href;
  const answer = await fetch(new URL('files.json', folder), {cache: 'no-cache'});
  if (!answer.ok) return;
  const files: readonly string[] = await answer.json();
  for (const file of files) await fetchFiles([file], folder);
}
