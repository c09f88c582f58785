import {type HomeLayoutScope, type HomePageLayout, pageInstance, userInstance} from '@library/common/session';
import {EHomeLayoutVersion} from '@library/common/session/rules';
import appEventBus, {UPDATE_HOME_PAGE_LAYOUT} from '@library/core/eventBus';
import {latest} from '@library/core/latest';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {useEffect} from 'react';
import {Toast} from 'vantel';

/** Kept outside the page, because the user may leave it and come back before the answer. */
const isLoading$ = new StoreEmitter(false);
const loads = latest();

async function load(scope: HomeLayoutScope) {
  const isLatest = loads.start();
  isLoading$.emit(true);
  try {
    await pageInstance.fetchHomePageLayout(scope, userInstance.getInfo() as never);
  } catch (error) {
    if (!isLatest()) return;
    // The former cards stay, and show the new department.
    Toast.error('首页内容出错');
    console.log('首页内容出错', error);
  }
  if (isLatest()) isLoading$.emit(false);
}
appEventBus.addEventListener(UPDATE_HOME_PAGE_LAYOUT, load);

onUserReset(() => {
  loads.cancel();
  isLoading$.emit(false);
});

/** The present layout, and whether another one is being loaded. */
export function useHomeLayout(): {loading: boolean; layout: HomePageLayout} {
  const loading = useEmitterState(isLoading$);
  const layout = pageInstance.getHomePageLayout();
  const isNew = layout.version !== EHomeLayoutVersion.channel;
  useEffect(() => {
    if (isNew === userInstance.isNewHomePageBeta) return;
    // The tabs depend on the layout's version.
    userInstance.setNewHomePageBeta(isNew);
    pageInstance.setAppLayoutPageNew(userInstance.getCurrentAuthMenu());
  }, [isNew]);
  return {loading, layout};
}
