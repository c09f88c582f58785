import appEventBus from '@library/core/eventBus';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {createElement} from 'react';
import {beforeEach, expect, it, vi} from 'vitest';
import {Dialog, Provider} from 'vantel';
import {settings} from '../config/settings';
import {userInstance} from '../session';
import {InterceptorType, Pemble} from './pemble';
import {FEEDBACK_SURVEY_TASK_ID, RatingSurveyTask} from './ratingTask';
import {PembleSdk, type SurveyData, type SurveyTask} from './surveySdk';

const QUESTION = '作为您的贴身助理随时随地为您服务，您对我们还满意吗？';
const due: SurveyData = {taskList: [{id: '1'}], delayTaskList: []};
const nothingDue: SurveyData = {taskList: [], delayTaskList: []};

const ratingTask = (fields: Partial<SurveyTask> = {}): SurveyTask => ({
  id: FEEDBACK_SURVEY_TASK_ID,
  survey_task: {task_version: 4, form_config: {items: [{id: 'q', options: [{id: 'a'}, {id: 'b'}]}]}},
  ...fields,
});

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(PembleSdk, 'openSurvey').mockImplementation(() => {});
  vi.spyOn(PembleSdk, 'sendSurveyShow').mockResolvedValue();
  vi.spyOn(PembleSdk, 'submitSurvey').mockResolvedValue();
});

it('opens one survey at a time, and none when none is due', async () => {
  const trigger = vi.spyOn(PembleSdk, 'triggerEvent').mockResolvedValue(due);
  const client = new Pemble();
  expect(await client.triggerEventAndOpen({eventName: 'a'})).toBe(due);
  await vi.advanceTimersByTimeAsync(100);
  expect(await client.triggerEventAndOpen({eventName: 'b'})).toBe(due);
  expect(PembleSdk.openSurvey).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(500);
  trigger.mockResolvedValue(nothingDue);
  expect(await client.triggerEventAndOpen({eventName: 'c'})).toBe(nothingDue);
  expect(PembleSdk.openSurvey).toHaveBeenCalledOnce();
});

it('lets interceptors change an event, or answer it themselves', async () => {
  const trigger = vi.spyOn(PembleSdk, 'triggerEvent').mockResolvedValue(due);
  const client = new Pemble()
    .useInterceptor(InterceptorType.EVENT, {
      intercept: async (context, next) => (context.eventName === 'ours' ? nothingDue : next(context)),
    })
    .useInterceptor(InterceptorType.EVENT, {
      intercept: (context, next) => next({...context, eventName: `${context.eventName}!`}),
    });
  expect(await client.triggerEvent({eventName: 'ours'})).toBe(nothingDue);
  expect(await client.triggerEvent({eventName: 'theirs'})).toBe(due);
  expect(trigger.mock.calls).toEqual([['theirs!', undefined]]);
});

it('asks for a rating after its delay, once, and tells the answer with the time that it took', async () => {
  const navigate = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined);
  render(createElement(Provider));
  const rating = new RatingSurveyTask();
  const first = rating.start(ratingTask({delay_duration: '3'}));
  const refused = expect(first).rejects.toThrow('Task aborted');
  const second = rating.start(ratingTask({delay_duration: 3}));
  await refused;
  await vi.advanceTimersByTimeAsync(2900);
  expect(screen.queryByText(QUESTION)).toBeNull();
  await vi.advanceTimersByTimeAsync(200);
  await second;
  screen.getByText(QUESTION);
  expect(PembleSdk.sendSurveyShow).toHaveBeenCalledWith({taskId: FEEDBACK_SURVEY_TASK_ID, taskVersion: 4});

  await vi.advanceTimersByTimeAsync(2600);
  fireEvent.click(screen.getByText('向我们提建议'));
  expect(navigate).toHaveBeenCalledWith(
    expect.objectContaining({params: expect.objectContaining({title: 'Pellumo意见反馈'})}),
  );
  expect(PembleSdk.submitSurvey).toHaveBeenCalledWith({
    taskId: FEEDBACK_SURVEY_TASK_ID,
    taskVersion: 4,
    timeCost: 2,
    data: {q: {type: 2, val: {id: 'b'}}},
  });
});

it('asks once, and never over something else', async () => {
  render(createElement(Provider));
  const rating = new RatingSurveyTask();
  const ask = async () => {
    void rating.start(ratingTask());
    await act(() => vi.advanceTimersByTimeAsync(1000));
    return screen.queryByText(QUESTION) !== null;
  };
  const press = async (button: string) => {
    fireEvent.click(screen.getByText(button));
    await act(() => vi.advanceTimersByTimeAsync(1000));
  };
  Dialog.alert('常用设备认证');
  expect(await ask()).toBe(false);
  await press('确定');
  expect(await ask()).toBe(true);
  await press('满意！评五颗星');
  expect(await ask()).toBe(false);
  rating.reset();
  expect(await ask()).toBe(true);
});

it('sends no answer that the survey does not offer', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const rating = new RatingSurveyTask();
  void rating.start(ratingTask({survey_task: {}}));
  rating.submit(0);
  expect(PembleSdk.submitSurvey).not.toHaveBeenCalled();
  expect(console.warn).toHaveBeenCalledOnce();
});

it('tells the service nothing more of a user whose session has ended', async () => {
  vi.spyOn(settings, 'surveyHost', 'get').mockReturnValue('/survey');
  const sent = vi.fn(async (_url: string) => Response.json({code: 0, data: {events: ['page_flow'], ...due}}));
  vi.stubGlobal('fetch', sent);
  userInstance.setInfo({employeeId: 7});
  await PembleSdk.init({userId: '7', deviceId: 'd1', extraParams: {}});
  expect(await PembleSdk.triggerEvent('page_flow')).toEqual(due);
  userInstance.endSession();
  expect(await PembleSdk.triggerEvent('page_flow')).toEqual(nothingDue);
  expect(sent).toHaveBeenCalledTimes(2);
});
