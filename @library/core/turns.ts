import {useEffect, useState} from 'react';
import {onUserReset} from './userReset';

let last: Promise<void> = Promise.resolve();

/**
 * What lays itself over the screen unasked, as questions and greetings after a sign-in do, waits for its turn. Ends
 * with the function that it gets.
 */
export async function takeTurn(): Promise<() => void> {
  const before = last;
  let end = () => {};
  last = new Promise(resolve => {
    end = resolve;
  });
  await before;
  return end;
}

/** The turn of a component, as long as it wants one. */
export function useTurn(isWanted: boolean): boolean {
  const [hasTurn, setTurn] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    let isWaiting = true;
    let end: (() => void) | undefined;
    const wait = async () => {
      const done = await takeTurn();
      if (!isWaiting) return done();
      end = done;
      setTurn(true);
    };
    void wait();
    return () => {
      isWaiting = false;
      end?.();
      setTurn(false);
    };
  }, [isWanted]);
  return isWanted && hasTurn;
}

// What the former user hasn't answered keeps nobody waiting.
onUserReset(() => {
  last = Promise.resolve();
});
