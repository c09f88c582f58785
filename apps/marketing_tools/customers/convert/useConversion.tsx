import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {BackendFailure, callForBody, failureText, tellFailure, writtenText} from '@library/shared/http';
import {useCallback, useState} from 'react';
import {Dialog, Toast} from 'vantel';
import {radarEvents} from '../../analytics/radarEvents';
import {API} from '../../api';
import {
  CLAIM,
  JUST_CLOSE,
  NEED_EDIT_INFO,
  REVEAL_ALL_DETAILS_BUSINESS,
} from '../../constants/opportunityCodes';
import {
  COVER_SUCCESS,
  NEED_MERGE,
  NEED_MODIFY,
  OTHERS_TRACKING_CLUE,
  SELF_TRACKING_CLUE,
} from '../../tracks/vocabulary';
import type {ToolkitClue} from '../types';
import {IncompleteInfoModal} from './IncompleteInfoModal';
import {type Converted, convertClue} from './convertClue';

/** The fields that a clue, and a track of it, have in common. */
export type Convertible = Pick<
  ToolkitClue,
  | 'clueId'
  | 'companyName'
  | 'provinceId'
  | 'firstIndustryId'
  | 'clueBelongingStatus'
  | 'clueName'
  | 'clueContactInfos'
> & {clueChannelName?: string};

export type ConversionPage = {
  /** The name of the page in analytics. */
  source: string;
  onStart: (clueId: Id) => void;
  /** Opens the form for the customer's data. */
  correctInfo: (clueId: Id) => void;
  /** Shows the new opportunity in place of the page. */
  openOpportunity: (opportunityId: Id) => void;
  /** Set by the clue's own page, on which the user may stay after the conversion. */
  mayStay?: boolean;
  /** Whether the page says nothing about this failure of the check. */
  isSilent?: (message: string) => boolean;
};

const CREATED = '商机创建成功';

const codeOf = (failure: unknown) => (failure instanceof BackendFailure ? Number(failure.code) : undefined);

const editsFirst = [...NEED_EDIT_INFO, ...REVEAL_ALL_DETAILS_BUSINESS];

/** Makes an opportunity of a clue: `showBusinessPrompt(clue)`. Draw `conversionDialog` on the page. */
export function useConversion(page: ConversionPage) {
  const {check: isInFront} = usePageInFront();
  const [incomplete, setIncomplete] = useState<Convertible>();
  const [isAsking, setAsking] = useState(false);

  const offerCorrection = (clue: Convertible, title: string, content: string) =>
    Dialog.confirm({
      title,
      content,
      size: 'lg',
      okText: '修改客户资料',
      onOk: () => page.correctInfo(clue.clueId),
    });

  const [combineBusiness] = useOneAtATime(async (clue: Convertible, merge?: boolean, claim?: boolean) => {
    const {clueId} = clue;
    if (merge) radarEvents.collectCombineBusiness(page.source, clueId);
    else radarEvents.collectMergeBusiness(page.source, clueId);
    let answer: Converted;
    try {
      answer = await convertClue({clueId, merge: !!merge, request: !!claim});
    } catch (failure) {
      return tellRefusal(clue, failure);
    }
    if (Number(answer.code) !== COVER_SUCCESS) return;
    // The id of any of its clues opens the opportunity.
    const open = () => isInFront() && page.openOpportunity(clueId);
    if (claim) {
      Toast.success({content: '认领成功', duration: 1500});
      open();
      return;
    }
    // If the user has gone to another page, a toast takes the place of the question.
    if (!isInFront()) return void Toast.success(CREATED);
    const tell = page.mayStay ? Dialog.confirm : Dialog.alert;
    tell({title: CREATED, content: answer.message, okText: '我知道了', onOk: open});
  });

  function tellRefusal(clue: Convertible, failure: unknown) {
    const code = codeOf(failure) ?? Number.NaN;
    const needsCorrection = editsFirst.includes(code);
    const content = needsCorrection
      ? (writtenText((failure as BackendFailure).body, ['message']) ??
        '无法创建商机，请确认所填写客户信息是否正确')
      : failureText(failure);
    if (!isInFront()) tellFailure(failure, undefined, content);
    else if (needsCorrection) offerCorrection(clue, '提示', content);
    else if (JUST_CLOSE.includes(code)) Dialog.alert({title: '提示', content, okText: '我知道了'});
    else if (code === CLAIM) {
      const showClaim = () => void combineBusiness(clue, false, true);
      Dialog.confirm({title: '提示', content, okText: '认领', onOk: showClaim});
    } else Toast.error(content);
  }

  const [start] = useOneAtATime(async (clue: Convertible) => {
    const {clueId, companyName, provinceId, firstIndustryId, clueBelongingStatus} = clue;
    page.onStart(clueId);
    if (!companyName || !provinceId || !firstIndustryId) {
      setIncomplete(clue);
      setAsking(true);
      return;
    }
    if (clueBelongingStatus !== SELF_TRACKING_CLUE && clueBelongingStatus !== OTHERS_TRACKING_CLUE) return;
    try {
      const {code} = await callForBody(API.checkClueConflict, {clueId});
      if (Number(code) !== COVER_SUCCESS) return;
    } catch (failure) {
      // Nothing is asked over another page.
      const code = isInFront() ? codeOf(failure) : undefined;
      if (code === NEED_MERGE) {
        Dialog.confirm({
          content: '该线索的公司已被你置为商机，\n是否进行合并？',
          okText: '合并商机',
          onOk: () => void combineBusiness(clue, true),
        });
      } else if (code === NEED_MODIFY) {
        const how = '可查看客户公司信息是否正确，修改后再\n尝试置为商机。';
        offerCorrection(clue, '该线索的公司已被他人置为商机', how);
      } else if (!page.isSilent?.(failureText(failure))) tellFailure(failure);
      return;
    }
    await combineBusiness(clue);
  });

  const showBusinessPrompt = useCallback((clue: Convertible) => void start(clue), [start]);

  const conversionDialog = (
    <IncompleteInfoModal
      data={incomplete}
      visible={isAsking}
      onBackgroundPress={() => setAsking(false)}
      navigateFunc={() => incomplete && page.correctInfo(incomplete.clueId)}
    />
  );
  return {showBusinessPrompt, conversionDialog};
}
