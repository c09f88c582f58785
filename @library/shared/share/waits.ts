import {useDeepEffect} from '@library/shared/data';
import {type DependencyList, useState} from 'react';

const LONGEST_WAIT = 10_000;

/** Fails if the work takes longer than ten seconds. */
export async function inTime<Value>(work: Promise<Value>): Promise<Value> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('It took too long')), LONGEST_WAIT);
  });
  try {
    return await Promise.race([work, end]);
  } finally {
    clearTimeout(timer);
  }
}

function waits() {
  let end = (_nothing: undefined) => {};
  const next = () => new Promise<undefined>(resolve => (end = resolve));
  let givenUp = next();
  return {
    /** Gives the result of the work, or `undefined` as soon as the share is given up. */
    wait: <Value>(work: Promise<Value>) => Promise.race([work, givenUp]),
    giveUp() {
      end(undefined);
      givenUp = next();
    },
  };
}

/**
 * For shares that take their time to prepare: the user can give up what he waits for, and begin another one at once. He
 * does so by `giveUp`, by leaving the page, and by what changes one of `subjects`: whether the sheet is open, or for whom
 * he shares.
 */
export function useGivingUp(subjects: DependencyList = []) {
  const [share] = useState(waits);
  useDeepEffect(() => share.giveUp, subjects);
  return share;
}

/** Calls `show(true)` if the work takes longer than a moment, and `show(false)` at its end. */
export async function showing<Value>(
  show: (isRunning: boolean) => void,
  work: Promise<Value>,
): Promise<Value> {
  const timer = setTimeout(() => show(true), 100);
  try {
    return await work;
  } finally {
    clearTimeout(timer);
    show(false);
  }
}
