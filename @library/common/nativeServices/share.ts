import {getCurrentPageId, VeskCollector} from '@library/common/analytics';
import {withoutSession} from '@library/common/security/makerUrl';
import {Share as phone, type ShareOptions} from '@platform/share';

export type {ShareOptions} from '@platform/share';

const isText = (value: unknown): value is string => typeof value === 'string';

export const Share = {
  /** Passes the content to another app, and doesn't wait for the user to finish there. */
  share(options: ShareOptions) {
    const {mode, type, title, text, url, miniAppPath} = options;
    // Removes the session from addresses, which a web page may have got.
    const sent = Object.entries({title, text, url, miniAppPath}).flatMap(([name, value]) =>
      isText(value) ? [[name, withoutSession(value)]] : [],
    );
    phone.share({...options, ...Object.fromEntries(sent)});
    VeskCollector.collectEvent('func_operation', {
      params: {
        source: '端能力',
        func_type: '分享',
        ext_info: {mode, type, title, text},
        current_page_id: getCurrentPageId(),
      },
    });
  },
};
