import {openLink} from '@library/common/links/openLink';

type Callbacks = {
  success?: (result: unknown) => void;
  error?: (error: unknown) => void;
  /**
   * Called after `success` and `fail` with the result or the error, and without an argument if the phone can't open
   * such links.
   */
  complete?: (outcome?: unknown) => void;
};

async function openAndTell(url: string, {success, error, complete}: Callbacks) {
  let isOpen: boolean;
  try {
    isOpen = await openLink(url);
  } catch (failure) {
    error?.(failure);
    complete?.(failure);
    return;
  }
  if (isOpen) {
    success?.(true);
    complete?.(true);
  } else {
    error?.(new Error(`Can not handle url: ${url}`));
    complete?.();
  }
}

export function CallPhone(number: string, options: Callbacks & {prompt?: boolean} = {}) {
  if (typeof number !== 'string') {
    console.warn('the phone number must be a String value');
    return;
  }
  if (options.prompt !== undefined && typeof options.prompt !== 'boolean') {
    console.warn('the prompt params must be a Boolean Value');
  }
  void openAndTell(`tel:${number}`, options);
}

export function SMS(number: string, body = '', callbacks: Callbacks = {}) {
  if (typeof number !== 'string') {
    console.log('the phone number must be provided as a String value');
    return;
  }
  void openAndTell(`sms:${number}?body=${encodeURIComponent(body)}`, callbacks);
}
