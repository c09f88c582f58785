import {makeCascaderCore} from '../Cascader/CascaderCore';
import {kit} from './kit';

export const CascaderCore = makeCascaderCore(kit);
