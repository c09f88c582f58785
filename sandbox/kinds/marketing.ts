import type {Kind} from '../backend';
import {listed} from '../cut';
import {caseKinds, categoryNumbers, favouritesOf, findCase, regions, REMOVED_CASE} from '../world/cases';
import {areas, cluesIn, opportunityNumbers} from '../world/clues';
import {visitorTracksIn} from '../world/clues/tracks';
import {strategyEnums} from '../world/enums/strategies';
import {accountsOf, conversationsOf} from '../world/im';
import {industries} from '../world/industries';
import {findMaterial, type Material, shareTokenOf, topics} from '../world/learning';
import {chatsOf} from '../world/messages';
import {proposalsIn} from '../world/proposals';
import {findStrategy, topics as strategyTopics} from '../world/strategies';
import {isOneOf} from './business';
import {codesIn, either, still} from './values';

const same = (one: unknown, other: unknown) => String(one) === String(other);
/** Codes that aren't chosen yet are 0. */
const isUnset = (code: unknown) => Number(code) === 0;

/** For lists that forms send as one text: each entry is of this kind. */
export const each =
  (kind: Kind): Kind =>
  (value, ...rest) =>
    listed(value).every(one => kind(one, ...rest));
export const oneOf =
  (...values: readonly unknown[]): Kind =>
  value =>
    values.some(one => same(one, value));
export const phoneNumber: Kind = value => /^\d{7,11}$/.test(value);

type Codes = readonly {code: number; children?: Codes}[];
const hasCode = (codes: Codes, wanted: unknown) =>
  isUnset(wanted) || codes.some(({code}) => same(code, wanted));
/** A code of the second level, below the one that another field names. */
const codeBelow =
  (codes: Codes) =>
  (field: string): Kind =>
  (wanted, _call, beside) =>
    hasCode(codes.find(({code}) => same(code, beside[field]))?.children ?? [], wanted);
export const industryCode: Kind = code => hasCode(industries, code);
export const industryBelow = codeBelow(industries);
export const anyIndustry: Kind = code => industries.some(one => hasCode([one, ...one.children], code));
export const provinceCode: Kind = code => hasCode(areas, code);
export const cityBelow = codeBelow(areas);
/** The ad database names cities instead of numbering them. */
export const cityName: Kind = name => Object.values(regions).some(cities => cities.includes(name));

const kindOfCase = (id: unknown) => findCase(id)?.record.caseCategory;
const isNative = (id: unknown) => kindOfCase(id) === caseKinds.native;
/** A case of the ad database, or one saved by a code word. Links to one that was removed are still around. */
export const adCase: Kind = id => (!!findCase(id) && !isNative(id)) || same(id, REMOVED_CASE);
export const nativeCase: Kind = isNative;
/** Any case, of the category that is sent with it. */
export const caseOfCategory: Kind = (id, _call, {caseCategory}) => same(kindOfCase(id), caseCategory);
/** The id of a case's film in Jintra. */
export const filmOf =
  (caseField: string): Kind =>
  (id, _call, beside) =>
    same(id, findCase(beside[caseField])?.record['itemId']);
export const anyCase = either(adCase, nativeCase);
export const favouriteCase = still(
  anyCase,
  (id, {world, person}) => favouritesOf(world, person).cases.some(one => same(one, id)),
  '该案例已取消收藏',
);
/** A category of somebody's favourites, also a deleted one. */
export const anyCategory: Kind = (id, {world}) => categoryNumbers(world).has(id);
export const ownCategory = still(
  anyCategory,
  (id, {world, person}) => isOneOf(favouritesOf(world, person).tags, id),
  '该分类已删除',
);

export const ownProposal: Kind = (id, {world, person}) =>
  proposalsIn(world).some(one => one.employeeId === person.id && same(one.id, id));
/** What was shared, by its kind: 1 the own card, which has no number, 2 a case, 3 a proposal, 4 a native case. */
export const sharedThing: Kind = (id, call, {sourceType}) => {
  if (same(sourceType, 1)) return same(id, 0);
  if (same(sourceType, 3)) return ownProposal(id, call, {});
  return !!findCase(id) && isNative(id) === same(sourceType, 4);
};
export const ownToken: Kind = (token, {person}) => token === shareTokenOf(person);

export const knownClue: Kind = (id, {world}) => cluesIn(world).some(({clueId}) => same(clueId, id));
/** An opportunity that was made of clues. Each of its clues' ids stands for it, too. */
export const clueOpportunity = still(
  either(knownClue, (id, {world}) => opportunityNumbers(world).has(id)),
  (id, {world}) =>
    cluesIn(world).some(
      one => one.opportunityId && [one.opportunityId, one.clueId].some(own => same(own, id)),
    ),
  '该商机已不存在',
);
export const contactOfClue: Kind = (id, {world}, {clueId}) =>
  cluesIn(world).some(one => same(one.clueId, clueId) && same(one.contactId, id));
export const ownTrack: Kind = (id, {world, person}) =>
  visitorTracksIn(world).some(one => one.employeeId === person.id && same(one.actionId, id));

export const knownMaterial: Kind = id => !!findMaterial(id);
export const materialTopic: Kind = id => isOneOf(topics, id);
/** A field of the material that another field names: `vt: ofMaterial('v', 'title')`. */
export const ofMaterial =
  (materialField: string, name: keyof Material): Kind =>
  (value, _call, beside) =>
    same(value, findMaterial(beside[materialField])?.[name]);

export const knownStrategy: Kind = id => !!findStrategy(id);
export const strategyTopic: Kind = id => strategyTopics.some(({topicId}) => same(topicId, id));
/** A code of one of the enumerations for strategies. */
export const strategyCode = (name: string) => oneOf(...codesIn(strategyEnums[name] ?? []));

export const chatWith =
  (clientField: string): Kind =>
  (id, {world, person}, beside) =>
    chatsOf(world, person).some(one => one.clientId === beside[clientField] && same(one.dialogId, id));
/** A service account that writes to the signed-in person. */
export const serviceAccount: Kind = (id, {world, person}) =>
  accountsOf(world, person.id).some(({senderid}) => same(senderid, id));
export const messageForMe: Kind = (id, {world, person}) =>
  conversationsOf(world, person.id).some(({messages}) => messages.some(({ext}) => ext['message_id'] === id));
