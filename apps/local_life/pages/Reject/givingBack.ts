import type {Id} from '@library/core/id';
import {call, listOf} from '@library/shared/http';
import {localSales, merchantChanged, salesGet, salesPost} from '@library/shared/localLife';
import {merchantApi} from '../../merchants/detail';

/** A reason for giving a merchant back: the text to show, and the value for the back end. */
export type Reason = {readonly value: string; readonly name: string};

export type Choice = {reasons: string; content: string; opportunity_id: Id};

const rejectReasons = salesGet<object, Readonly<Record<string, Readonly<Record<string, string>> | null>>>(
  '/sale_remark/reject/reasons/',
);
const releaseReasons = salesGet('/opportunity/unhold_history/reason/');

/** The back end groups the reasons. The page shows them as one list. */
const loadRejectReasons = async (): Promise<readonly Reason[]> =>
  Object.values((await call(rejectReasons)) ?? {}).flatMap(kind =>
    Object.entries(kind ?? {}).map(([value, name]) => ({value, name})),
  );

/** The answer is a bare list of reasons. Only an empty one comes in an envelope. */
async function loadReleaseReasons(): Promise<readonly Reason[] | undefined> {
  try {
    const answer = await localSales.exchange(releaseReasons);
    const texts = listOf<unknown>(Array.isArray(answer.data) ? answer.data : localSales.read(answer).data);
    return texts.length > 0 ? texts.map(text => ({value: String(text), name: String(text)})) : undefined;
  } catch (error) {
    localSales.tell(error);
    throw error;
  }
}

type Merchant = Partial<Omit<LocalLifeRoutes['Reject'], 'type'>> & {id: Id};

/** The two ways to give a merchant back: an assigned one is rejected, one in the user's pool is released. */
export const waysBack = {
  REJECT: {
    title: '驳回',
    reasonsTitle: '驳回原因',
    loadReasons: loadRejectReasons,
    confirm: salesPost<Choice>('/opportunity/reject/', {changes: merchantChanged}),
    isDone: async ({id, side = 'IS', isUnderApproval = false}: Merchant) =>
      !isUnderApproval && (await merchantApi.header(id, side))?.approval === true,
  },
  RELEASE: {
    title: '释放',
    reasonsTitle: '释放原因',
    loadReasons: loadReleaseReasons,
    confirm: salesPost<Choice>('/opportunity/status/change/', {changes: merchantChanged}),
    // Only a merchant in the user's pool can be released, so without the right it has left the pool.
    async isDone({id, side}: Merchant) {
      const rights = side && (await merchantApi.rights(id, side));
      return !!rights && rights.release?.visible !== true;
    },
  },
};
