import type {CardEventPayload} from './DailyReportCard';
import type {DeptId} from './ScopeSheet';

/** The card's own department, else the user's. Salespeople choose none. */
export const defaultDept = async ({
  extraData,
  isFrontLine,
  getDefaultDeptId,
}: CardEventPayload<{deptId?: DeptId}>): Promise<DeptId | undefined> =>
  extraData?.deptId ?? (isFrontLine ? undefined : await getDefaultDeptId());
