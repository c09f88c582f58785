import {settings} from '@library/common/config';

const LANE = 'x-qz-env';

/** Before a release it leads the gateway's requests to one of its versions. It is read at each request. */
export const ppeHeader: Record<string, string | number> = {
  'x-use-ppe': 1,
  [LANE]: settings.preReleaseLane,
};

let holders: readonly {lane: string}[] = [];
const follow = () => void (ppeHeader[LANE] = holders.at(-1)?.lane ?? settings.preReleaseLane);

/** Whoever opened the app last decides on the version, until that opening is gone. Gives back what ends it. */
export function holdLane(lane: unknown): () => void {
  if (typeof lane !== 'string' || lane === '') return () => {};
  const holder = {lane};
  holders = [...holders, holder];
  follow();
  return () => {
    holders = holders.filter(one => one !== holder);
    follow();
  };
}
