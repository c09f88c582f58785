import type {Id} from '@library/core/id';

export type StrategyRecord = {
  readonly strategyId?: Id;
  readonly name?: string;
  readonly picUrl?: string;
  readonly tags?: readonly string[] | null;
  /** JSON: see `plainText`. */
  readonly description?: string;
  readonly operationTag?: readonly number[] | null;
  readonly updateTime?: string;
  readonly likeCnt?: number;
  readonly likeFlag?: boolean;
  readonly collectibleCnt?: number;
  readonly collectibleFlag?: boolean;
  readonly shareCnt?: number;
};

export type StrategyTopicRecord = {
  readonly topicId: Id;
  readonly topicName?: string;
  readonly description?: string;
  readonly strategyListItems?: readonly StrategyRecord[] | null;
};

/** The back end's codes for a user's actions on a strategy. */
export const OPERATE_ACTION = {
  like: 1,
  collect: 2,
  share: 3,
  cancel_like: 4,
  cancel_collect: 5,
  scan: 6,
} as const;
export type OperateAction = (typeof OPERATE_ACTION)[keyof typeof OPERATE_ACTION];

/** The back end's codes for the places from which a strategy is opened. */
export const DETAIL_FORM_TYPE = {
  list: 1,
  listTopic: 2,
  searchResult: 3,
  topicList: 4,
  collectList: 5,
  relatedList: 6,
  watchRankList: 7,
  likeRankList: 8,
  shareRankList: 9,
  searchPage: 10,
} as const;

export const STRATEGY_TOP_TYPE = {like: 1, share: 2, scan: 3} as const;

const counted = (count: number | undefined, by: number) => (count ?? 0) + by;

/** The strategy after an action: its counts and marks change at once. */
export function updateStrategyOpInfo<Strategy extends StrategyRecord>(
  strategy: Strategy,
  action: number,
): Strategy {
  const {likeCnt, collectibleCnt, shareCnt} = strategy;
  switch (action) {
    case OPERATE_ACTION.like:
      return {...strategy, likeCnt: counted(likeCnt, 1), likeFlag: true};
    case OPERATE_ACTION.cancel_like:
      return {...strategy, likeCnt: counted(likeCnt, -1), likeFlag: false};
    case OPERATE_ACTION.collect:
      return {...strategy, collectibleCnt: counted(collectibleCnt, 1), collectibleFlag: true};
    case OPERATE_ACTION.cancel_collect:
      return {...strategy, collectibleCnt: counted(collectibleCnt, -1), collectibleFlag: false};
    case OPERATE_ACTION.share:
      return {...strategy, shareCnt: counted(shareCnt, 1)};
    default:
      return strategy;
  }
}

/** The plain text in a stored description. */
export type StrategyDescription = {readonly clearContent?: string};

const NOTHING = '--';

/** The text of a stored description: an object with its plain text, or one line of HTML. */
export function parseStrategyDescription(description: string | undefined): string {
  let stored: unknown;
  try {
    stored = JSON.parse(description ?? '');
  } catch {
    return NOTHING;
  }
  if (typeof stored === 'string') return /^<div>(.+)<\/div>$/.exec(stored)?.[1] ?? NOTHING;
  const text = (stored as StrategyDescription | null)?.clearContent;
  return typeof text === 'string' && text ? text : NOTHING;
}
