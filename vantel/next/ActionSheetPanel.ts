import {makeActionSheetPanel} from '../ActionSheet/ActionSheetPanel';
import {Drawer} from './Drawer';
import {Placeholder} from './Placeholder';
import {kit} from './kit';

export const ActionSheetPanel = makeActionSheetPanel({...kit, Drawer, Placeholder}, {keepsLeftNode: true});
