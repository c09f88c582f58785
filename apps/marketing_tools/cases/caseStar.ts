import type {Id} from '@library/core/id';
import {tellFailure} from '@library/shared/http';
import {Alert} from 'react-native';
import {Toast} from 'vantel';
import {isSecondTap} from 'vantel/inner';
import {caseEvents} from '../analytics/caseEvents';
import {markCase, markOf, unMarkCase} from '../store/cases';
import {type AdCase, CASE_CATEGORY} from './model';

/** Asks before cases are removed from the favourites. */
export const askToUnMark = (unMark: () => void) =>
  Alert.alert('提示', '取消收藏后，将不在我的收藏下展示。', [
    {text: '取消', style: 'cancel'},
    {text: '我知道了', style: 'destructive', onPress: unMark},
  ]);

/** Removes cases from the favourites, and shows the result. Gives whether this call has removed them. */
export async function dropFavourites(ids: readonly Id[]): Promise<boolean> {
  try {
    const hasGone = await unMarkCase(ids);
    if (hasGone) Toast.show('取消收藏成功');
    return hasGone;
  } catch (failure) {
    tellFailure(failure);
    return false;
  }
}

export type CaseStarOptions = {
  /** Called when the case has become a favourite, which can now be filed. */
  onMarked?: (marked: AdCase) => void;
  onUnMarked?: (unmarked: AdCase) => void;
  /** Whether to ask before a case is removed from the favourites. */
  asks?: boolean;
  /** The events that a press reports. */
  events?: {mark: (id: Id) => void; unMark: (id: Id) => void};
};

const inLists = {
  mark: caseEvents.collectChangeCaseHubListRemark,
  unMark: (id: Id) => caseEvents.collectChangeCaseHubListUnRemark(id),
};

let lastPress: {id?: Id; at: number} = {at: 0};

/** Whether this is the second tap of a double tap: it would remove the new favourite, and its categories with it. */
function takesBack(id: Id) {
  const isSecond = lastPress.id === id && isSecondTap(lastPress.at);
  lastPress = {id, at: performance.now()};
  return isSecond;
}

/** Gives the handler for a press on a case's star. */
export function caseStar({onMarked, onUnMarked, asks = true, events = inLists}: CaseStarOptions) {
  async function mark(pressed: AdCase) {
    const {id: caseId, caseCategory = CASE_CATEGORY.DATABASE, itemId} = pressed;
    events.mark(caseId);
    try {
      if (await markCase({caseId, caseCategory, itemId})) onMarked?.(pressed);
    } catch (failure) {
      tellFailure(failure);
    }
  }

  async function unMark(pressed: AdCase) {
    events.unMark(pressed.id);
    if (await dropFavourites([pressed.id])) onUnMarked?.(pressed);
  }

  return (pressed: AdCase) => {
    if (takesBack(pressed.id)) return;
    if (!markOf(pressed).remark) void mark(pressed);
    else if (asks) askToUnMark(() => void unMark(pressed));
    else void unMark(pressed);
  };
}
