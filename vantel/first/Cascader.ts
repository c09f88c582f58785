import {makeCascader} from '../Cascader/Cascader';
import {CascaderCore} from './CascaderCore';
import {Drawer} from './Drawer';
import {SheetHeader} from './SheetHeader';
import {kit} from './kit';

export const Cascader = makeCascader(
  {...kit, CascaderCore, Drawer, SheetHeader},
  // Leaves a part of the page in sight.
  {heightIn: window => window - 111, faint: 'grey_7', off: 'grey_5'},
);
