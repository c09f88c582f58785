import {getCurrentPageId, VeskCollector} from '@library/common/analytics';
import {withoutSession} from '@library/common/security/makerUrl';
import {Share as phone, type ShareOptions} from '@platform/share';

export type {ShareOptions} from '@platform/share';

/** A web page may have got the session in its address, and may give anything in place of a text. */
const clean = (value: string | undefined) => (typeof value === 'string' ? withoutSession(value) : value);

export const Share = {
  /** Passes the content to another app, and doesn't wait for the user to finish there. */
  share(options: ShareOptions) {
    const {mode, type, url, miniAppPath} = options;
    const words = {title: clean(options.title), text: clean(options.text)};
    phone.share({...options, ...words, url: clean(url), miniAppPath: clean(miniAppPath)});
    VeskCollector.collectEvent('func_operation', {
      params: {
        source: '端能力',
        func_type: '分享',
        ext_info: {mode, type, ...words},
        current_page_id: getCurrentPageId(),
      },
    });
  },
};
