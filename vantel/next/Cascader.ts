import {makeCascader} from '../Cascader/Cascader';
import {CascaderCore} from './CascaderCore';
import {Drawer} from './Drawer';
import {SheetHeader} from './SheetHeader';
import {kit} from './kit';

export const Cascader = makeCascader(
  {...kit, CascaderCore, Drawer, SheetHeader},
  {
    heightIn: window => window * 0.7,
    faint: 'color_text_placeholder',
    off: 'color_text_disabled',
  },
);
