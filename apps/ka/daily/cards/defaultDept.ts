import type {Id} from '@library/core/id';
import type {CardEventPayload} from './DailyReportCard';

/** The card's own department, else the user's. Salespeople choose none. */
export const defaultDept = async ({
  extraData,
  isFrontLine,
  getDefaultDeptId,
}: CardEventPayload<{deptId?: Id}>): Promise<Id | undefined> =>
  extraData?.deptId ?? (isFrontLine ? undefined : await getDefaultDeptId());
