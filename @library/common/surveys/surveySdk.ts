import appEventBus from '@library/core/eventBus';
import {latest} from '@library/core/latest';
import {onSessionEnd, rememberUser} from '@library/core/userReset';
import {plainFetch} from '@platform/network/plainFetch';
import {VeskToastHelper} from '../analytics';
import {makeFullPath} from '../config/companyPaths';
import {settings} from '../config/settings';
import {listOf} from '../http';

export type SurveyTask = {
  id: string;
  /** In seconds; may be a text. */
  delay_duration?: number | string;
  survey_task?: {
    task_version?: number | string;
    form_config?: {items?: readonly {id: string; options?: readonly {id: string}[]}[]};
  };
};

/** The surveys that are due at once, and those for later. */
export type SurveyData = {taskList: readonly SurveyTask[]; delayTaskList: readonly SurveyTask[]};

/** The events at which the user may get a survey. */
export type SurveyEvents = {events: readonly string[]};

export type OpenModel = {needLoading?: boolean; bgColor?: string};

type SurveyUser = {userId: string; userName?: string; deviceId: string; extraParams: object};
type Shown = {taskId: string; taskVersion?: number | string};
type Answered = Shown & {timeCost: number; data: object};

const PAGE = 'OstrelWebViewPage';
const NOTHING_DUE: SurveyData = {taskList: [], delayTaskList: []};

const addresses = {
  init: makeFullPath('/init', settings.surveyHost),
  trigger: makeFullPath('/trigger', settings.surveyHost),
  show: makeFullPath('/show', settings.surveyHost),
  submit: makeFullPath('/submit', settings.surveyHost),
};

async function post<Answer = void>(operation: keyof typeof addresses, body: object): Promise<Answer> {
  const answer = await plainFetch(addresses[operation], {
    method: 'POST',
    credentials: 'omit',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify(body),
  });
  const {code, data, message} = await answer.json();
  if (code !== 0) throw new Error(message);
  return data;
}

export const surveyPage = (taskId: string) => `${settings.surveyPages}/s/?taskID=${taskId}`;

let user: SurveyUser | undefined;
/** The events for which this user may get a survey. Others aren't sent to the service. */
let surveyEvents = new Set<string>();
const starts = latest();

onSessionEnd(() => {
  starts.cancel();
  user = undefined;
  surveyEvents = new Set();
});

/** The client of the survey service, which decides when surveys are due and takes the answers. */
export const PembleSdk = {
  /** True if there are surveys for this user. */
  async init(who: SurveyUser): Promise<boolean> {
    surveyEvents = new Set();
    if (!settings.surveyHost) return false;
    const isLatest = starts.start();
    const {events} = await post<SurveyEvents>('init', who);
    if (!isLatest()) return false;
    user = who;
    surveyEvents = new Set(events);
    return events.length > 0;
  },

  async triggerEvent(eventName: string, extraParams?: unknown): Promise<SurveyData> {
    if (!surveyEvents.has(eventName)) return NOTHING_DUE;
    const isSameUser = rememberUser();
    const due = await post<Partial<SurveyData> | null>('trigger', {
      userId: user?.userId,
      eventName,
      extraParams,
    });
    // The survey was due for a user who has signed out since.
    if (!isSameUser()) return NOTHING_DUE;
    return {taskList: listOf(due?.taskList), delayTaskList: listOf(due?.delayTaskList)};
  },

  openSurvey({taskList, delayTaskList}: SurveyData, _model?: OpenModel) {
    const [task] = [...taskList, ...delayTaskList];
    if (!task) return;
    const params = {url: surveyPage(task.id), title: '调研问卷', useBackHeader: true};
    appEventBus.appNavigate({appKey: 'ostrel_app', routeName: PAGE, params});
  },

  closeSurvey() {
    if (VeskToastHelper.getCurrentRouteName() === PAGE) appEventBus.navigateBack();
  },

  /** For web pages and micro-apps, which can't change what follows. */
  async triggerEventAndOpen(eventName: string, {extraParams}: {extraParams?: unknown} & OpenModel = {}) {
    const due = await PembleSdk.triggerEvent(eventName, extraParams);
    PembleSdk.openSurvey(due);
    return due;
  },

  sendSurveyShow: (shown: Shown) => post('show', {userId: user?.userId, ...shown}),
  submitSurvey: (answered: Answered) => post('submit', {userId: user?.userId, ...answered}),
};
