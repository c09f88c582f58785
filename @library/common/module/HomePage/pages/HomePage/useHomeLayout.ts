import {type HomeLayoutScope, type HomePageLayout, pageInstance, userInstance} from '@library/common/session';
import {EHomeLayoutVersion} from '@library/common/session/rules';
import appEventBus, {UPDATE_HOME_PAGE_LAYOUT} from '@library/core/eventBus';
import {latest} from '@library/core/latest';
import {onUserReset} from '@library/core/userReset';
import {useEffect, useState} from 'react';
import {Toast} from 'vantel';

const isNew = ({version}: HomePageLayout) => version !== EHomeLayoutVersion.channel;

/** The tabs follow the version of the layout. */
function updateFooter(layout: HomePageLayout) {
  userInstance.setNewHomePageBeta(isNew(layout));
  pageInstance.setAppLayoutPageNew(userInstance.getCurrentAuthMenu());
}

const updates = latest();
/** Whose layout is on its way: the user may leave the page and be back before it is there. */
let awaited: HomeLayoutScope | undefined;

onUserReset(() => {
  updates.cancel();
  awaited = undefined;
});

/** The layout in use, and whether another one is on its way. */
export function useHomeLayout(): {loading: boolean; layout: HomePageLayout} {
  const [state, setState] = useState(() => ({
    loading: awaited !== undefined,
    layout: pageInstance.getHomePageLayout(),
  }));

  useEffect(() => {
    let isHere = true;
    const update = async (scope: HomeLayoutScope) => {
      const isLatest = updates.start();
      awaited = scope;
      setState(old => ({...old, loading: true}));
      try {
        const layout = await pageInstance.fetchHomePageLayout(scope, userInstance.getInfo() as never);
        if (!isLatest()) return;
        awaited = undefined;
        if (!isHere) return;
        updateFooter(layout);
        setState({loading: false, layout});
      } catch (error) {
        if (!isLatest()) return;
        awaited = undefined;
        if (!isHere) return;
        // The old entries, for the new department.
        setState({loading: false, layout: pageInstance.getHomePageLayout()});
        Toast.error('首页内容出错');
        console.log('首页内容出错', error);
      }
    };
    const held = pageInstance.getHomePageLayout();
    if (awaited) void update(awaited);
    // It came while the user was elsewhere, perhaps on a page that has no tab any more.
    else if (isNew(held) !== userInstance.isNewHomePageBeta) updateFooter(held);
    const subscription = appEventBus.addEventListener(UPDATE_HOME_PAGE_LAYOUT, update);
    return () => {
      isHere = false;
      subscription.remove();
    };
  }, []);
  return state;
}
