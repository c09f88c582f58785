import {makeDrawer} from '../Drawer/Drawer';
import {kit} from './kit';

export const Drawer = makeDrawer(kit);
