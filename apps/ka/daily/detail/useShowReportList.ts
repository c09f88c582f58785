import {useAppPages, usePageInFront, usePageNavigation} from '@library/core/navigation';

/** Leaves a page for the list of reports: back to it, or in the page's place where there is none below. */
export function useShowReportList() {
  const {navigatePrev, navigateReplace} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  const pages = useAppPages();
  return () => {
    if (!isInFront()) return;
    if (pages.some(({routeName}) => routeName === 'DailyReportList')) {
      navigatePrev({routeName: 'DailyReportList'});
    } else navigateReplace({routeName: 'DailyReportList'});
  };
}
