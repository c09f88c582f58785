import {type ReactNode, useRef} from 'react';
import type {ProjectIndexItem} from '../../../projects/model/indexes';
import type {DataNote} from './columns/incentiveColumns';
import {SidewaysTable} from './SidewaysTable';
import {CustomerDataTable, type CustomerTableHandle} from './table/CustomerDataTable';
import {BatchActionBtn} from './tools/BatchActionBtn';
import {DataTools, type EnrolmentFilter, showsSprints} from './tools/DataTools';

type CustomerDataProps = {
  enrolment: EnrolmentFilter;
  indexList: readonly ProjectIndexItem[];
  /** The figures for the kind of customers that the project counts. */
  ownIndexList: readonly ProjectIndexItem[];
  /** The button that opens the notes on the figures. */
  notes: ReactNode;
  onNotes: (notes: readonly DataNote[]) => void;
};

/** The customers of a project, one by one. */
export function CustomerData({enrolment, indexList, ownIndexList, notes, onNotes}: CustomerDataProps) {
  const table = useRef<CustomerTableHandle>(null);
  const refreshTable = () => table.current?.refreshTable();
  const shown = {selectIndexList: indexList, showSprintProcessBtn: showsSprints(enrolment)};
  return (
    <>
      <DataTools {...enrolment}>
        {notes}
        <SidewaysTable {...shown} onEnrolled={refreshTable} />
      </DataTools>
      <CustomerDataTable ref={table} {...shown} setIncentiveQuestionMarkList={onNotes} />
      <BatchActionBtn
        filterValue={enrolment.filterValue}
        indexList={ownIndexList}
        refreshTable={refreshTable}
      />
    </>
  );
}
