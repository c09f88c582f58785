import {usePageInFront, usePageNavigation} from '@library/core/navigation';

/** Closes the page. If a web page asks for that while another page is in front, nothing is closed. */
export function useLeave() {
  const {check} = usePageInFront();
  const {navigatePrev} = usePageNavigation<'ostrel_app'>();
  return () => {
    if (check()) navigatePrev(-1);
  };
}
