import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {Linking} from 'react-native';
import {APP_LINK_SCHEMES} from '../constants/identity';

/**
 * Handles some links before the usual way. It gives another link to open, `true` if it has opened the link itself, or
 * `undefined` for links that it doesn't know.
 */
export type LinkRule = (link: string) => string | true | undefined;

export const isOwnLink = (link: string) => APP_LINK_SCHEMES.some(scheme => link.startsWith(scheme));

/** Whether the phone has an app for the address. */
export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/**
 * Opens any link. The first rule that knows it decides. Otherwise the app's own links open their page, and others an
 * app of the phone. False if there is none.
 */
export async function openLink(link: string, rules: readonly LinkRule[] = []): Promise<boolean> {
  if (!link) return false;
  let target: string | true | undefined;
  for (const rule of rules) target ??= rule(link);
  if (target === true) return true;

  const url = target ?? link;
  if (isOwnLink(url)) {
    appEventBus.emit(GOTO_SCHEMA, url);
    return true;
  }
  if (!(await canOpenLink(url))) return false;
  return Linking.openURL(url).then(
    () => true,
    () => false,
  );
}
