import {errorReport} from '@library/common/monitoring';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {writeDate} from '@library/shared/dates';
import {call, getHttpError} from '@library/shared/http';
import {useLayoutEffect, useRef} from 'react';
import {Dialog, Toast} from 'vantel';
import {orNothing} from '../../api/orNothing';
import {dailyGateway} from '../api';
import {handleBatchUpdateCardData} from '../model/content';
import type {DailyReportModule} from '../model/types';
import {ask} from './ask';
import {reportWritingEvents} from './events';

type ImportOptions = {
  reportDate: string;
  isReady: boolean;
  replaceContent: (load: () => Promise<readonly DailyReportModule[]>) => Promise<void>;
};

/** Replaces what the user has written by his last report, with the figures of the day he writes about. */
export function useImportLatest({reportDate, isReady, replaceContent}: ImportOptions) {
  const {check: isInFront} = usePageInFront();
  const shownDate = useRef(reportDate);
  useLayoutEffect(() => void (shownDate.current = reportDate), [reportDate]);
  const [importLatest] = useOneAtATime(async () => {
    if (!isReady) return;
    const answer = await orNothing(call(dailyGateway.getLatestReport));
    // A toast has told of the failure, or the user looks at something else by now.
    if (!answer || !isInFront() || shownDate.current !== reportDate) return;
    const {modules, report_date = ''} = answer.data ?? {};
    if (!modules?.length) return void Dialog.alert('您还没有填写过日报');
    const day = writeDate(report_date, 'YYYY年M月D日');
    const content = `导入上次(${day})日报,将覆盖当前输入的内容,是否确认继续?`;
    if (!(await ask({content}))) return;

    const toast = Toast.loading({content: '数据加载中...', duration: 0, mask: true});
    try {
      await replaceContent(() => handleBatchUpdateCardData(reportDate, modules));
      reportWritingEvents.collectImportLatest();
      Toast.remove(toast);
    } catch (error) {
      Toast.error('导入失败');
      errorReport(error, {position: 'ka_import_report', ...getHttpError(error)});
    }
  });
  return importLatest;
}
