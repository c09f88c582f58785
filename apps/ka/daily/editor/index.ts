import {lazyPage} from '@library/core/navigation';

/** As large as all else that the app loads first. Pages that write or show reports load it with themselves. */
export const RichEditor = lazyPage(async () => (await import('./RichEditor')).RichEditor);
