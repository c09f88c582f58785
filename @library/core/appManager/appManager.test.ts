import {AppManager, type BundleInfo, type RunCallback} from '@platform/bundleLoader';
import {expect, it, vi} from 'vitest';
import {registerComponent} from '../embedManager/registry';
import {hostServices} from '../hostServices';
import {createNavigator} from '../navigation';
import {OstrelAppManager} from './appManager';

const bundle = (bundle_version: string, source_from = 'app') => ({bundle_version, source_from}) as BundleInfo;
const hotUpdate = (version: string) => bundle(version, 'wystan');

/** The phone answers one run after the other with these. */
function answerRuns(...answers: (() => Parameters<RunCallback>)[]) {
  const run = vi.spyOn(AppManager, 'runAppWithOption').mockImplementation(async (_key, _options, done) => {
    const answer = answers.shift();
    if (answer) done(...answer());
  });
  const report = vi.spyOn(hostServices, 'reportError').mockImplementation(() => {});
  return {run, reports: () => report.mock.calls.map(([error]) => (error as Error).message)};
}

const load = (key: string) =>
  new Promise<Parameters<RunCallback>>(resolve => {
    OstrelAppManager.loadJsCode('runApp', key, (...answer) => resolve(answer));
  });

const register = (key: string) => createNavigator(key as never, {Page: () => null} as never);

it('replaces a hot update that does not register, and never takes that version again in this run', async () => {
  const {run, reports} = answerRuns(
    () => [{code: 0}, hotUpdate('2')],
    () => (register('fallback'), [{code: 0}, bundle('1'), hotUpdate('2')]),
    () => [{code: 0}, bundle('1'), hotUpdate('2')],
    () => [{code: 0}, bundle('1'), hotUpdate('3')],
  );
  expect(await load('fallback')).toEqual([{code: 0}, bundle('1'), undefined]);
  expect(run.mock.calls.map(([, options]) => options)).toEqual([{}, {fromAppBuild: true, forceLoad: true}]);
  expect(reports()).toEqual(['fallback热更新加载失败，失败版本为2']);

  register('fallback');
  expect(await load('fallback')).toEqual([{code: 0}, bundle('1'), undefined]);
  expect(await load('fallback')).toEqual([{code: 0}, bundle('1'), hotUpdate('3')]);
});

it('reports twice and restarts for nothing when the built-in copy does not register either', async () => {
  const {reports} = answerRuns(
    () => [{code: 304}, hotUpdate('2')],
    () => [{code: 0}, bundle('1'), hotUpdate('2')],
  );
  expect(await load('broken')).toEqual([{code: 0}, bundle('1'), undefined]);
  expect(reports()).toEqual(['broken热更新加载失败，失败版本为2', '加载broken内置包失败']);
});

it('counts a bundle without pages by the components that it lends, and never restarts for it', async () => {
  const {reports} = answerRuns(() => {
    registerComponent('homepage', {appAuthCode: 'lender', componentCode: 'card', component: () => null});
    return [{code: 0}, hotUpdate('2'), hotUpdate('3')];
  });
  expect(await load('lender')).toEqual([{code: 0}, hotUpdate('2'), undefined]);
  expect(reports()).toEqual([]);
});
