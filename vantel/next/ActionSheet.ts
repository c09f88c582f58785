import {makeActionSheet} from '../ActionSheet/ActionSheet';
import {ActionSheetPanel} from './ActionSheetPanel';

export const ActionSheet = makeActionSheet(ActionSheetPanel);
