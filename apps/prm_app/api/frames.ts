import type {Option} from '@library/shared/pickers';
import {endpoint} from './client';
import type {Figures} from './consumption';
import type {List, Scope, SortedSearch} from './endpoints';

export const frameCategories = [
  {value: 'brand', label: '品牌框'},
  {value: 'effect', label: '效果框'},
] as const satisfies readonly Option<string>[];
export type FrameCategory = (typeof frameCategories)[number]['value'];

/** Whether the amount is reached, and whether it is ahead of the time that has passed. */
type Progress = {isFinish?: boolean | null; isOverProgress?: boolean | null};

/** The amount that agents have promised to spend under a policy. */
export type Frame = Progress & {policyName?: string | null; grandProgressTag?: string | null} & Figures<
    'signFrameAmount' | 'signFrameFinishRate'
  >;
/** A claim to a part of a frame. */
export type FrameClaim = Progress & {name?: string | null} & Figures<
    | 'claimRate'
    | 'signFrameAmount'
    | 'signFrameFinishAmount'
    | 'signFrameFinishRate'
    | 'signFrameFinishBrandAmount'
    | 'signFrameFinishBidAmount'
    | 'signFrameFinishCorribAmount'
  >;

export type FrameQuery = Scope & {category: FrameCategory};
export type FrameClaimQuery = FrameQuery & {policyName: string; searchName?: string};

export const frameApi = {
  /** The first row is the sum of the others, in any order. */
  getFrameAmount: endpoint<FrameQuery & Pick<SortedSearch, 'sortBy' | 'sortType'>, List<Frame>>(
    '/appMetrics/frame/amount',
    'FRAME_PERFORMANCE',
  ),
  getFrameAmountClaim: endpoint<FrameClaimQuery, {claimVOList?: readonly FrameClaim[] | null}>(
    '/appMetrics/frame/amount/claim',
    'FRAME_CLAIM_PERFORMANCE',
  ),
};
