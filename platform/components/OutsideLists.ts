/**
 * Lets lists in an overlay scroll by themselves, though a row of another list may have opened it. Apart from the lists,
 * which every start would otherwise load.
 */
export {VirtualizedListContextResetter as OutsideLists} from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext.js';
