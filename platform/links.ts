// The phone's link opener. The app's own schemes come back to it as "url" events; of all others only
// those open that can't run anything in the app's place.
import {ask} from './alert';
import {openAppSettings} from './appSettings';
import {installedSettings} from './settings';
import {isSecondTap} from './touch';

type UrlListener = (event: {url: string}) => void;

const OWN_SCHEMES = ['pordex3711:', 'pordex1478:'];
const WEB_SCHEMES = ['http:', 'https:'];
const CALL_SCHEMES = ['tel:', 'sms:', 'mailto:'];

/** Of the other apps on the phone, which no browser tells of. */
const installed = installedSettings['installedApps'];
const APP_SCHEMES: readonly string[] = Array.isArray(installed) ? installed : [];

/** Other apps that a web page plays, by their scheme: it gets the link as `?link=`. */
const appPages = new Map(
  Object.entries(Object(installedSettings['appPages'])).map(([scheme, page]) => [scheme, String(page)]),
);

const listeners = new Set<UrlListener>();

const schemeOf = (url: string) => /^[a-z][a-z0-9+.-]*:/i.exec(url.trim())?.[0].toLowerCase() ?? '';

let latest = {url: '', at: 0};

/** Some browsers open a window only at the user's touch: they let him touch once more. */
function openWindow(url: string) {
  // On a phone the other app would already lie below the finger.
  const isOpening = url === latest.url && isSecondTap(latest.at);
  latest = {url, at: performance.now()};
  if (isOpening) return;
  const opened = open(url, '_blank');
  if (opened) opened.opener = null;
  else {
    const openAtTouch = () => void open(url, '_blank', 'noopener');
    ask({message: '浏览器阻止了新页面', buttons: [{text: '取消'}, {text: '打开', onPress: openAtTouch}]});
  }
}

function takeInitialLink(): string | null {
  const address = new URL(location.href);
  const link = address.searchParams.get('link');
  if (link === null) return null;
  // Taken out of the address, or a reload would open it again.
  address.searchParams.delete('link');
  history.replaceState(history.state, '', address);
  return link;
}

const initialLink = takeInitialLink();

export const Linking = {
  /** The link that started the app: `/?link=…`. */
  getInitialURL: async () => initialLink,
  canOpenURL: async (url: string) =>
    [...OWN_SCHEMES, ...WEB_SCHEMES, ...CALL_SCHEMES, ...APP_SCHEMES, ...appPages.keys()].includes(
      schemeOf(url),
    ),
  async openURL(url: string) {
    const scheme = schemeOf(url);
    const page = appPages.get(scheme);
    if (OWN_SCHEMES.includes(scheme)) listeners.forEach(listener => listener({url}));
    else if (WEB_SCHEMES.includes(scheme)) openWindow(url);
    else if (page) openWindow(`${page}?link=${encodeURIComponent(url)}`);
    else if ([...CALL_SCHEMES, ...APP_SCHEMES].includes(scheme)) location.assign(url);
    else throw new Error(`No app opens "${scheme || 'an address without a scheme'}"`);
  },
  /** The app's page in the phone's settings, which a browser opens for nobody but the user. */
  openSettings: openAppSettings,
  addEventListener(_name: 'url', listener: UrlListener) {
    listeners.add(listener);
    return {remove: () => listeners.delete(listener)};
  },
};
