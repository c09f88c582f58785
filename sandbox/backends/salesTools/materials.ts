/*
 * Serves learning materials, the topics that group them, and their categories, and counts shares.
 * A list request is filtered over the whole collection, then cut to a page, and only the entries
 * of that page are turned into the client's form. The share counts live in the world:
 * action_record raises them and toldOf adds them to the stored number on each reading. The
 * auditor's routes reuse the same list functions over smaller collections fixed at loading.
 */
import type {
  LearningMaterial,
  SecondCategory,
  StudyStatistics,
  TopicRecord,
} from '../../../apps/marketing_service/api/types';
import type {TextPiece} from '@library/shared/ui';
import {type Answer, type Backend, type Call, Refusal, strict} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {knownMaterial, materialTopic} from '../../kinds/marketing';
import {page as pageNumber} from '../../kinds/values';
import type {World} from '../../world';
import {
  categories,
  findMaterial,
  type Material,
  materials,
  MENUS,
  shareCounts,
  studyOf,
  type Topic,
  topics,
} from '../../world/learning';
import type {Body} from './body';

/** The parts of a text around the keyword, which is marked. */
const cut = (text: string, word: string): TextPiece[] =>
  text
    .split(word)
    .flatMap((piece, at): TextPiece[] => [
      ...(at > 0 ? [{text: word, isKeyword: true}] : []),
      ...(piece ? [{text: piece, isKeyword: false}] : []),
    ]);

/**
 * The keyword is marked only when there is one, since splitting by an empty text would break the
 * title into single characters. The title 'abcb' with the word 'b' gives a, b marked, c, b marked;
 * the empty piece at the end is dropped.
 */
const toldOf = (world: World, material: Material, word = ''): LearningMaterial => {
  // Takes the two fields out so that they don't reach the client; the underscored names are
  // otherwise unused.
  const {age: _age, secondaryCategoryId: _category, ...told} = material;
  return {
    ...told,
    shareNum: told.shareNum + (shareCounts(world).get(told.id) ?? 0),
    highLightTitle: word ? cut(told.title, word) : undefined,
  };
};

/**
 * Ids without a material are dropped before counting. With three ids, one of them unknown, and
 * most = 1, the totals are 2 and one material is listed.
 */
function topicOf(world: World, {id, name, topicDescribe, materials: ids}: Topic, most: number): TopicRecord {
  const own = ids.flatMap(one => findMaterial(one) ?? []);
  return {
    id,
    name,
    topicDescribe,
    materialTotal: own.length,
    materialsNumber: own.length,
    materials: own.slice(0, most).map(material => toldOf(world, material)),
  };
}

/**
 * Age grows as a material gets older, so the ascending order puts the newest first. The other two
 * put the largest number first.
 */
const orders: Readonly<Record<string, (one: Material, other: Material) => number>> = {
  create_time: (one, other) => one.age - other.age,
  share_num: (one, other) => other.shareNum - one.shareNum,
  view_num: (one, other) => other.viewNum - one.viewNum,
};

/**
 * A missing, empty or zero filter lets everything pass. Both sides are compared as text, so '3'
 * from a request equals the number 3.
 */
const isAsked = (asked: unknown, value: unknown) => !asked || String(asked) === String(value);

/**
 * A material must pass every filter. The plural fields take lists and go through isAmong, the
 * singular ones take one value and go through isAsked; a request may use both.
 */
function findMaterials(body: Call['body'], all: readonly Material[]) {
  // When a topic is asked for but not found, the filter below lets nothing through, so the answer
  // is an empty list and not the whole collection.
  const topic = body.topicId && topics.find(({id}) => String(id) === String(body.topicId));
  const word = String(body.keyword ?? '');
  const found = all.filter(
    one =>
      isAsked(body.menuCode, one.menuCode) &&
      (!body.topicId || topic?.materials.includes(one.id)) &&
      isAmong(body.canShares, one.canShare) &&
      isAmong(body.contextTypes, one.contextType) &&
      isAmong(body.firstCategoryIds, one.type) &&
      isAmong(body.secondaryCategoryIds, one.secondaryCategoryId) &&
      isAsked(body.firstCategoryType, one.type) &&
      isAsked(body.secondaryCategoryId, one.secondaryCategoryId) &&
      one.title.includes(word),
  );
  // '_score' and a missing order have no entry in orders, so the materials stay in the order of
  // the collection.
  const order = orders[String(body.orderClause)];
  return order ? found.toSorted(order) : found;
}

/**
 * The empty menu code is accepted beside the real ones, because isAsked takes it as no filter.
 */
const page = {page: pageNumber, size: pageNumber, menuCode: ['', ...Object.values(MENUS)]} as const;
const firstCategories = [1, 2, 3, 4, 5, 6];
const materialFields = {
  ...page,
  keyword: 'any',
  orderClause: ['_score', 'create_time', 'share_num', 'view_num'],
  canShares: [0, 1],
  contextTypes: [0, 1, 2, 3],
  firstCategoryIds: firstCategories,
  secondaryCategoryIds: categories.map(({id}) => id),
  firstCategoryType: firstCategories,
  secondaryCategoryId: categories.map(({id}) => id),
  topicId: materialTopic,
} as const;

/**
 * Makes a list route over a fixed collection, which lets the auditor get the same behaviour with
 * fewer materials.
 */
const listMaterials = (all: readonly Material[]): Answer =>
  strict(materialFields, ({body, world}): Body<readonly LearningMaterial[]> => {
    // The total needs all the matches, so filtering comes before the cut.
    const found = findMaterials(body, all);
    const data = cutPage(found, body.page, body.size);
    return {data: data.map(one => toldOf(world, one, body.keyword)), total: found.length};
  });

const listTopics = (all: readonly Topic[]): Answer =>
  strict({...page, materialSize: pageNumber}, ({body, world}): Body<readonly TopicRecord[]> => {
    const found = all.filter(({menuCode}) => isAsked(body.menuCode, menuCode));
    // Without a size, or with 0, the limit is Infinity and slice returns all the materials of a
    // topic.
    const most = Number(body.materialSize) || Infinity;
    const data = cutPage(found, body.page, body.size);
    return {data: data.map(topic => topicOf(world, topic, most)), total: found.length};
  });

/**
 * Takes nothing from the request: both category routes give the whole list, whatever type, topic
 * or menu is sent.
 */
const listCategories = (): Body<readonly SecondCategory[]> => ({data: categories});

export const materialRoutes: Backend['routes'] = {
  'POST /container/backend/app/material/v2/list': listMaterials(materials),
  'GET /container/backend/app/material/v2/details': strict(
    {materialId: knownMaterial},
    ({query, world}): Body<LearningMaterial> => {
      // A missing material is no refusal here, so the client gets a normal answer with its own
      // message.
      const material = findMaterial(query['materialId']);
      return material ? {data: toldOf(world, material)} : {data: null, message: '素材已下架'};
    },
  ),
  'POST /container/backend/app/topic/v2/list': listTopics(topics),
  'POST /container/backend/app/category/secondary_category/list': strict(
    {page: pageNumber, size: pageNumber, firstCategoryType: firstCategories, topicId: materialTopic},
    listCategories,
  ),
  'GET /container/backend/category/tree': strict({menuCode: page.menuCode}, listCategories),
  'GET /backend/app/material/getStudyStatic': ({world, person}): Body<StudyStatistics> => ({
    data: studyOf(world, person),
  }),
  'POST /container/backend/app/material/action_record': strict(
    {action: ['SHARE'], materialId: knownMaterial, materialType: ['VIDEO']},
    ({body, world}) => {
      const {materialId, action} = body ?? {};
      // The lookup comes before counting, so an unknown id is refused and leaves no entry in the
      // counts.
      const material = findMaterial(materialId);
      if (!material) throw new Refusal(404, '素材不存在');
      const counts = shareCounts(world);
      // The first share of a material starts from 0. The stored shareNum stays as it was: with 10
      // stored and two shares recorded, toldOf gives 12.
      if (action === 'SHARE') counts.set(material.id, (counts.get(material.id) ?? 0) + 1);
      return {};
    },
  ),
};

/**
 * Narrows the auditor's collections to lessons before the routes are made. The menu in the request
 * is then cleared, since another menu code would filter out everything.
 */
const ofLessons = ({menuCode}: {menuCode: string}) => menuCode === MENUS.lessons;

/** Ignores the menu that the auditor asks for. */
const inEveryMenu =
  (answer: Answer): Answer =>
  call =>
    answer({...call, body: {...call.body, menuCode: undefined}});

/** The materials and topics for the app-store auditor. These routes belong to the portal. */
export const auditorRoutes: Backend['routes'] = {
  'POST /auditor/material/list': inEveryMenu(listMaterials(materials.filter(ofLessons).slice(0, 10))),
  'POST /auditor/topic/list': inEveryMenu(listTopics(topics.filter(ofLessons))),
};
