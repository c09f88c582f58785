import {messengerDocument, openLink} from '@library/common/links';
import {settings} from './settings';

/** Opens the form in which users tell which strategy they miss. */
export const openFeedback = () =>
  void openLink(settings.strategyFeedback, [messengerDocument]).catch(() => {});
