import type {Id} from '@library/core/id';
import {isMiniProgram} from '@library/common/config';
import {loginInMessenger} from '@library/common/nativeServices';
import {callGiven, useOnceInFront, usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {BackendFailure} from '@library/shared/http';
import {useWorkToast} from '@library/shared/ui';
import {useRef} from 'react';
import {DeviceEventEmitter, Keyboard} from 'react-native';
import {Toast} from 'vantel';
import {opportunityApis} from '../api';
import {useCommonContext} from '../context';
import {reportTirrelGroupEvent} from '../events';
import {showFailure} from '../look/showFailure';
import {AllRoutes} from '../routeNames';
import {saveRequestOf} from './formValue';
import {GroupValueEnum, type OpportunityFormValue, type OpportunitySaveRequest} from './model';
import {selectionOf} from './selection';

export type SaveOptions = {
  form: OpportunityFormValue;
  recordType?: string;
  /** The label of the first field that is missing. */
  validate: (request: OpportunitySaveRequest) => string | undefined;
  /** Of the page: who opened it, and wants to know. */
  params: OpportunityRoutes['OpportunityCreate'];
  /** The opportunity itself is stored; its group may still fail. */
  onStored?: () => void;
};

const allChanged = {updateOppoBaseInfo: true, updateOppoBudgetInfo: true, updateOppoMarketingInfo: true};

async function saveGroup(id: Id, {tirrelGroupInfo: group, oppoBaseInfo}: OpportunityFormValue) {
  const {groupValue: type} = group;
  await opportunityApis.updateTirrelGroup({
    ...(isMiniProgram && {code: (await loginInMessenger()).code}),
    opportunityPk: id,
    name: oppoBaseInfo.name,
    tirrelGroupId:
      group.nextTirrelGroupId ?? (type === GroupValueEnum.BindGroup ? group.tirrelGroupId : undefined),
  });
  reportTirrelGroupEvent({action: 'create', type, opportunityId: id});
}

/** Saves the form of an opportunity, and leaves it. */
export function useSave({form, recordType, validate, params, onStored}: SaveOptions) {
  const {opportunityId, from, onCreate, onEdit} = params;
  const isNew = opportunityId === undefined;
  const {enumMap} = useCommonContext();
  const {navigatePrev, navigateReplace} = usePageNavigation<'opportunity_app'>();
  const {check} = usePageInFront();
  const onceInFront = useOnceInFront();
  /** The new opportunity, if only its group has failed: the next press must not make another one. */
  const created = useRef<Id>(undefined);
  const during = useWorkToast();
  /** Before anybody is told, as whoever is told may move on from there. Under another page it waits. */
  const leave = (move: () => void) => (check() ? move() : onceInFront(move));

  async function store(): Promise<Id> {
    const known = created.current;
    const value = known === undefined ? form : {...form, ...allChanged, opportunityPk: known};
    const request = saveRequestOf(value, recordType);
    const id = opportunityId ?? known;
    if (id !== undefined) {
      await opportunityApis.opportunityUpdate(request);
      return id;
    }
    const made = await opportunityApis.opportunityCreate(request);
    // Without its id nothing could follow.
    if (!made) throw new BackendFailure('refused', '创建商机失败，请重试');
    return (created.current = made);
  }

  async function storeWithGroup(): Promise<Id> {
    const id = await store();
    onStored?.();
    const hasGroup = form.tirrelGroupInfo.groupValue !== GroupValueEnum.NoNeedGroup;
    if (hasGroup && (isNew || form.updateTirrelGroupInfo)) await saveGroup(id, form);
    return id;
  }

  const [save, isSaving] = useOneAtATime(async () => {
    const missing = validate(saveRequestOf(form, recordType));
    if (missing) {
      Toast.error({content: `请填写${missing}`, duration: 3000});
      return;
    }
    Keyboard.dismiss();
    let id: Id;
    try {
      id = await during('提交中...', storeWithGroup());
    } catch (error) {
      return showFailure(error);
    }
    const {name = '', stage} = form.oppoBaseInfo;
    const saved = selectionOf({opportunityPk: id, opportunityName: name, stage}, enumMap);
    if (isNew) {
      leave(() => {
        // That page hands it on to the next form, which calls it with what was saved.
        const next = {opportunityId: id, from, onEdit: onEdit as (() => void) | undefined};
        navigateReplace({routeName: AllRoutes.OpportunityDetail, params: next});
        // It may lead back to its own page, where nobody who has left the form wants to be taken.
        callGiven(onCreate, saved);
      });
      DeviceEventEmitter.emit('onOpportunityCreate', saved);
    } else {
      leave(navigatePrev);
      callGiven(onEdit, saved);
      DeviceEventEmitter.emit('onOpportunityEdit', saved);
    }
  });
  return {save: () => void save(), isSaving};
}
