import {onUserReset} from '@library/core/userReset';
import type {RowKey} from '../table/useSelectColumn';

export const SYNCING = '正在同步你的报名请求，预计1~3分钟完成';

/** By then the back end knows of a change. */
const SYNCED_AFTER = 3 * 60_000;

const changes = new Map<string, {isIn: boolean; at: number}>();
onUserReset(() => changes.clear());

const keyOf = (taskId: number, entity: RowKey) => `${taskId}/${entity}`;

export function keepEnrolments(taskIds: readonly number[], entities: readonly RowKey[], isIn: boolean) {
  const at = Date.now();
  for (const taskId of taskIds) {
    for (const entity of entities) changes.set(keyOf(taskId, entity), {isIn, at});
  }
}

/** What the user has just changed, as long as the back end may still answer with the former state. */
export function recentEnrolment(taskId: number | undefined, entity: RowKey): boolean | undefined {
  const change = taskId === undefined ? undefined : changes.get(keyOf(taskId, entity));
  return change && Date.now() - change.at < SYNCED_AFTER ? change.isIn : undefined;
}
