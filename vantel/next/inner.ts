// Pieces of the second version for overlays that apps put into a frame of their own.
export {ActionSheetPanel} from './ActionSheetPanel';
export {DialogView} from './DialogView';
export {ToastView} from './ToastView';
