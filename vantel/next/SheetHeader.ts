import {makeSheetHeader} from '../core/SheetHeader';
import {kit} from './kit';

export const SheetHeader = makeSheetHeader(kit);
