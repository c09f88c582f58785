// Pieces of the kit for screens that put them into a frame of their own, such as one that is turned by a quarter.
export {ActionSheetPanel} from './first/ActionSheetPanel';
export {DialogView} from './first/DialogView';
export {ToastView} from './first/ToastView';
export type {ToastViewProps} from './Toast/ToastView';
export {SheetHeader} from './first/SheetHeader';
export type {SheetHeaderProps} from './core/SheetHeader';
// For lists that a page draws in its own way: paging without a view, the gesture and header of a pull, the notices.
export type {FetchPage, FetchPageRequest, FetchPageResult, Paged, Paging} from './core/paging';
export {useAfterCommit, usePaged, usePaging} from './core/usePaging';
export {isNearEnd} from './core/isNearEnd';
export {PullHeader} from './first/PullHeader';
export {usePullRefresh} from './RefreshList/pullHeader';
export {EndNotice} from './first/notices';
export {InfiniteScrollTable} from './first/InfiniteScrollTable';
export type {InfiniteScrollTableProps} from './InfiniteScrollTable/InfiniteScrollTable';
export {cutEdge} from './Table/grid';
export {sorted} from './Table/sorting';
export type {ScrollTableColumn} from './InfiniteScrollTable/FooterRow';
export * from './core/dates';
export {type Motion, moveTo} from './core/motion';
export {phoneDigits} from './TextInput/phoneNumber';
export {FixedRows} from './core/FixedRows';
export {Mask} from './core/Mask';
export {isCovered, useBackKey} from './core/useBackKey';
export {useCover} from './core/useCover';
export {dialogBox} from './core/dialogBox';
export {sliderKnob} from './core/sliderKnob';
export {usePresence} from './core/presence';
export {useDrag} from './core/useDrag';
export {useHandle} from './core/useHandle';
export {DOUBLE_TAP, isSecondTap, isTap, tapSeries, TO_STOP} from '@platform/touch';
export {sameContent} from './core/sameContent';
// For what an app draws itself: charts, badges.
export {Circle, LinearGradient, type LinearGradientProps, Path, Svg} from '@platform/components/svg';
export {fadeCutEdge} from '@platform/dom/cutEdge';
export {fieldIndent} from '@platform/components/textFields';
export {elementOf, webStyle} from '@platform/dom/webStyle';
