import {landscapeOverlays} from '@library/shared/ui/landscape';
import {ActionSheet, Dialog, Toast} from 'vantel';
import {ActionSheetPanel, DialogView, ToastView} from 'vantel/inner';

export {LandscapeContainer, LandscapeModal, LandscapeScreen} from '@library/shared/ui/landscape';

/** Toasts and dialogs for tables that are drawn sideways. */
export const {LandscapeToast, LandscapeActionSheet, LandSpaceDialog} = landscapeOverlays({
  Toast,
  Dialog,
  ActionSheet,
  ToastView,
  DialogView,
  ActionSheetPanel,
});
