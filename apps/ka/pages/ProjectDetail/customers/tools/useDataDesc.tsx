import {useState} from 'react';
import {usePlanningContext} from '../../../../app/PlanningContext';
import type {DeptTree} from '../../../../hooks/deptTree';
import {PROJECT_CATEGORY} from '../../../../projects/constants';
import type {CustomerFilterValue} from '../../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import type {ProjectDetailInfo} from '../../../../projects/record';
import type {DataNote} from '../columns/incentiveColumns';
import {DataDescBtn} from './DataDescBtn';
import {allNotes, notesOfColumns} from './dataNotes';

type DataDescOptions = {
  detailInfo: ProjectDetailInfo;
  indexList: readonly ProjectIndexItem[];
  filterValue: CustomerFilterValue;
  deptDict: DeptTree['deptDict'];
};

const noNotes: readonly DataNote[] = [];

/** What is said of the customers' columns, and of a project's figures. Where columns have no notes, there are none. */
export function useDataDesc({detailInfo, indexList, filterValue, deptDict}: DataDescOptions) {
  const {planningEnums} = usePlanningContext();
  // The rows of an incentive activity bring their own.
  const [incentiveNotes, setIncentiveDataDescList] = useState(noNotes);
  const {deptId, displayCustomerType} = filterValue;
  const notes =
    detailInfo.category === PROJECT_CATEGORY.INCENTIVE
      ? incentiveNotes
      : notesOfColumns(indexList, displayCustomerType);
  const fullDeptName = deptId === undefined ? undefined : deptDict[deptId]?.fullDeptName;
  const all = allNotes({detailInfo, indexList, filterValue, fullDeptName, planningEnums});
  return {
    ListDataDescBtn: notes.length > 0 && <DataDescBtn notes={notes} />,
    DataDescBtn: notes.length > 0 && <DataDescBtn notes={all} />,
    setIncentiveDataDescList,
  };
}
