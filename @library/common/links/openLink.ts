import {Linking} from 'react-native';

/** Whether the phone has an app for the address. */
export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Hands the address to whatever app the phone has for it. False: it has none. */
export async function openLink(url: string): Promise<boolean> {
  if (!(await canOpenLink(url))) return false;
  await Linking.openURL(url);
  return true;
}
