// Pieces of the kit for screens that put them into a frame of their own, such as one that is turned by a quarter.
export {ActionSheetPanel, type ActionSheetPanelProps} from './ActionSheet/ActionSheetPanel';
export {DialogView, type DialogOperationNode, type DialogViewProps} from './Dialog/DialogView';
export {ToastView, type ToastViewProps} from './Toast/ToastView';
