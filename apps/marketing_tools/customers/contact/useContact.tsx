/*
 * Leads from a customer to a message or a call through up to two sheets. `contact` stores the
 * customer, which brings up the ways. WeChat goes straight on to `writeInWechat`, while SMS and
 * call put the phones into `reach`, which brings up the numbers. The phones are handed over
 * because closing the first sheet clears `customer`.
 */
import {CallPhone, SMS} from '@library/common/nativeServices';
import {useCallback, useState} from 'react';
import {CLICK_MESSAGE, CLICK_PHONE_CALL, CLICK_WECHAT} from '../../analytics/radarEvents';
import {isExternal} from '../../card/model';
import {useContactTexts} from '../../store/customers';
import {MESSAGE_SHARE, WECHAT_SHARE} from '../../tracks/vocabulary';
import type {ContactInfo} from '../types';
import {ContactActionSheet, type ContactActions} from './ContactActionSheet';
import {useWechat} from './useWechat';

export type Contacted = {
  /** The name by which WeChat finds the customer. */
  name: string | undefined;
  /**
   * Null, missing and empty all leave WeChat as the only way.
   */
  phones?: readonly ContactInfo[] | null | undefined;
  /** Reports the choice: one of `CLICK_WECHAT`, `CLICK_MESSAGE` and `CLICK_PHONE_CALL`. */
  onChosen?: (kind: string) => void;
};

/**
 * Asks how to contact a customer, and does so. Draw `contactSheets` on the page, and load the texts for messages with
 * `prepareContact`.
 */
export function useContact() {
  const {writeInWechat, wechatPanel} = useWechat();
  const [customer, setCustomer] = useState<Contacted>();
  const [reach, setReach] = useState<{by: 'message' | 'call'; phones: readonly ContactInfo[]}>();
  // True while either sheet is up, since the SMS is sent from the second one.
  const {messageShareContent} = useContactTexts(!!customer || !!reach);
  const contact = useCallback((next: Contacted) => setCustomer(next), []);

  const phones = customer?.phones ?? [];
  // An external user gets no phone choices, however many numbers there are.
  const canPhone = !isExternal() && phones.length > 0;
  const choices: ContactActions | undefined = customer && {
    title: canPhone ? '您可以通过以下方式联系客户' : '',
    options: canPhone ? [WECHAT_SHARE, MESSAGE_SHARE, '拨打电话'] : [WECHAT_SHARE],
    onPress(choice) {
      if (choice === WECHAT_SHARE) {
        customer.onChosen?.(CLICK_WECHAT);
        // Not awaited: it pauses for seconds, and the sheet should close at once.
        void writeInWechat(customer.name ?? '');
        return;
      }
      // Whatever is neither WeChat nor the message counts as a call, so a further option would
      // need its own branch.
      const isMessage = choice === MESSAGE_SHARE;
      customer.onChosen?.(isMessage ? CLICK_MESSAGE : CLICK_PHONE_CALL);
      setReach({by: isMessage ? 'message' : 'call', phones});
    },
  };
  const numbers: ContactActions | undefined = reach && {
    title: '选择手机号',
    options: reach.phones.map(({phone}) => `+86 ${phone}`),
    // `number` is the option's whole text, so 13800010002 goes out as '+86 13800010002'.
    onPress: number => (reach.by === 'message' ? SMS(number, messageShareContent) : CallPhone(number)),
  };

  const contactSheets = (
    <>
      <ContactActionSheet actions={choices} onClose={() => setCustomer(undefined)} />
      <ContactActionSheet actions={numbers} onClose={() => setReach(undefined)} />
      {wechatPanel}
    </>
  );
  return {contact, contactSheets};
}
