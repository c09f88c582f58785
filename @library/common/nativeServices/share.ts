import {getCurrentPageId, VeskCollector} from '@library/common/analytics';
import {Share as phone, type ShareOptions} from '@platform/share';

export type {ShareOptions} from '@platform/share';

export const Share = {
  /** Hands the content to the channel and doesn't wait for what the user does with it. */
  share(options: ShareOptions) {
    phone.share(options);
    const {mode, type, title, text} = options;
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
