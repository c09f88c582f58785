import {addReachedListener, isChinaNode, isInnerNet} from '@library/common/innerNet';
import {pageInstance} from '@library/common/session';
import appEventBus, {UPDATE_HOME_PAGE_LAYOUT} from '@library/core/eventBus';
import {stayClock} from '@library/shared/analytics';
import {AppState} from 'react-native';
import {
  collectHomePageExposure,
  collectHomePagePvByOpt,
  collectHomePagePvByTime,
  TRIGGER_PV,
} from '../events';
import {store} from '../store';
import {dataBoardActions} from '../store/dataBoard';
import type {DepartmentParams} from '../store/departments';
import {sharedWork} from '@library/core/sharedWork';

// Jobs that run while the home page has a department picker. Several pickers share them.

const FRESH_FOR = 60_000;
const SEEN_AFTER = 10_000;
const EXPOSURE_STEP = 5000;

type LayoutScope = {deptId?: number | string; salesId?: number | string};

/** Tells the host the chosen scope, for which it lays out the home page. */
export const keepHostInformed = sharedWork(() => {
  let told: DepartmentParams | undefined;
  // The scope of the layout that was asked for last, even if it is still loading.
  let asked: LayoutScope | undefined = pageInstance.getHomePageLayout().reqParams;
  const asking = appEventBus.addEventListener(UPDATE_HOME_PAGE_LAYOUT, (scope?: LayoutScope) => {
    asked = scope;
  });
  const tellScope = ({departmentId, employeeId}: DepartmentParams) => {
    if (departmentId) {
      if (String(asked?.deptId) !== String(departmentId)) {
        appEventBus.updateHomePageLayout({deptId: departmentId});
      }
    } else if (employeeId && String(asked?.salesId) !== String(employeeId)) {
      appEventBus.updateHomePageLayout({salesId: employeeId});
    }
  };
  const look = () => {
    const {DataBoard, DepartmentPicker} = store.getState();
    const {departmentParams, isProvisional} = DepartmentPicker;
    if (!DataBoard.departmentLoaded || isProvisional || told === departmentParams) return;
    told = departmentParams;
    tellScope(departmentParams);
  };
  look();
  const leave = store.subscribe(look);
  return () => {
    leave();
    asking.remove();
  };
});

/** Runs `start` now if the app is active, and each time that it comes back to the front; `stop` when it leaves. */
function whileActive(start: () => void, stop: () => void) {
  if (AppState.currentState === 'active') start();
  const subscription = AppState.addEventListener('change', next => (next === 'active' ? start() : stop()));
  return () => {
    subscription.remove();
    stop();
  };
}

export const keepFiguresFresh = sharedWork(() => {
  let timer: ReturnType<typeof setInterval> | undefined;
  const tick = () => {
    if (isInnerNet() && isChinaNode()) store.dispatch(dataBoardActions.updateRefreshTag());
  };
  const stop = () => clearInterval(timer);
  const start = () => {
    stop();
    tick();
    timer = setInterval(tick, FRESH_FOR);
  };
  const leave = whileActive(start, stop);
  // The figures load as soon as the company's network is reached, not only at the next tick.
  const connecting = addReachedListener(() => {
    if (AppState.currentState === 'active') start();
  });
  return () => {
    leave();
    connecting.remove();
  };
});

/** Reports how often and how long the home page is seen. */
export const countHomePageViews = sharedWork(() => {
  // Not cleared at the end: a shorter visit counts, too.
  setTimeout(collectHomePagePvByTime, SEEN_AFTER);
  const clock = stayClock({onStay: duration => collectHomePageExposure({duration}), every: EXPOSURE_STEP});
  const leave = whileActive(clock.start, clock.stop);
  const operations = appEventBus.addEventListener(TRIGGER_PV, () => void collectHomePagePvByOpt());
  return () => {
    leave();
    operations.remove();
  };
});
