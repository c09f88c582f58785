import {phoneSettings} from './settings';

/**
 * A code for signing in as the messenger's user. Only its mini-programs can get one; here the setting
 * `miniProgramTestCode` plays that. The app's own sign-in opens the messenger by a link instead.
 */
export async function loginInMessenger(): Promise<{code: string}> {
  const {miniProgramTestCode: code} = phoneSettings;
  if (!code) throw new Error('not in the messenger');
  return {code};
}
