import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {Linking} from 'react-native';
import {APP_LINK_SCHEMES} from '../constants/identity';

/**
 * What a place does with some links before they are opened as always. It gives the link to open instead, or `true`
 * when it has opened it itself; nothing when the link is none of its kind.
 */
export type LinkRule = (link: string) => string | true | undefined;

export const isOwnLink = (link: string) => APP_LINK_SCHEMES.some(scheme => link.startsWith(scheme));

/** Whether the phone has an app for the address. */
export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/**
 * Opens whatever a text from outside leads to: the first rule that knows it decides, the app's own links open their
 * page, and for all others the phone may have an app. False: it has none.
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
  await Linking.openURL(url);
  return true;
}
