import {createContext} from 'react';
import type {ViewProps} from 'react-native';

/** The id for the title of an overlay, by which screen readers name the overlay. */
export const TitleId = createContext<string | undefined>(undefined);

/**
 * The props by which screen readers find an overlay's box and its name. It has the focus first. `label` is for overlays
 * without a title.
 */
export const dialogBox = ({titleId, label}: {titleId?: string; label?: string | undefined}) =>
  ({
    role: 'dialog',
    'aria-modal': true,
    'aria-labelledby': titleId,
    'aria-label': label,
    tabIndex: -1,
  }) as ViewProps;
