import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {call, listOf, tellFailure} from '@library/shared/http';
import {planApis} from '../../api/plans';

const MAX_ADV_AMOUNT = 20;

type AdvertiserScope = {advertiserId: readonly string[]; advertiserName: string};

/** The accounts whose plans are shown as long as none is chosen; `undefined` until they are loaded. */
export const useDefaultScope = (): AdvertiserScope | undefined =>
  useRequest<AdvertiserScope>({
    async request() {
      const all = listOf<{advId: Id; advName?: string}>(await call(planApis.adListDefaultAdvList));
      const first = all.slice(0, MAX_ADV_AMOUNT);
      const names = first.map(({advId, advName}) => advName || advId).join('、');
      return {
        advertiserId: first.map(({advId}) => String(advId)),
        advertiserName: `${names}(${first.length}个)`,
      };
    },
    trigger: [],
    onError: tellFailure,
  }).data;
