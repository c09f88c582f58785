import {makeTable} from '../Table/Table';
import {makeTableHeader} from '../Table/TableHeader';
import {Placeholder} from './Placeholder';
import {kit} from './kit';

export const Table = makeTable({...kit, Placeholder});

export const TableHeader = makeTableHeader(kit);
