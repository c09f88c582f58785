import {latest} from '@library/core/latest';
import {usePageInFront} from '@library/core/navigation';
import {call, listOf} from '@library/shared/http';
import {useCallback, useEffect, useState} from 'react';
import {orNothing} from '../api/orNothing';
import {useCommonContext} from '../app/CommonContext';
import {dailyGateway, type NewDataLight} from '../daily/api';

export const NEW_DATA_DOT_TYPE = {
  /** Comments on the user's reports, and mentions of him. */
  COMMENT: 1,
  /** Reports that were sent to the user, too. */
  COPY_DAILY: 2,
} as const;

const PAUSE = 30_000;

/** Whether there are new comments or reports: asked again and again while the user sees the page. */
export function useDailyReportLoopNewInfo({reportDate}: {reportDate: string}) {
  const {userInfo} = useCommonContext();
  const {isInFront} = usePageInFront();
  const [dots, setDots] = useState({hasNewComment: false, hasNewCopyDaily: false});
  const [polls] = useState(latest);
  const {employee_id: shownId, is_front_line: isFrontLine} = userInfo?.auth_employee ?? {};
  const operatorId = userInfo?.opt_employee.employee_id;

  useEffect(() => {
    if (!shownId || !isInFront) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const poll = async () => {
      const isLatest = polls.start();
      const fields = {...(!isFrontLine && {report_date: reportDate}), has_new_mention: true};
      const answer = await orNothing(call(dailyGateway.getNewDataDot, fields));
      if (isOver || !answer) return;
      // The list may be missing when there is no news.
      const items = listOf<NewDataLight>(answer.data?.items);
      const isLit = (type: number) => items.find(item => item.type === type)?.light ?? false;
      if (isLatest()) {
        setDots({
          hasNewComment: isLit(NEW_DATA_DOT_TYPE.COMMENT),
          hasNewCopyDaily: isLit(NEW_DATA_DOT_TYPE.COPY_DAILY),
        });
      }
      timer = setTimeout(() => void poll(), PAUSE);
    };
    void poll();
    return () => {
      isOver = true;
      polls.cancel();
      clearTimeout(timer);
    };
  }, [shownId, isFrontLine, isInFront, reportDate, polls]);

  /** A user who looks at another employee's reports leaves that employee's news unread. */
  const cancelNewDataDot = useCallback(
    async (type: number) => {
      if (shownId !== operatorId || !(await orNothing(call(dailyGateway.cancelNewDataDot, {type})))) return;
      // An answer that is still on its way would light the dot again.
      polls.cancel();
      setDots(before => ({
        ...before,
        [type === NEW_DATA_DOT_TYPE.COMMENT ? 'hasNewComment' : 'hasNewCopyDaily']: false,
      }));
    },
    [shownId, operatorId, polls],
  );
  return {...dots, cancelNewDataDot};
}
