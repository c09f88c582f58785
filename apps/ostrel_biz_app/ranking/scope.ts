import type {Scope} from '../api/operations';
import type {DepartmentParams} from '../store/departments';

/** Whose rows are asked for: those of the salesperson whom the page was opened for, else of whoever is chosen. */
export function rankingScope(
  saleId: number | string | undefined,
  {departmentId, employeeId}: DepartmentParams,
): Scope {
  const person = saleId || employeeId;
  return person ? {sales_id: person} : {dept_id: departmentId};
}
