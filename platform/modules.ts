// Some browsers remember a module that failed to load, and no import tells that its file has made room for a newer
// release. So the files of a module are fetched first, which may be tried again, and imported only when all are there.

import {mayRestart, NewerRelease} from './release';

const LONGEST_WAIT = 60_000;

const fetches = new Map<string, Promise<void>>();

async function fetchAnew(url: string) {
  const answer = await fetch(url, {signal: AbortSignal.timeout(LONGEST_WAIT)});
  if (answer.status === 404 && mayRestart()) throw new NewerRelease(`${new URL(url).pathname} is gone`);
  if (!answer.ok) throw new Error(`${new URL(url).pathname} can't be read (${answer.status})`);
  // Only what was read to its end is kept for the import.
  await answer.arrayBuffer();
}

function addStyles(url: string): Promise<void> {
  const link = Object.assign(document.createElement('link'), {rel: 'stylesheet', href: url});
  return new Promise((resolve, reject) => {
    link.addEventListener('load', () => resolve());
    link.addEventListener('error', () => {
      link.remove();
      reject(new Error(`${new URL(url).pathname} can't be read`));
    });
    document.head.append(link);
  });
}

function fetchFile(url: string): Promise<void> {
  let work = fetches.get(url);
  if (!work) {
    work = url.endsWith('.css') ? addStyles(url) : fetchAnew(url);
    fetches.set(url, work);
    work.catch(() => fetches.delete(url));
  }
  return work;
}

/** The files that each module needs which the host shares, beside those of the start. The build writes them down. */
function readNeeds(): Readonly<Record<string, readonly string[]>> {
  return JSON.parse(document.getElementById('shared-needs')?.textContent || '{}');
}
let needs: ReturnType<typeof readNeeds> | undefined;

const isFile = (name: string) => /^(\.*\/|https?:)/.test(name);

function filesOf(name: string, base: string): string[] {
  needs ??= readNeeds();
  const files = isFile(name) ? [name] : (needs[name] ?? []);
  return files.map(file => new URL(file, base).href);
}

/** Fetches files, and the shared modules that they name, all side by side. */
export async function fetchFiles(names: readonly string[], base: string) {
  const urls = new Set(names.flatMap(name => filesOf(name, base)));
  await Promise.all([...urls].map(fetchFile));
}

/** Imports the first of these files; the others are those that it needs. */
export async function loadModule(names: readonly string[], base: string): Promise<any> {
  await fetchFiles(names, base);
  return import(/* @vite-ignore */ new URL(names[0] ?? '', base).href);
}

// The build makes this of every import that waits for its moment, in the host and in the micro-apps.
Object.assign(globalThis, {loadModule});
