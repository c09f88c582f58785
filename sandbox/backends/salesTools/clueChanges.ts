import type {ContactInfo, CustomerIdentity, ToolkitClue} from '../../../apps/marketing_tools/customers/types';
import {type Answer, type Call, Mistake, refuseLost, Refusal, strict} from '../../backend';
import {
  cityBelow,
  contactOfClue,
  industryBelow,
  industryCode,
  knownClue,
  phoneNumber,
  provinceCode,
} from '../../kinds/marketing';
import {record} from '../../kinds/values';
import type {World} from '../../world';
import {
  areas,
  type Clue,
  cluesOf,
  companyFieldsOf,
  convertClue,
  keepDefault,
  opportunityOfCompany,
  placeNamesOf,
} from '../../world/clues';
import type {Person} from '../../world/people';
import type {Body} from './body';
import {visibleClue} from './clueViews';

/** The ways to change a company's name: 1 asks first, 2 changes this clue, 3 all clues of its opportunity. */
const strategy = {ordinary: 1, single: 2, all: 3};

export const identities = ['老板', '市场负责人', '投放人员', '其他'].map((value, at): CustomerIdentity => ({
  key: at + 1,
  value,
}));

/** Company names that are refused, each for its own reason. */
const refusedNames: Readonly<Record<string, readonly [code: number, message: string]>> = {
  晨光: [-4001, '请填写完整的公司名称'],
  晨光日化: [-1005, '该名称已被你置为商机'],
  星火服务: [-4213, '该公司在公海中，是否认领？'],
  共用线索公司: [-4111, '该公司的线索正在被他人跟进'],
  待审核公司: [-4210, '该公司正在审核中，是否恢复公司名称？'],
};
const CLOSED_PROVINCE = areas.find(({name}) => name === '海南省')?.code;

function checkName(world: World, person: Person, clue: Clue, name: string, isDecided: boolean) {
  const refused = Object.hasOwn(refusedNames, name) && refusedNames[name];
  if (refused) throw new Refusal(...refused);
  if (!name) throw new Refusal(-1002, '公司名称不能为空');
  const taken = opportunityOfCompany(world, name);
  if (taken && taken.owner !== person.id) throw new Refusal(-1001, '该公司已被他人置为商机');
  if (isDecided) return;
  const isShared = clue.opportunityId !== undefined && cluesOf(world, clue.opportunityId).length > 1;
  if (taken) throw new Refusal(isShared ? -1003 : -1000, '该线索的公司已被你置为商机');
  if (isShared) throw new Refusal(-1004, '当前商机下关联多个线索');
}

/** Gives clues a new company name, for which they may change to another opportunity or leave the present one. */
function moveClues(world: World, clue: Clue, name: string, isForAll: boolean) {
  const {opportunityId} = clue;
  const target = opportunityOfCompany(world, name);
  const linked = opportunityId === undefined ? [clue] : cluesOf(world, opportunityId);
  const others = linked.filter(one => one !== clue);
  if (target) {
    for (const one of isForAll ? linked : [clue]) {
      Object.assign(one, companyFieldsOf(target), {opportunityId: target.opportunityId, isDefault: false});
    }
    if (opportunityId !== undefined) keepDefault(world, opportunityId);
  } else if (opportunityId !== undefined && !isForAll) {
    for (const other of others) Object.assign(other, {opportunityId: undefined, isDefault: false});
    clue.isDefault = true;
  }
  return target || !isForAll ? [] : others;
}

const texts = ['companyAddress', 'position', 'customerName', 'email', 'remark', 'wechatNumber'] as const;
const codes = ['firstIndustryId', 'secondIndustryId', 'provinceId', 'cityId', 'customerGender'] as const;

export const updateFields: Parameters<typeof strict>[0] = {
  ...Object.fromEntries(texts.map(field => [field, 'any'] as const)),
  version: 'any',
  clueId: knownClue,
  companyName: 'any',
  firstIndustryId: industryCode,
  secondIndustryId: industryBelow('firstIndustryId'),
  provinceId: provinceCode,
  cityId: cityBelow('provinceId'),
  phone: phoneNumber,
  contactId: contactOfClue,
  clueContactInfos: record({phone: phoneNumber}),
  customerGender: [0, 1, 2],
  customerIdentity: identities.map(({key}) => key),
  checkName: [true, false],
  updateStrategy: Object.values(strategy),
};

/** Replaces a clue's details. Fields that aren't sent become empty, except the identity. */
export const updateClue = (call: Call): Body<ToolkitClue> => {
  const {world, person, body = {}} = call;
  const clue = visibleClue(call, body.clueId);
  const own = clue.clueContactInfos.filter(({phoneTags}) => !phoneTags?.includes('自建'));
  const replaced = [...texts, ...codes, 'companyName', 'phone', 'contactId'] as const;
  refuseLost(
    {
      ...Object.fromEntries(replaced.map(field => [field, clue[field]])),
      clueContactInfos: clue.clueContactInfos.length > own.length,
    },
    body,
  );
  const name = String(body.companyName ?? '').trim();
  const isDecided = [strategy.single, strategy.all].includes(Number(body.updateStrategy));
  const isNewName = name !== clue.companyName;
  if (isNewName && body.checkName !== false) checkName(world, person, clue, name, isDecided);
  const provinceId = Number(body.provinceId ?? 0);
  if (provinceId === CLOSED_PROVINCE && provinceId !== clue.provinceId) {
    throw new Refusal(-4207, '该地区暂不支持创建商机');
  }

  const followers = isNewName
    ? moveClues(world, clue, name, Number(body.updateStrategy) !== strategy.single)
    : [];
  const entered = [body.clueContactInfos ?? []]
    .flat()
    .map(({phone}): ContactInfo => ({phone, phoneTags: ['自建']}));
  Object.assign(
    clue,
    Object.fromEntries(texts.map(field => [field, String(body[field] ?? '')])),
    Object.fromEntries(codes.map(field => [field, Number(body[field] ?? 0)])),
    {companyName: name, clueContactInfos: [...entered, ...own]},
  );
  const identity = identities.find(({key}) => String(key) === String(body.customerIdentity));
  if (identity) clue.customerIdentityName = identity.value;
  for (const follower of followers) Object.assign(follower, companyFieldsOf(clue));
  // The fields of a clue that a row of the opportunity list shows.
  const {clueId, phone, companyName} = clue;
  return {data: {clueId, phone, companyName, ...placeNamesOf(clue)}};
};

/** The clue that is to become an opportunity. Its company must be known, and it can't be one already. */
function convertible(call: Call, clueId: unknown): Clue {
  const clue = visibleClue(call, clueId);
  const {companyName, provinceId, firstIndustryId, opportunityId} = clue;
  if (!companyName || !provinceId || !firstIndustryId) throw new Mistake('The company has gaps');
  if (opportunityId) throw new Refusal(-4102, '该线索已置为商机');
  return clue;
}

/** Refuses a clue whose company already has an opportunity. */
export const checkClueConflict: Answer = call => {
  const clue = convertible(call, call.query['clueId']);
  const taken = opportunityOfCompany(call.world, clue.companyName);
  if (taken?.owner === call.person.id) throw new Refusal(-1000, '该线索的公司已被你置为商机');
  if (taken) throw new Refusal(-1001, '该线索的公司已被他人置为商机');
  return {};
};

/** The company for which the refusal has no text, so that the app shows its own. */
const UNKNOWN_COMPANY = '味来小馆';
const PUBLIC_COMPANY = '星火服务';

export const coverClueToOpportunity = (call: Call): Body<object> => {
  const {merge, request, clueId} = call.body ?? {};
  const clue = request ? visibleClue(call, clueId) : convertible(call, clueId);
  if (clue.companyName === UNKNOWN_COMPANY) throw new Refusal(-4000, '');
  const taken = opportunityOfCompany(call.world, clue.companyName);
  if (taken && taken.owner !== call.person.id) throw new Refusal(-4101, '该公司已被他人置为商机');
  if (taken && !merge) throw new Refusal(-4102, '该公司已被你置为商机');
  if (clue.companyName === PUBLIC_COMPANY && !request) {
    throw new Refusal(-4213, '该公司在公海中，是否认领？');
  }
  convertClue(call.world, clue, call.person);
  return {message: '商机已创建，请及时跟进'};
};
