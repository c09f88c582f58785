import {settings} from '@library/common/config';

const LANE = 'x-qz-env';

/**
 * Headers that lead the gateway's requests to one of its versions before a release. They are read at each request, so
 * `holdLane` can change them.
 */
export const ppeHeader: Record<string, string | number> = {
  'x-use-ppe': 1,
  [LANE]: settings.preReleaseLane,
};

let holders: readonly {lane: string}[] = [];
const follow = () => void (ppeHeader[LANE] = holders.at(-1)?.lane ?? settings.preReleaseLane);

/** Leads requests to `lane` until the returned function is called. Of several lanes the latest counts. */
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
