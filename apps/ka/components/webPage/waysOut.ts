import appEventBus from '@library/core/eventBus';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useStayTimer} from '@library/shared/analytics';

/** The ways to leave a web page. They do nothing once it isn't in front: a second press would close the next page. */
export function useWaysOut() {
  const {check} = usePageInFront();
  const {navigatePrev} = usePageNavigation<'ka'>();
  const ifInFront = (leave: () => void) => () => {
    if (check()) leave();
  };
  return {
    /** One page back. */
    goBack: ifInFront(() => navigatePrev(-1)),
    /** To where the user was before he came to the app. */
    leaveApp: ifInFront(() => appEventBus.appNavigateBack()),
    /** As the phone's back key does on a tab of the host. */
    leaveTab: ifInFront(() => appEventBus.pressBack()),
  };
}

/** In seconds. Longer views aren't reported: the phone was lying on a table. */
const LONGEST_VIEW = 1800;

/** Reports for how many seconds a page was open, when the app goes into the background and at `finish`. */
export const useViewTime = (report: (duration: number) => void) =>
  useStayTimer({
    least: 0,
    tellsOnLeaving: false,
    onStay(seconds) {
      const duration = Math.floor(seconds);
      if (duration <= LONGEST_VIEW) report(duration);
    },
  });
