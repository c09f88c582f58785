import appEventBus from '@library/core/eventBus';
import {latest} from '@library/core/latest';
import {takeTurn} from '@library/core/turns';
import {Dialog} from 'vantel';
import {isCovered} from 'vantel/inner';
import {API_HOST_PROD_SWITCH} from '../config/hosts';
import {DeviceUtils} from '../nativeServices/deviceUtils';
import {PembleSdk, surveyPage, type SurveyTask} from './surveySdk';

export const FEEDBACK_SURVEY_TASK_ID = API_HOST_PROD_SWITCH ? '7054070944628736008' : '7054889159101513764';
const FEEDBACK_FORM_TASK_ID = '7007347794537086990';

const warn = (error: unknown) => console.warn('The rating was not told', error);

/** Asks whether the user likes the app, with a dialog of the host's own. */
export class RatingSurveyTask {
  private openTime = Date.now();
  private task: SurveyTask | undefined;
  private cancel: (() => void) | undefined;
  private readonly openings = latest();
  /** Whether the user was asked in this run. The service may name the task again before it has his answer. */
  private wasAsked = false;

  /** Waits for the task's delay. A newer call replaces a waiting one. */
  start(task: SurveyTask): Promise<void> | undefined {
    this.abort();
    this.task = task;
    const delay = Number(task.delay_duration);
    if (!delay) {
      void this.open();
      return undefined;
    }
    return new Promise((resolve, reject) => {
      const timer = setTimeout(() => {
        this.cancel = undefined;
        void this.open();
        resolve();
      }, delay * 1000);
      this.cancel = () => {
        clearTimeout(timer);
        reject(new Error('Task aborted'));
      };
    });
  }

  abort() {
    this.cancel?.();
    this.cancel = undefined;
    this.openings.cancel();
  }

  /** For the next user. */
  reset() {
    this.abort();
    this.wasAsked = false;
  }

  async open() {
    const isWanted = this.openings.start();
    const endTurn = await takeTurn();
    if (!isWanted() || this.wasAsked || isCovered()) return endTurn();
    this.wasAsked = true;
    this.openTime = Date.now();
    Dialog.confirm({
      showTitle: false,
      content: '作为您的贴身助理随时随地为您服务，您对我们还满意吗？',
      operationDirection: 'column',
      operationNodes: [
        {text: '满意！评五颗星', style: 'confirm', onPress: () => void this.rate()},
        {text: '向我们提建议', onPress: () => this.suggest()},
        {text: '下次再说吧', style: 'cancel'},
      ],
      onDisappear: endTurn,
    });
    PembleSdk.sendSurveyShow(this.told()).catch(warn);
  }

  private async rate() {
    await DeviceUtils.openAppStorePage().catch(error => console.log('Open app store error', error));
    this.submit(0);
  }

  private suggest() {
    const url = surveyPage(FEEDBACK_FORM_TASK_ID);
    const params = {url, title: 'Pellumo意见反馈', useBackHeader: true};
    appEventBus.appNavigate({appKey: 'ostrel_app', routeName: 'OstrelWebViewPage', params});
    this.submit(1);
  }

  submit(index: number) {
    const item = this.task?.survey_task?.form_config?.items?.[0];
    const option = item?.options?.[index];
    if (!item || !option) return warn(`There is no option ${index}`);
    const timeCost = Math.floor((Date.now() - this.openTime) / 1000);
    const data = {[item.id]: {type: 2, val: {id: option.id}}};
    PembleSdk.submitSurvey({...this.told(), timeCost, data}).catch(warn);
  }

  private told() {
    return {taskId: FEEDBACK_SURVEY_TASK_ID, taskVersion: this.task?.survey_task?.task_version};
  }
}
