import type {Scope} from '../api/operations';
import type {DepartmentParams} from '../store/departments';

/**
 * The scope of the rows: the salesperson for whom the page was opened, or else the chosen department or salesperson.
 */
export function rankingScope(
  saleId: number | string | undefined,
  {departmentId, employeeId}: DepartmentParams,
): Scope {
  const person = saleId || employeeId;
  return person ? {sales_id: person} : {dept_id: departmentId};
}
