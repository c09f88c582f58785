import {VeskCollector} from '../analytics';
import type {CollectListener} from '../analytics';
import {DeviceUtils} from '../nativeServices/deviceUtils';
import type {UserInfo} from '../session/types';
import {type OpenModel, PembleSdk, type SurveyData} from './surveySdk';

export const InterceptorType = {EVENT: 0, SURVEY: 1} as const;

export type EventContext = {eventName: string; extraParams?: unknown};
export type SurveyContext = {surveyData: SurveyData; openModel?: OpenModel};

/** Changes the context or the result. Without a call of `next` it ends the chain with its own result. */
export type Interceptor<Context> = {
  intercept(context: Context, next: (context: Context) => Promise<SurveyData>): Promise<SurveyData>;
};

type Chains = {0: Interceptor<EventContext>[]; 1: Interceptor<SurveyContext>[]};

const DEFAULT_MODEL: OpenModel = {needLoading: false, bgColor: 'rgba(0,0,0,0.2)'};
const PAUSE_BETWEEN_SURVEYS = 500;

export const shouldOpenSurvey = (due: Partial<SurveyData> | undefined) =>
  !!due?.taskList?.length || !!due?.delayTaskList?.length;

/**
 * Runs the chain once. If an interceptor calls `next` twice, the second call goes on from where the first has come to.
 */
function walk<Context>(
  chain: readonly Interceptor<Context>[],
  context: Context,
  finish: (context: Context) => Promise<SurveyData>,
): Promise<SurveyData> {
  const rest = chain.values();
  const next = async (passed: Context): Promise<SurveyData> => {
    const {value: interceptor, done} = rest.next();
    return done ? finish(passed) : interceptor.intercept(passed, next);
  };
  return next(context);
}

/** Asks the survey service after each of the user's actions whether a survey is due, and opens it. */
export class Pemble {
  private readonly chains: Chains = {0: [], 1: []};
  private surveyBlocking = false;

  async init(user: UserInfo) {
    // Removes the listeners, so that no events of the next user are counted as this one's.
    DeviceUtils.removeScreenShotListener(this.handleScreenShot);
    VeskCollector.removeCollectListener(this.handleVeskEvent);

    const {employeeId, employeeName, departmentName, sequence, subSequence, province, city, employeeType} =
      user;
    const isOn = await PembleSdk.init({
      userId: String(employeeId),
      userName: employeeName,
      deviceId: await DeviceUtils.getDeviceId(),
      extraParams: {
        authority: 'zorn-user',
        departmentName,
        sequence,
        subSequence,
        province,
        city,
        employeeType,
      },
    });
    if (!isOn) return;
    DeviceUtils.addScreenShotListener(this.handleScreenShot);
    VeskCollector.addCollectListener(this.handleVeskEvent);
  }

  useInterceptor<Type extends keyof Chains>(type: Type, interceptor: Chains[Type][number]): this {
    (this.chains[type] as (typeof interceptor)[]).push(interceptor);
    return this;
  }

  triggerEvent = (context: EventContext) =>
    walk(this.chains[InterceptorType.EVENT], context, ({eventName, extraParams}) =>
      PembleSdk.triggerEvent(eventName, extraParams),
    );

  openSurvey = (surveyData: SurveyData, openModel = DEFAULT_MODEL) =>
    walk(this.chains[InterceptorType.SURVEY], {surveyData, openModel}, async passed => {
      PembleSdk.openSurvey(passed.surveyData, passed.openModel ?? {});
      return passed.surveyData;
    });

  async triggerEventAndOpen(context: EventContext, openModel?: OpenModel) {
    try {
      const due = await this.triggerEvent(context);
      if (!shouldOpenSurvey(due) || this.surveyBlocking) return due;
      this.surveyBlocking = true;
      setTimeout(() => (this.surveyBlocking = false), PAUSE_BETWEEN_SURVEYS);
      return await this.openSurvey(due, openModel);
    } catch (error) {
      console.warn('triggerEventAndOpen error', error);
      return undefined;
    }
  }

  closeSurvey = () => PembleSdk.closeSurvey();

  private handleVeskEvent: CollectListener = (eventName, extraParams) =>
    void this.triggerEventAndOpen({eventName, extraParams});

  private handleScreenShot = () => void this.triggerEventAndOpen({eventName: 'screen_shot'});
}
