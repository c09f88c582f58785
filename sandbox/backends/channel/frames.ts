/*
 * Answers how far agents have come with their frame contracts. For each policy, claimsOf derives
 * every agent's promise from yesterday's costs and sets it beside the costs since the start;
 * frameOf then sums such claims into one frame. The first route shows the frames with a total on
 * top, the second the single claims on one frame. Progress in money is compared with timeProgress,
 * the part of the frame's days that has passed.
 */
import type {Frame, frameApi, FrameClaim, List} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, type KnownFields, Refusal, strict} from '../../backend';
import {seenDepartment, seenPerson} from '../../kinds/business';
import {accountsBy} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import {daysOf} from '../../world/dates';
import {found} from './found';
import {sortedBy} from './known';
import {accountsFor} from './scope';

/** The frame contracts, in which agents promise their costs of a year or of half a year. */
const policies = [
  {policyName: '2024年度框架政策', end: '2024-12-31'},
  {policyName: '2024上半年框架政策', end: '2024-06-30'},
] as const;
/**
 * Both policies begin on this day, so they differ in their end alone.
 */
const START = '2024-01-01';

/** The parts of all costs that count for a frame: "effect" leaves out brand advertising. */
const shares = {brand: {brand: 0.24, bid: 0.7, corrib: 0.06}, effect: {brand: 0, bid: 0.7, corrib: 0}};

/** The agents' promises as a part of their real costs: too little, nearly all, too much. */
const promisedParts = [0.3, 0.8, 1.2];
/** The part of a frame that agents have claimed. */
const CLAIMED = 0.8;

const sumOf = <Row>(rows: readonly Row[], read: (row: Row) => number) =>
  rows.reduce((sum, row) => sum + read(row), 0);

type Policy = (typeof policies)[number];

const daysUntil = (to: string) => daysOf({from: START, to}).length;
/** The last day that counts: yesterday, or the end of a frame that is over. */
const lastDayOf = ({world}: Call, {end}: Policy) => {
  // Days written as year, month and day sort as text in the order of time, so a plain comparison
  // finds the earlier one.
  const {yesterday} = costsAt(world.now());
  return yesterday < end ? yesterday : end;
};
/**
 * Reaches 1 once the frame is over, because lastDayOf then returns its end, and stays there.
 */
const timeProgress = (call: Call, policy: Policy) =>
  daysUntil(lastDayOf(call, policy)) / daysUntil(policy.end);

/**
 * Gives one claim for each agent among the caller's accounts. The category decides which parts of
 * the costs count: all of them for "brand", 0.7 for "effect".
 */
function claimsOf(call: Call, policy: Policy) {
  const share = shares[call.query['category'] as keyof typeof shares];
  if (!share) throw new Refusal(400, '框架类型不存在');
  const costs = costsAt(call.world.now());
  const days = daysUntil(policy.end);
  return accountsBy('agent', accountsFor(call)).map(({id, name, accounts}) => {
    const {brand, bid, corrib} = share;
    // Stays a function so that the claim route can also ask for the brand, bid or Corrib part over
    // the same days.
    const spentOn = (part: number) =>
      part * costs.inPeriod(accounts, {from: START, to: lastDayOf(call, policy)});
    const daily = sumOf(accounts, account => account.yesterday) * (brand + bid + corrib);
    // The agent's id picks the part, so the same agent keeps it on each request: id 7 leaves 1 and
    // gets 0.8. With 100 a day over 100 days that promises 8000. An id that is not a number finds
    // no part and counts as 1.
    const promised = daily * days * (promisedParts[Number(id) % promisedParts.length] ?? 1);
    return {name, promised, spent: spentOn(brand + bid + corrib), spentOn};
  });
}

/** The sums of the claims on one or more frames. A single one is compared with the time that has passed. */
function frameOf(policyName: string, claims: ReturnType<typeof claimsOf>, passed?: number): Frame {
  const promised = sumOf(claims, claim => claim.promised);
  const spent = sumOf(claims, claim => claim.spent);
  // The claims are 0.8 of the frame, so promises of 800 mean a frame of 1000. With 600 spent, the
  // progress is 60.00% of the frame, while the finish rate is 0.75 of the promises. Without
  // promises both are 0 instead of a division by zero.
  const signFrameAmount = promised / CLAIMED;
  const progress = signFrameAmount > 0 ? spent / signFrameAmount : 0;
  return {
    policyName,
    signFrameAmount,
    grandProgressTag: `${(progress * 100).toFixed(2)}%`,
    signFrameFinishRate: promised > 0 ? spent / promised : 0,
    isFinish: progress >= 1,
    isOverProgress: passed === undefined ? undefined : progress > passed,
  };
}

const fieldsOf = (category: string): KnownFields => ({
  deptId: seenDepartment,
  chooseSalesId: seenPerson,
  category: Object.keys(shares),
  cardCategory: [category],
});

export const frameRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/frame/amount': strict(
    {
      ...fieldsOf('FRAME_PERFORMANCE'),
      ...sortedBy('signFrameAmount', 'signFrameFinishRate', 'isFinish', 'isOverProgress'),
    },
    (call): List<Frame> => {
      // The claims are kept beside their policy because they are used twice, for the policy's own
      // row and for the total.
      const all = policies.map(policy => ({policy, claims: claimsOf(call, policy)}));
      const rows = all.map(({policy, claims}) =>
        frameOf(policy.policyName, claims, timeProgress(call, policy)),
      );
      // No passed time is given, since the frames end on different days; isOverProgress therefore
      // stays undefined here.
      const sum = frameOf(
        '合计',
        all.flatMap(({claims}) => claims),
      );
      // The total is put in front after the search and sort, so it stays first and still covers
      // the frames that the search leaves out.
      return {list: [sum, ...found(call, rows, 'policyName')]};
    },
  ),
  'GET /appMetrics/frame/amount/claim': strict(
    {
      ...fieldsOf('FRAME_CLAIM_PERFORMANCE'),
      policyName: policies.map(({policyName}) => policyName),
      searchName: 'any',
    },
    (call): AnswerTo<typeof frameApi.getFrameAmountClaim> => {
      const policy = policies.find(one => one.policyName === call.query['policyName']);
      if (!policy) throw new Refusal(400, '政策不存在');
      const claims = claimsOf(call, policy);
      // The whole frame includes the unclaimed part, so the claim rates add up to 0.8 and not to
      // 1: promises of 300 and 500 make a whole of 1000 and rates of 0.3 and 0.5.
      const whole = sumOf(claims, claim => claim.promised) / CLAIMED;
      // The "effect" category counts bids alone, so a split by kind is given for "brand" only.
      const hasKinds = call.query['category'] === 'brand';
      const rows = claims.map(({name, promised, spent, spentOn}): FrameClaim => ({
        name,
        claimRate: promised / whole,
        signFrameAmount: promised,
        signFrameFinishAmount: spent,
        signFrameFinishRate: spent / promised,
        isFinish: spent >= promised,
        isOverProgress: spent / promised > timeProgress(call, policy),
        signFrameFinishBrandAmount: hasKinds ? spentOn(shares.brand.brand) : undefined,
        signFrameFinishBidAmount: hasKinds ? spentOn(shares.brand.bid) : undefined,
        signFrameFinishCorribAmount: hasKinds ? spentOn(shares.brand.corrib) : undefined,
      }));
      return {claimVOList: found(call, rows, 'name')};
    },
  ),
};
