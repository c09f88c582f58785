import {lazyPage} from '@library/core/navigation';

/** The editor is as large as all else that the app loads first: only pages that write or show reports load it. */
export const RichEditor = lazyPage(async () => (await import('./RichEditor')).RichEditor);
