import {errorReport} from '@library/common/monitoring';
import {rememberUser} from '@library/core/userReset';
import {useState} from 'react';
import {Toast} from 'vantel';

type Change = {
  change: (isOn: boolean) => Promise<unknown>;
  position: string;
  /** The text for a failure. Without it the user only sees the switch move back. */
  failure?: string;
};

/** Runs a change that the screen shows already. If it fails, the user is told. */
export async function tryChange({change, failure, position}: Change, isOn: boolean): Promise<boolean> {
  const isSameUser = rememberUser();
  try {
    await change(isOn);
    return true;
  } catch (error) {
    if (!isSameUser()) return false;
    console.warn(failure ?? position, error);
    if (failure) Toast.error(failure);
    errorReport(error, {position, message: failure});
    return false;
  }
}

/**
 * A switch that moves at once, and back if the change fails. After its own changes it follows `known`, because a change
 * that was begun on an earlier visit to the page may end only now.
 */
export function useToggle(known: boolean, change: Change) {
  const [agreed, setAgreed] = useState(known);
  const [wished, setWished] = useState(known);
  const [followed, setFollowed] = useState(known);
  const [underway, setUnderway] = useState(0);
  if (known !== followed && underway === 0) {
    setFollowed(known);
    setAgreed(known);
  }
  const toggle = async (wish: boolean) => {
    setWished(wish);
    setUnderway(count => count + 1);
    if (await tryChange(change, wish)) setAgreed(wish);
    setUnderway(count => count - 1);
  };
  return {value: underway > 0 ? wished : agreed, onChange: (wish: boolean) => void toggle(wish)};
}
