import {type HomeLayoutScope, type HomePageLayout, pageInstance, userInstance} from '@library/common/session';
import {EHomeLayoutVersion} from '@library/common/session/rules';
import appEventBus, {UPDATE_HOME_PAGE_LAYOUT} from '@library/core/eventBus';
import {latest} from '@library/core/latest';
import {isRefusal} from '@library/core/refusal';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {onUserReset} from '@library/core/userReset';
import {useEffect, useState} from 'react';
import {Toast} from 'vantel';

const isNew = ({version}: HomePageLayout) => version !== EHomeLayoutVersion.channel;

/** Updates the tabs, which depend on the layout's version. */
function updateFooter(layout: HomePageLayout) {
  userInstance.setNewHomePageBeta(isNew(layout));
  pageInstance.setAppLayoutPageNew(userInstance.getCurrentAuthMenu());
}

const updates = latest();
/**
 * The scope whose layout is being loaded. It outlives the page, because the user may leave it and come back before the
 * answer.
 */
let awaited: HomeLayoutScope | undefined;

onUserReset(() => {
  updates.cancel();
  awaited = undefined;
});

/** The present layout, and whether another one is being loaded. */
export function useHomeLayout(): {loading: boolean; layout: HomePageLayout} {
  const [state, setState] = useState(() => ({
    loading: awaited !== undefined,
    layout: pageInstance.getHomePageLayout(),
  }));

  useEffect(() => {
    let isHere = true;
    let endTries = () => {};
    const update = (scope: HomeLayoutScope) => {
      endTries();
      awaited = scope;
      setState(old => ({...old, loading: true}));
      let isTold = false;
      const tellOf = (error: unknown) => {
        if (isTold || !isHere) return;
        isTold = true;
        // The former cards, which now show the new department.
        setState({loading: false, layout: pageInstance.getHomePageLayout()});
        Toast.error('首页内容出错');
        console.log('首页内容出错', error);
      };
      const load = async () => {
        const isLatest = updates.start();
        try {
          const layout = await pageInstance.fetchHomePageLayout(scope, userInstance.getInfo() as never);
          if (!isLatest()) return false;
          awaited = undefined;
          if (isHere) {
            updateFooter(layout);
            setState({loading: false, layout});
          }
          return true;
        } catch (error) {
          if (isLatest()) {
            if (isRefusal(error)) awaited = undefined;
            tellOf(error);
          }
          throw error;
        }
      };
      endTries = tryUntilThere(load, {startsNow: true});
    };
    const held = pageInstance.getHomePageLayout();
    if (awaited) update(awaited);
    // The layout may have come while the page was closed.
    else if (isNew(held) !== userInstance.isNewHomePageBeta) updateFooter(held);
    const subscription = appEventBus.addEventListener(UPDATE_HOME_PAGE_LAYOUT, update);
    return () => {
      isHere = false;
      endTries();
      subscription.remove();
    };
  }, []);
  return state;
}
