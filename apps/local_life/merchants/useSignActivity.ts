import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {useMerchantChanges} from '@library/shared/localLife';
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
  const changes = useMerchantChanges();
  const {data, error, reload} = useRequest<{activity: SignActivity | undefined} | undefined>({
    request: async () => ({activity: await merchantApi.activity(merchant)}),
    defaultData: undefined,
    // What was known before the user signed would offer him to sign a second time.
    trigger: [merchant, changes],
    skip: skip || !isInFront,
  });
  const activity = data?.activity;
  return {
    activity,
    isSignedIn: activity?.activityProgressStatus === 'WAIT_SIGN_OUT',
    askAgain: error === undefined ? undefined : () => void reload({isSilent: true}),
  };
}
