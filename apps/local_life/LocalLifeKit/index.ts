// The widgets of this app's pages: its own ones, and shared ones under the names that they have here.
export {Calendar as PickerModal, RefreshList} from 'vantel';
export {ChoiceRow as TaskCardItem} from '@library/shared/forms';
export {Collapse, LoadState as LoadingWrap} from '@library/shared/ui';
export {PopupMenu as Popover} from '@library/components';
export {TwoLevelPage as TreeSelect} from '@library/shared/pickers/TwoLevelPage';
export {CompanyName} from './CompanyName';
export {CustomerCard} from './CustomerCard';
export {CustomerSubject} from './CustomerSubject';
export {HeaderButton} from './HeaderButton';
export {InputForm} from './InputForm';
export {InputWithTitle} from './InputWithTitle';
export {PopularizeLink} from './PopularizeLink';
export {RadioCircle} from './RadioCircle';
export {RegisterTrademarkProtected} from './RegisterTrademarkProtected';
export {emptyTrademark, RMark, type TrademarkRow, trademarkRow} from './RMark';
export {rangeText, SlideDateModal, wholeRange} from './SlideDateModal';
export {TitledCard} from './TitledCard';
export {ToolIcon, type ToolName} from './ToolIcon';
