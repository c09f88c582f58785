import {type ConsumeType, ConsumeTypeEnum} from '../api';
import type {ConsumeColumn} from '../columns';
import {AllRows} from '../drawers/AllRows';
import type {ConsumeRows} from '../rows';
import {ConsumeTable} from './ConsumeTable';

const SHOWN = 10;

type ConsumeDataTableProps = {type: ConsumeType; columns: readonly ConsumeColumn[]; rows: ConsumeRows};

/** The first rows as a table, and all of them in a sheet. */
export function ConsumeDataTable({type, columns, rows}: ConsumeDataTableProps) {
  const rowKey = type === ConsumeTypeEnum.COMPANY ? 'company_id' : 'group_name';
  const table = {rows, columns, rowKey} as const;
  return (
    <>
      <ConsumeTable {...table} limit={SHOWN} />
      <AllRows hasMore={rows.total > SHOWN && rows.rows.length > 0}>
        <ConsumeTable {...table} />
      </AllRows>
    </>
  );
}
