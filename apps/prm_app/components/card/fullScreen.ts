import {landscapeOverlays} from '@library/shared/ui/landscape';
import {createContext} from 'react';
import {ActionSheet, Dialog, Toast} from '@norrvik-tesk/vantel';
import {ActionSheetPanel, DialogView, ToastView} from '@norrvik-tesk/vantel/inner';

/** Whether the content is turned sideways, over the whole screen. Sheets that it opens have to be turned, too. */
export const FullScreenContext = createContext(false);

export const {LandSpaceDialog} = landscapeOverlays({
  Toast,
  Dialog,
  ActionSheet,
  ToastView,
  DialogView,
  ActionSheetPanel,
});
