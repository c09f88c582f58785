import {usePageInFront, usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import type {FormModel} from '@library/shared/forms';
import {BackendFailure, call, failureText, isUnanswered, writtenText} from '@library/shared/http';
import {ModalLoading} from '@library/shared/ui';
import {useRef, useState} from 'react';
import {Dialog, Toast} from 'vantel';
import {CUSTOMER_INFO, radarEvents} from '../../analytics/radarEvents';
import {API} from '../../api';
import {markStale} from '../../store/changes';
import {COVER_SUCCESS, SELF_OWNED_OPPORTUNITY} from '../../tracks/vocabulary';
import {ContactActionSheet, type ContactActions} from '../contact/ContactActionSheet';
import {convertClue, type Converted} from '../convert/convertClue';
import type {CustomerIdentity, ToolkitClue} from '../types';
import {
  OWN_OPPORTUNITY_WITHOUT_INDUSTRY,
  UPDATE_STRATEGY,
  type UpdateStrategy,
} from './customerInfoConstants';
import {type CustomerInfo, faultsIn, infoOf, isEqualDiff, updateOf} from './model';
import {promptFor} from './refusals';

const TOAST_TIME = 500;
const SEVERAL_CLUES = '当前商机下关联多个线索，您需在如下操作中进行选择';

/** For all linked clues, or for this one alone. */
const choices = {
  merge: [
    {
      text: '合并当前商机关联的全部线索',
      description: '执行该操作将把当前商机关联的线索全部合并到已有商机',
    },
    {text: '仅合并当前线索', description: '执行该操作将仅把当前线索合并到已有商机，当前商机保留'},
  ],
  change: [
    {text: '同步修改关联线索', description: '执行该操作将更改当前商机下关联的其它线索的公司名称'},
    {text: '仅修改当前线索', description: '执行该操作将释放当前商机下关联的其它线索'},
  ],
} as const;

const messageOf = (failure: unknown) =>
  (failure instanceof BackendFailure && writtenText(failure.body, ['message'])) || failureText(failure);

type Save = {
  /** It comes before a claim: the name isn't checked, and the page stays. */
  isForClaim?: boolean;
  /** Refusals that the user has answered since he pressed the button. */
  answered?: readonly number[];
  /** What he has decided then. It doesn't hold for the next press: the company may be another one. */
  updateStrategy?: UpdateStrategy;
};

type Decided = Required<Omit<Save, 'isForClaim'>>;

type SaveOptions = {
  identities: readonly CustomerIdentity[];
  isOpportunity: boolean;
  onSaved: () => void;
};

/**
 * Saves a customer, and asks the user what shall become of him when his company is somebody's opportunity. The page
 * draws `saveSheet`.
 */
export function useSaveCustomer(
  clue: ToolkitClue,
  form: FormModel<CustomerInfo>,
  {identities, isOpportunity, onSaved}: SaveOptions,
) {
  const [{refresh}] = useState(useRouteParams<'marketing_tools', 'CustomerInfoEdit'>());
  const {navigatePrev, navigateReplace} = usePageNavigation<'marketing_tools'>();
  const {isInFront: isSeen, check: isInFront} = usePageInFront();
  const [sheet, setSheet] = useState<ContactActions>();
  const errorCode = useRef(0);
  const {clueId} = clue;
  const {companyName, industry, area} = infoOf(clue);

  const tellSaved = (saved: object | null | undefined, updateStrategy: UpdateStrategy) => {
    if (typeof refresh === 'function')
      refresh({clueId, ...saved, updateStrategy, errorCode: errorCode.current});
    else markStale('radar', 'opportunities');
  };

  const [saveClue, isSaving] = useOneAtATime(async (how: Save = {}) => {
    const {isForClaim = false, answered = [], updateStrategy = UPDATE_STRATEGY.DEFAULT} = how;
    const info = form.values();
    const update = updateOf(clue, info, {
      checkName: !isForClaim && info.companyName !== companyName,
      updateStrategy,
      identities,
    });
    const {updateStrategy: _strategy, ...changes} = isEqualDiff(clue, update);
    let saved;
    try {
      saved = await call(API.updateClue, update);
    } catch (failure) {
      const code = Number(failure instanceof BackendFailure && failure.code) || 0;
      errorCode.current = code;
      const isAsked = isInFront() && ask(code, messageOf(failure), {answered, updateStrategy});
      if (isAsked) return;
      // Only the answer may have been lost: the pages below ask how things stand.
      if (isUnanswered(failure)) tellSaved(undefined, updateStrategy);
      radarEvents.collectSaveCustomerInfoFail(clueId, Object.keys(changes));
      Toast.error(messageOf(failure));
      return;
    }
    onSaved();
    Toast.show({content: '保存成功', duration: TOAST_TIME});
    tellSaved(saved, updateStrategy);
    radarEvents.collectSaveCustomerInfoSuccess(clueId, Object.keys(changes));
    if (isForClaim) await claim({answered, updateStrategy});
    else if (isInFront()) navigatePrev(-1);
  });

  async function claim(how: Decided) {
    const wasOwn = clue.clueBelongingStatus === SELF_OWNED_OPPORTUNITY;
    let answer: Converted;
    try {
      answer = await convertClue({clueId, merge: false, request: true}, wasOwn);
    } catch (failure) {
      // After a request that got lost there is nothing to correct.
      if (isInFront() && !isUnanswered(failure)) reveal(messageOf(failure), () => void saveClue(how));
      else Toast.error(messageOf(failure));
      return;
    }
    if (Number(answer.code) !== COVER_SUCCESS) return;
    Toast.success({content: '认领成功', duration: TOAST_TIME});
    tellSaved(answer.data, how.updateStrategy);
    // It is found by any of its clues.
    if (isInFront()) navigateReplace({routeName: 'OpportunityDetail', params: {opportunityId: clueId}});
  }

  const reveal = (content: string, saveAgain: () => void) =>
    Dialog.confirm({
      title: '提示',
      content,
      onCancel: () => form.set({industry, area}),
      onOk() {
        form.set({companyName});
        saveAgain();
      },
    });

  /** Whether there is a question to the refusal. */
  function ask(code: number, message: string, how: Decided): boolean {
    const next = {...how, answered: [...how.answered, code]};
    const saveWith = (restored: Partial<CustomerInfo>) => () => {
      // Refused once more for the same, the user must get back to the form.
      if (how.answered.includes(code)) return;
      form.set(restored);
      void saveClue(next);
    };
    const showToast = (restored: Partial<CustomerInfo>, content = message) =>
      Dialog.alert({title: '提示', content, okText: '我知道了', onOk: saveWith(restored)});
    const saveFor = (updateStrategy: UpdateStrategy) => void saveClue({...next, updateStrategy});
    const showChoice = (options: (typeof choices)[keyof typeof choices]) =>
      setSheet({
        title: SEVERAL_CLUES,
        options,
        onPress: chosen => saveFor(chosen === options[0].text ? UPDATE_STRATEGY.ALL : UPDATE_STRATEGY.SINGLE),
      });
    const showSaveMerge = (merge: () => void) =>
      Dialog.confirm({
        title: '提示',
        content: '该线索的公司已被你置为商机，是否合并到已有商机？',
        onCancel: () => navigatePrev(-1),
        onOk: merge,
      });

    switch (promptFor(code)) {
      case 'merge':
        showSaveMerge(() => {
          radarEvents.collectMergeBusiness(CUSTOMER_INFO, clueId);
          saveFor(UPDATE_STRATEGY.SINGLE);
        });
        return true;
      case 'mergeSeveral':
        showSaveMerge(() => showChoice(choices.merge));
        return true;
      case 'changeSeveral':
        showChoice(choices.change);
        return true;
      case 'error':
        Dialog.alert({title: '提示', content: message});
        return true;
      case 'claim':
        Dialog.confirm({
          title: '提示',
          content: message,
          onCancel: saveWith({companyName}),
          okText: '认领',
          onOk: () => void saveClue({...next, isForClaim: true}),
        });
        return true;
      case 'resetName':
        showToast(
          {companyName},
          code === OWN_OPPORTUNITY_WITHOUT_INDUSTRY
            ? '该名称已被你置为商机，请尽快将行业、所在地填写完整后合并到已有商机'
            : message,
        );
        return true;
      case 'resetNothing':
        showToast({});
        return true;
      case 'resetPlaces':
        showToast({companyName, industry, area});
        return true;
      case 'reveal':
        reveal(message, () => void saveClue(next));
        return true;
      default:
        return false;
    }
  }

  const save = () => {
    // A page that is leaving can still be tapped.
    if (!isInFront()) return;
    const faults = faultsIn(form.values(), isOpportunity);
    if (faults.length > 0) return void Toast.error(faults.join(', \n'));
    return void saveClue();
  };
  const saveSheet = (
    <>
      <ContactActionSheet actions={sheet} onClose={() => setSheet(undefined)} />
      {/* What is typed while it is being saved would be lost. */}
      <ModalLoading visible={isSaving && isSeen} />
    </>
  );
  return {save, saveSheet};
}
