import {Share as phone, type ShareOptions} from '@platform/share';

export type {ShareOptions} from '@platform/share';

export const Share = {
  ...phone,
  share(options: ShareOptions) {
    phone.share(options);
  },
};
