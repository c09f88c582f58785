import {appSettings} from '@library/common/config';
import http from '@library/common/http';

// Stands ready: no page asks yet whether the phone is in the company's network.

/** For sales. */
const settings = appSettings({
  /** An address that answers only within the company's network. */
  internalNetworkProbe: 'https://intranet.pellumo.example/probe',
});

export const INTERNAL_NETWORK_ENUM = {SUCCESS: 'success', TIMEOUT: 'timeout', FAIL: 'fail'} as const;
export type InternalNetworkResult = (typeof INTERNAL_NETWORK_ENUM)[keyof typeof INTERNAL_NETWORK_ENUM];

/** Asks an address that only the company's network reaches, without the user's session. */
export async function isNorrvikInternalNetwork(timeout = 3000): Promise<InternalNetworkResult> {
  const {SUCCESS, TIMEOUT, FAIL} = INTERNAL_NETWORK_ENUM;
  try {
    await http.get(settings.internalNetworkProbe, {timeout});
    return SUCCESS;
  } catch (error) {
    return http.isAxiosError(error) && error.response ? FAIL : TIMEOUT;
  }
}
