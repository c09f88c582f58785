import type {Id} from '@library/core/id';
import {toDate} from '@library/shared/dates';
import {call} from '@library/shared/http';
import {visitGateway} from './api';
import {CHECK_STATUS, type SignInRequest, type VisitRecord} from './model';
import {visitsOf} from './wire';

const quiet = {quiet: true};

/** The user's visits that haven't ended yet; `undefined` if the answer has no list. */
export async function begunVisits(): Promise<readonly VisitRecord[] | undefined> {
  const answer = await call(
    visitGateway.getCheckList,
    {
      page: 1,
      page_size: 100,
      status_list: [CHECK_STATUS.WAIT_VISIT_OUT],
      order_by: [{key: 'create_time', order: 1}],
    },
    quiet,
  );
  return visitsOf(answer?.items);
}

const isSame = (one = '', other = '') => one.trim() === other.trim();

/** Whether a check-in was recorded although its answer got lost: sent again, it would be a second visit. */
export const hasBegun = async (sent: SignInRequest, since: number): Promise<boolean> =>
  ((await begunVisits()) ?? []).some(
    ({create_time, visit_type, obj_name, remark}) =>
      !!create_time &&
      toDate(create_time).getTime() >= since &&
      visit_type === sent.visit_type &&
      isSame(obj_name, sent.obj_name) &&
      isSame(remark, sent.remark),
  );

/** Whether a check-out was recorded although its answer got lost: sent again, it would be refused. */
export async function hasEnded(id: Id): Promise<boolean> {
  const visit = await call(visitGateway.getCheckInInfo, {id}, quiet);
  return visit?.status === CHECK_STATUS.VISIT_SUCCEEDED || visit?.status === CHECK_STATUS.FAILED;
}
