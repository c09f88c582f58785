// Pieces of the second version for overlays that apps put into a frame of their own.
export {ActionSheetPanel} from './ActionSheetPanel';
export type {ActionSheetPanelProps} from '../ActionSheet/ActionSheetPanel';
export {DialogView} from './DialogView';
export type {DialogOperationNode, DialogViewProps} from '../Dialog/DialogView';
export {ToastView} from './ToastView';
export type {ToastViewProps} from '../Toast/ToastView';
export {SheetHeader} from './SheetHeader';
export type {SheetHeaderProps} from '../core/SheetHeader';
