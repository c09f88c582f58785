import {makeTable} from '../Table/Table';
import {makeTableHeader} from '../Table/TableHeader';
import {Placeholder} from './Placeholder';
import {kit} from './kit';

export const Table = makeTable({...kit, Placeholder}, {empty: '暂无数据', showsRawValue: true, corner: 10});

export const TableSortHeader = makeTableHeader(kit);
