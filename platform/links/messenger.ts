import {installedSettings} from '../settings';

/**
 * A code for signing in as the messenger's user. Only its mini-programs can get one; here the setting
 * `miniProgramLogin` plays that.
 */
export async function loginInMessenger(): Promise<{code: string}> {
  const code = installedSettings['miniProgramLogin'];
  if (typeof code !== 'string') throw new Error('not in the messenger');
  return {code};
}
