export {type AnchorTab, AnchorTabs, type AnchorTabsProps} from './AnchorTabs';
