import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {merchantApi, type SignActivity} from './detail';

export type SignVisit = {
  activity: SignActivity | undefined;
  isSignedIn: boolean;
  /** Where it couldn't be learned. */
  askAgain: (() => void) | undefined;
};

/** The user's own visit to a merchant. He may sign at the door at any time: it is looked up each time the page is seen. */
export function useSignActivity(merchant: Id, {skip = false} = {}): SignVisit {
  const {isInFront} = usePageInFront();
  const {
    data: activity,
    error,
    reload,
  } = useRequest({
    request: () => merchantApi.activity(merchant),
    defaultData: undefined,
    trigger: [merchant],
    skip: skip || !isInFront,
    keepData: true,
  });
  return {
    activity,
    isSignedIn: activity?.activityProgressStatus === 'WAIT_SIGN_OUT',
    askAgain: error === undefined ? undefined : () => void reload({isSilent: true}),
  };
}
