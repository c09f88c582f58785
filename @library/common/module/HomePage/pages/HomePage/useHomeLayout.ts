import {type HomeLayoutScope, type HomePageLayout, pageInstance, userInstance} from '@library/common/session';
import {EHomeLayoutVersion} from '@library/common/session/rules';
import appEventBus, {UPDATE_HOME_PAGE_LAYOUT} from '@library/core/eventBus';
import {latest} from '@library/core/latest';
import {useEffect, useState} from 'react';
import {Toast} from 'vantel';

/** The tabs follow the version of the layout. */
function updateFooter({version}: HomePageLayout) {
  userInstance.setNewHomePageBeta(version !== EHomeLayoutVersion.channel);
  pageInstance.setAppLayoutPageNew(userInstance.getCurrentAuthMenu());
}

/** The layout in use, and whether another one is on its way. */
export function useHomeLayout(): {loading: boolean; layout: HomePageLayout} {
  const [state, setState] = useState(() => ({loading: false, layout: pageInstance.getHomePageLayout()}));

  useEffect(() => {
    const updates = latest();
    const update = async (scope: HomeLayoutScope) => {
      const isLatest = updates.start();
      setState(old => ({...old, loading: true}));
      try {
        const layout = await pageInstance.fetchHomePageLayout(scope, userInstance.getInfo() as never);
        if (!isLatest()) return;
        updateFooter(layout);
        setState({loading: false, layout});
      } catch (error) {
        if (!isLatest()) return;
        // The old entries, for the new department.
        setState({loading: false, layout: pageInstance.getHomePageLayout()});
        Toast.error('首页内容出错');
        console.log('首页内容出错', error);
      }
    };
    const subscription = appEventBus.addEventListener(UPDATE_HOME_PAGE_LAYOUT, update);
    return () => {
      updates.cancel();
      subscription.remove();
    };
  }, []);
  return state;
}
