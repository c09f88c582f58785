import {appStorage} from '@library/common/session';

/** The branch of the back end from which web pages are served, such as "ppe_quorvel"; empty for none. */
export type Lane = string;

const KEY = '@dev:env';
const flags = {ppe_: 'x-use-ppe', quenby_: 'x-use-quenby'} as const;

const flagOf = (lane: Lane) => Object.entries(flags).find(([prefix]) => lane.startsWith(prefix))?.[1];

export const isLane = (text: string) => flagOf(text) !== undefined;

export function laneHeaders(lane: Lane): Record<string, string> {
  const flag = flagOf(lane);
  return flag ? {'x-qz-env': lane, [flag]: '1'} : {};
}

export const storedLane = (): Promise<Lane | null> => appStorage.getItem(KEY);
export const storeLane = (lane: Lane): Promise<unknown> => appStorage.setItem(KEY, lane);
