import {errorReport} from '@library/common/monitoring';
import {useState} from 'react';
import {Toast} from 'vantel';

type Change = {
  change: (isOn: boolean) => Promise<unknown>;
  position: string;
  /** What the user is told; without it he only sees the switch go back. */
  failure?: string;
};

/** Carries out a change that is already shown. Says so when it fails. */
export async function tryChange({change, failure, position}: Change, isOn: boolean): Promise<boolean> {
  try {
    await change(isOn);
    return true;
  } catch (error) {
    console.warn(failure ?? position, error);
    if (failure) Toast.error(failure);
    errorReport(error, {position, message: failure});
    return false;
  }
}

/** A switch that moves at once, and back when the change has failed. */
export function useToggle(initial: boolean, change: Change) {
  const [isOn, setOn] = useState(initial);
  const toggle = async (wish: boolean) => {
    setOn(wish);
    if (!(await tryChange(change, wish))) setOn(!wish);
  };
  return {value: isOn, onChange: (wish: boolean) => void toggle(wish)};
}
