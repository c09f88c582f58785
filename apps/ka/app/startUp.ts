import {latest} from '@library/core/latest';
import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {call, listOf} from '@library/shared/http';
import {errorReport} from '@library/common/monitoring';
import {Toast} from 'vantel';
import {describeUser} from '../events';
import {settings} from '../settings';
import {store} from '../store';
import {actions} from '../store/homePage';
import {INIT_FAILED} from '../text/notices';
import {type DictionaryField, gatewayApi, planningAPI} from './api';
import {ownNamesOf} from './ownNames';
import type {AuthCodeItem, SaleUserInfo} from './user';

/** A choice of an opportunity's field. A stage also has its `stageType`. */
export type OpportunityDictItem = {
  readonly key: string;
  readonly label: string;
  readonly stageType?: string;
  readonly [more: string]: unknown;
};
export type OpportunityDictionary = Readonly<Record<string, readonly OpportunityDictItem[]>>;

export type StartUp = {
  readonly userPhase: 'loading' | 'ready' | 'failed';
  readonly userInfo?: SaleUserInfo;
  /** `undefined` as long as the rights aren't known. */
  readonly authCodes?: readonly AuthCodeItem[];
  readonly enumMap: OpportunityDictionary;
};

const nothing: StartUp = {userPhase: 'loading', enumMap: {}};

/** What all pages know of the user, kept for the run: when the app is opened again, its pages are there at once. */
export const startUp = new StoreEmitter(nothing);
const change = (fields: Partial<StartUp>) => startUp.emit({...startUp.value, ...fields});

const userLoads = latest();
const dictionaryLoads = latest();
onUserReset(() => {
  userLoads.cancel();
  dictionaryLoads.cancel();
  startUp.emit(nothing);
});

async function fetchRights(): Promise<Pick<StartUp, 'authCodes'>> {
  const auth_type_list = Object.values(settings.salesRightKinds);
  const answer = await call(gatewayApi.getAuthCodes, {auth_type_list}, {quiet: true});
  const received = listOf<AuthCodeItem>(answer?.auth_code_list);
  const rightsOf = (item: AuthCodeItem) =>
    ownNamesOf(settings.salesRights, item.code).map(code => ({...item, code}));
  return {authCodes: received.flatMap(rightsOf)};
}

/** The user and his rights, as far as they could be loaded. If the user is missing, the gateway's own toast tells. */
export async function fetchUser(): Promise<Pick<StartUp, 'userInfo' | 'authCodes'>> {
  const [user, rights] = await Promise.all([
    call(gatewayApi.getUserInfo).catch(() => undefined),
    fetchRights().catch(() => undefined),
  ]);
  return {
    ...(user?.auth_employee && {userInfo: {...user, opt_employee: user.opt_employee ?? {}}}),
    ...rights,
  };
}

export async function loadUser(): Promise<void> {
  const isLatest = userLoads.start();
  if (!startUp.value.userInfo) change({userPhase: 'loading'});
  const user = await fetchUser();
  if (!isLatest()) return;
  const {userInfo = startUp.value.userInfo} = user;
  if (user.userInfo) store.dispatch(actions.receiveUserInfo({data: user.userInfo}));
  change({...user, userPhase: userInfo ? 'ready' : 'failed'});
  if (!user.userInfo) return;
  try {
    describeUser(user.userInfo);
  } catch (error) {
    errorReport(error, {position: 'ka_init'});
  }
}

/**
 * The choices by field. A field such as "source__c" loses its ending, and each choice gets what `fieldMapping` adds.
 */
export const dictionaryOf = (fields: readonly DictionaryField[]): OpportunityDictionary =>
  Object.fromEntries(
    fields.flatMap(({fieldName, dictItemList, fieldMapping}) => {
      if (!fieldName) return [];
      const items = (dictItemList ?? []).map(({name, value}): OpportunityDictItem => {
        const found = fieldMapping?.find(({dictItemName}) => String(dictItemName) === String(name));
        const {dictItemName: _name, stageType, ...more} = found ?? {dictItemName: name};
        // Codes may come as numbers. Visits are sent with texts.
        const type = String(stageType ?? '');
        return {...more, ...(type && {stageType: type}), label: value, key: String(name)};
      });
      return [[fieldName.replace('__c', ''), items]];
    }),
  );

/** `undefined` as long as the stages aren't loaded. */
export const stageTypeOf = (stage: unknown) =>
  startUp.value.enumMap['stage']?.find(({key}) => key === String(stage))?.stageType;

export async function loadDictionaries(failedText = INIT_FAILED): Promise<void> {
  const isLatest = dictionaryLoads.start();
  try {
    const fields = await call(planningAPI.getVandryDict, {
      entityName: 'Opportunity',
      fieldList: ['stage', 'stageType', 'source__c'],
    });
    if (isLatest()) change({enumMap: dictionaryOf(listOf(fields))});
  } catch {
    if (isLatest()) Toast.error(failedText);
  }
}
