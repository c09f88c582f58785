// Stands in for the settings in the page and for the company's paths while the app's own settings and paths are listed.

/** What the app asks for, by the setting of the host. */
export const asked: Record<string, Set<string>> = {};

export const settings: Record<string, {usual: unknown; isForEach: boolean}> = {};

const HOST = 'https://setting.';

export function ask(path: string, host: string) {
  // Some operations name the whole address of another back end, which is in the list already.
  if (host.startsWith(HOST) && path && !path.includes(HOST))
    (asked[host.slice(HOST.length)] ??= new Set()).add(path);
}

export const pageOrigin = 'https://app.example';
export const complete = (value: unknown) => value;
/** Gives each host the name of its setting. */
export function installedOr(name: string, usual: unknown, isForEach = false) {
  settings[name] = {usual, isForEach};
  return typeof usual === 'string' || isForEach ? HOST + name : usual;
}

export const installedSettings = {};
export const tellWrong = () => {};

export const companyRows = [];
export const companyPath = () => undefined;
export function makeFullPath(path: string, host: string) {
  ask(path, host);
  return host + path;
}
