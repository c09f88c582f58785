import {installedOr} from './page';

export {complete, installedOr, installedSettings, tellWrong} from './page';

/** Settings with their usual values. An installation can replace each of them. */
export const installable = <Settings extends object>(usual: Settings) =>
  Object.fromEntries(
    Object.entries(usual).map(([name, value]) => [name, installedOr(name, value)]),
  ) as Settings;

/** For all staff. */
export const phoneSettings = installable({
  /**
   * The domain of the app, its back ends and its web pages. The session reaches them as a cookie; without it, only the
   * app's own host.
   */
  cookieDomain: '',
  /** The service that deletes cookies which a script can't see. Without it they outlive the sign-out. */
  cookieStore: '',
  /** The service that finds places by name, and those near a point. */
  placesHost: '',
  /** The address of the map's squares, with `{z}`, `{x}` and `{y}`, and whose they are. Without them the map is a grid. */
  mapTiles: '',
  mapNotice: '',
  /** The service that sends push messages. */
  pushHost: '',
  /** The schemes of the phones' other apps, by their names on Android: `["baidumap:"]`. The app opens no others. */
  installedApps: [] as readonly string[],
  /** Web pages that open in place of other apps, by the apps' schemes. They get the link as `?link=`. */
  appPages: {} as Readonly<Record<string, string>>,
  /** The code with which the opportunity app, tried as a mini-program, signs in as the messenger's user. */
  miniProgramTestCode: '',
});
