import {createContext} from 'react';
import type {ViewProps} from 'react-native';

/** The id that the title of an overlay takes: the overlay is called by it. */
export const TitleId = createContext<string | undefined>(undefined);

/** What a screen reader hears of an overlay's box, which has the focus first. The label serves one without a title. */
export const dialogBox = ({titleId, label}: {titleId?: string; label?: string | undefined}) =>
  ({
    role: 'dialog',
    'aria-modal': true,
    'aria-labelledby': titleId,
    'aria-label': label,
    tabIndex: -1,
  }) as ViewProps;
