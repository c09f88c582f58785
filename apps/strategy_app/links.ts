import {messengerDocument, openLink} from '@library/common/links';
import {settings} from './settings';

/** Where users tell which strategy they miss. */
export const openFeedback = () =>
  void openLink(settings.strategyFeedback, [messengerDocument]).catch(() => {});
