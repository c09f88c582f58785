import {hostServices, type PageMove} from '../hostServices';
import {getCurrentApp} from './routeState';
import type {Refusal} from './transitions';
import type {NavState} from './types';

// Waits until the state is in the store, because a reducer may neither show toasts nor send reports.

export function reportRefusal(old: NavState, {toast, error, ...context}: Refusal) {
  const currentAppName = getCurrentApp(old).routeName;
  queueMicrotask(() => {
    if (toast) hostServices.toast(toast);
    hostServices.reportError(new Error(error), {
      position: `routeError-${context.additionalInfo}`,
      currentAppName,
      currentRouteName: old.currentName,
      ...context,
    });
  });
}

export function reportMove(old: NavState, nav: NavState, enter_type: PageMove['enter_type']) {
  const move: PageMove = {
    source_page: old.currentName,
    current_page: nav.currentName,
    enter_type,
    ext_info: {source_app: getCurrentApp(old).routeName, current_app: getCurrentApp(nav).routeName},
    routeParams: nav.params,
    left: {page_name: old.currentName, routeParams: old.params},
  };
  queueMicrotask(() => hostServices.pageMoved(move));
}
