import {useState} from 'react';
import {usePlanningContext} from '../../../../app/PlanningContext';
import type {DeptTree} from '../../../../hooks/deptTree';
import {PROJECT_CATEGORY} from '../../../../projects/constants';
import type {CustomerFilterValue, ProjectCustomerFilter} from '../../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import type {ProjectDetailInfo} from '../../../../projects/record';
import type {DataNote} from '../columns/incentiveColumns';
import {DataDescBtn} from './DataDescBtn';
import {allNotes, notesOfColumns} from './dataNotes';

type DataDescOptions = {
  detailInfo: ProjectDetailInfo;
  indexList: readonly ProjectIndexItem[];
  filterValue: CustomerFilterValue;
  /** The filter of the shown customers, which may leave out some of `filterValue`. */
  searchFilter: ProjectCustomerFilter;
  deptDict: DeptTree['deptDict'];
};

const noNotes: readonly DataNote[] = [];

/** The notes on the customers' columns, and on all figures of the project. If no column has a note, there are none. */
export function useDataDesc({detailInfo, indexList, filterValue, searchFilter, deptDict}: DataDescOptions) {
  const {planningEnums} = usePlanningContext();
  // An incentive activity's notes come with its rows.
  const [incentiveNotes, setIncentiveDataDescList] = useState(noNotes);
  const {deptId} = filterValue;
  const notes =
    detailInfo.category === PROJECT_CATEGORY.INCENTIVE
      ? incentiveNotes
      : notesOfColumns(indexList, searchFilter.displayCustomerType);
  const fullDeptName = deptId === undefined ? undefined : deptDict[deptId]?.fullDeptName;
  const all = allNotes({detailInfo, indexList, filterValue, fullDeptName, planningEnums});
  return {
    ListDataDescBtn: notes.length > 0 && <DataDescBtn notes={notes} />,
    DataDescBtn: notes.length > 0 && <DataDescBtn notes={all} />,
    setIncentiveDataDescList,
  };
}
