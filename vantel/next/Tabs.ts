import {makeTabs} from '../Tabs/Tabs';
import {kit} from './kit';

export const Tabs = makeTabs(kit);
