import {makeCascaderSliding} from '../CascaderSliding/CascaderSliding';
import {Drawer} from './Drawer';
import {Radio} from './Radio';
import {SheetHeader} from './SheetHeader';
import {kit} from './kit';

export const CascaderSliding = makeCascaderSliding({...kit, Drawer, Radio, SheetHeader});
