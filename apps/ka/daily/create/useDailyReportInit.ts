import {writeDate} from '@library/shared/dates';
import {latest} from '@library/core/latest';
import {useRequest} from '@library/shared/data';
import {call, failureText} from '@library/shared/http';
import {useState} from 'react';
import {Toast} from 'vantel';
import {dailyReportApi} from '../../api/dailyReports';
import {gateway, gatewayApi} from '../../api/gateway';
import {useCommonContext} from '../../app/CommonContext';
import {readDraftModules, readModules} from '../model/content';
import {readReceivers} from '../model/receivers';
import type {DailyReportModule, DailyReportReceivers, ReceiverLists} from '../model/types';
import {askForTemplate, loadTemplate, type TemplateRequest} from './template';

type Modules = readonly DailyReportModule[];
/** Each has a number of its own: editors begin anew with another one. */
type Content = {readonly modules: Modules; readonly version: number};
type Loaded = Content & {
  /** Of the report that was written for that day. */
  readonly reportId?: number | string;
  /** When the draft was saved. */
  readonly draftTime?: string;
};

let versions = 0;
const contentOf = (modules: Modules): Content => ({modules, version: (versions += 1)});
const nothing: Loaded = {modules: [], version: 0};

/** The gateway has a way of its own to tell of its failures. */
const TOLD = new Error('The draft could not be loaded');
const tell = (error: unknown) => void Toast.error(failureText(error));

type Request = TemplateRequest & {setReceiver: (receivers: DailyReportReceivers) => void};

/** Asked for together with what may make it needless: then nobody hears of its failure. */
function ahead<Answer>(answer: Promise<Answer>): Promise<Answer> {
  answer.catch(() => {});
  return answer;
}

/** What was written for a day, else the draft, else the template. */
async function load({setReceiver, ...request}: Request, signal: AbortSignal): Promise<Loaded> {
  const {employee, reportDate} = request;
  const usualReceivers = dailyReportApi.getDefaultReceiverConfig({}).then(
    ({data}) => data,
    (error: unknown) => ({error}),
  );
  const savedDraft = ahead(call(gatewayApi.getDraft, {report_date: reportDate}, {quiet: true}));
  const template = ahead(askForTemplate(employee));
  const {data: report} = await dailyReportApi.getDailyReportDetail({
    creatorId: employee?.employee_id,
    reportDate,
  });
  const receivers = report?.reportId ? report : await usualReceivers;
  // Whoever has chosen another day by now waits for that one.
  signal.throwIfAborted();
  if (receivers && 'error' in receivers) tell(receivers.error);
  else if (receivers) setReceiver(readReceivers(receivers as ReceiverLists));

  const written = readModules(report?.modules);
  const reportId = report?.reportId ?? undefined;
  if (written) return {...contentOf(written), reportId};

  const draft = await savedDraft.catch((error: unknown) => {
    if (!signal.aborted) gateway.tell(error);
    throw TOLD;
  });
  const {modify_time, modules} = draft ?? {};
  const draftTime = modify_time ? writeDate(modify_time, 'YYYY-MM-DD HH:mm:ss') : undefined;
  return {
    ...contentOf(readDraftModules(modules) ?? (await loadTemplate(request, template))),
    reportId,
    draftTime,
  };
}

/** The sections of a day's report and who gets it. */
export function useDailyReportInit({reportDate, getDefaultDeptId, setReceiver}: Omit<Request, 'employee'>) {
  const employee = useCommonContext().userInfo?.auth_employee;
  const request = {employee, reportDate, getDefaultDeptId};
  const {data, loading, error, reload} = useRequest<Loaded>({
    request: signal => load({...request, setReceiver}, signal),
    defaultData: nothing,
    trigger: [employee?.employee_id, reportDate],
    skip: !employee?.employee_id || !reportDate,
    onError: failure => failure !== TOLD && tell(failure),
  });

  const [replacements] = useState(latest);
  const [replacement, setReplacement] = useState<{of: Loaded; by: Content}>();
  /** Rejects with the failure of what it waits for: then all stays as it is. */
  async function replaceContent(getModules: () => Promise<Modules>): Promise<void> {
    const isLatest = replacements.start();
    const modules = await getModules();
    if (isLatest()) setReplacement({of: data, by: contentOf(modules)});
  }

  // Another day's content is nothing that an import meant to replace.
  const {modules: initContent, version} = replacement?.of === data ? replacement.by : data;
  return {
    detailLoading: loading,
    hasFailed: error !== undefined,
    reload: () => void reload(),
    initContent,
    version,
    /** The user has put something else in the place of what was there. */
    isReplaced: replacement?.of === data,
    reportId: data.reportId,
    draftTime: data.draftTime,
    replaceContent,
    async resetContentWithTemplate(): Promise<void> {
      if (!employee?.employee_id || !reportDate) return;
      const toast = Toast.loading({content: '模板拉取中...', duration: 0});
      await replaceContent(() => loadTemplate(request)).catch(tell);
      Toast.remove(toast);
    },
  };
}
