import {usePageInFront, usePageNavigation} from '@library/core/navigation';

/** Closes the page. A web page that asks for it when another page lies above closes nothing: not that one. */
export function useLeave() {
  const {check} = usePageInFront();
  const {navigatePrev} = usePageNavigation<'ostrel_app'>();
  return () => {
    if (check()) navigatePrev(-1);
  };
}
