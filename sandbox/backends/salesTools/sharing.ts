/*
 * Lets employees share materials, cards and proposals, and shows visitors the pages behind them.
 * For a material, the share is stored under a key, and the page finds material, sharer and
 * customer by that key; cards and proposals are found by the sharer's token instead. Opening a
 * page normally leaves a track for the sharer, which countUnread later counts. Pages of cards and
 * proposals also receive the id of their track as visit, and keepReading uses it to update that
 * track. The pages need no session, while the routes that create shares work for the calling
 * employee.
 */
import type {API} from '../../../apps/marketing_tools/api/endpoints';
import type {API as LearningAPI} from '../../../apps/marketing_service/api/endpoints';
import type {StoredFile} from '@library/shared/services/salesTools';
import {type Answer, type Backend, type Call, Mistake, Refusal, strict} from '../../backend';
import {oneself, seenCustomer} from '../../kinds/business';
import {knownMaterial, ofMaterial, oneOf, ownToken} from '../../kinds/marketing';
import {count, either, milliseconds, record, webAddress} from '../../kinds/values';
import {sharedPage} from '../../pages/shared';
import {addTrack, visitorTracksIn} from '../../world/clues/tracks';
import {findMaterial, IMAGES, keepShare, sharesIn, shareTokenOf, trackKindOf} from '../../world/learning';
import {findPerson} from '../../world/people';
import {proposalsIn} from '../../world/proposals';
import {viewedKinds, viewsIn} from '../../world/shares';
import type {Body, BodyFor} from './body';
import {linesOf, own} from './cards';
import {cardCoverOf} from './pictures';

const showShared: Answer = ({query, world}) => {
  // The scene must be exactly k= and word characters, as in k=abc1. With anything before or after
  // it, the key is not taken.
  const key = /^k=(\w+)$/.exec(query['scene'] ?? '')?.[1] ?? '';
  const share = sharesIn(world).get(key);
  const material = findMaterial(share?.['v']);
  // Covers both an unknown key and a stored share whose material can't be found.
  if (!share || !material) return sharedPage({title: '内容不存在'}, 404);
  const sharer = findPerson(share['m']);
  const {customerId} = share;
  // Without a known sharer the page still opens, but nobody gets a track and no name is shown.
  // Cards and proposals answer 404 in that case.
  if (sharer) {
    addTrack(world, sharer.id, {
      objectLabel: trackKindOf(material),
      actionType: 1,
      actionLabel: '查看素材',
      title: `查看了《${material.title}》`,
      contentStyle: 1,
    });
  }
  // No visit is handed over here, so keepReading has no track to update for this page.
  return sharedPage({title: material.title, sharer: sharer?.name, customer: customerId});
};

const showSharedCard: Answer = ({query, world}) => {
  const token = new URLSearchParams(query['scene']).get('g');
  // Tokens are not stored in a table here: each person's token is computed and compared until one
  // fits.
  const sharer = world.people.find(person => shareTokenOf(person) === token);
  if (!sharer) return sharedPage({title: '名片不存在'}, 404);
  // Two records are made for one opening. The view feeds the dashboard counts, the track feeds the
  // sharer's list of visitors.
  viewsIn(world).push({employeeId: sharer.id, kind: viewedKinds.card, time: world.now()});
  // Progress and duration start at 0 and are replaced by keepReading, which finds the track by the
  // actionId passed to the page below.
  const {actionId} = addTrack(world, sharer.id, {
    objectLabel: 1,
    actionType: 3,
    actionLabel: '查看名片',
    title: '查看了你的名片',
    contentStyle: 2,
    progress: 0,
    duration: 0,
  });
  return sharedPage({title: `${sharer.name}的名片`, sharer: sharer.name, visit: actionId});
};

const showSharedProposal: Answer = ({query, world}) => {
  const sharer = world.people.find(person => shareTokenOf(person) === query['g']);
  const proposal = proposalsIn(world).find(({id}) => String(id) === query['id']);
  // One comparison covers two cases, a proposal that does not exist and one that belongs to
  // somebody else. Both get the same 404, so the answer does not tell them apart.
  if (!sharer || proposal?.employeeId !== sharer.id) return sharedPage({title: '提案不存在'}, 404);
  const title = `${proposal.companyName}营销方案`;
  // Must stay above the two records below, or looking at a preview would count as a visit.
  if (query['preview']) return sharedPage({title, sharer: sharer.name});
  viewsIn(world).push({employeeId: sharer.id, kind: viewedKinds.proposal, time: world.now()});
  const {actionId} = addTrack(world, sharer.id, {
    objectLabel: 4,
    actionType: 3,
    actionLabel: '查看提案',
    title: `查看了${title}`,
    contentStyle: 2,
    progress: 0,
    duration: 0,
  });
  return sharedPage({title, sharer: sharer.name, visit: actionId});
};

/** Records the progress and the time with which a visitor reads a shared page. */
const keepReading: Answer = ({query, world}) => {
  // Query values are text, so the id is turned into text before it is compared.
  const track = visitorTracksIn(world).find(({actionId}) => String(actionId) === query['visit']);
  if (!track) throw new Refusal(404, '访问不存在');
  // What is no number becomes 0 and what exceeds 100 becomes 100: "abc" gives 0, "140" gives 100.
  // Each report replaces the one before, so 60 followed by 40 leaves 40.
  track.progress = Math.min(Number(query['progress']) || 0, 100);
  track.duration = Number(query['duration']) || 0;
  return {};
};

/** What is shared, by whom, and for which customer: 0 for nobody in particular. */
const sharedMaterial = {v: knownMaterial, g: ownToken, customerId: either(oneOf(0), seenCustomer)};

const template = {version: 'any', templateId: count, dynamicParams: 'any', format: ['PNG', 'uri']} as const;

/**
 * Pictures for sharing. The template of a business card has a name; all others return the picture that they are filled
 * with. Covers of cases name no format and are recognised by their path.
 */
const fillTemplate = ({body, person}: Call): BodyFor<typeof API.getCoverImage> => {
  const {d01837: name, d63108: position, d99838: company} = body?.dynamicParams ?? {};
  // The order has to be that of linesOf, because the two lists are compared as joined text.
  const lines = [name, position, company];
  // A filled name marks the template as a card, and then all three lines must equal the caller's
  // own. Other templates skip this check.
  if (name && lines.join() !== linesOf(person).join())
    throw new Mistake(`Not on the caller's card: ${lines}`);
  if (name) return {data: {imgUrl: IMAGES + cardCoverOf(...lines)}};
  const slots = Object.values(body?.dynamicParams ?? {});
  // Takes the first slot that holds a path or a web address. With the slots "new" and "/a.png" it
  // returns "/a.png".
  const picture = slots.find(
    (value): value is string => typeof value === 'string' && /^(\/|https?:)/.test(value),
  );
  if (!picture) throw new Refusal(500, '图片生成失败');
  // Requests with a format get the address as it is. Those without one get it encoded under
  // another name, so "/a.png" becomes "%2Fa.png".
  return {data: body?.format ? {imgUrl: picture} : {imgUri: encodeURIComponent(picture)}};
};

const countUnread = (call: Call): Body<number> => {
  const {id} = own(call, call.query['employeeId']);
  const tracks = visitorTracksIn(call.world);
  return {data: tracks.filter(({employeeId, haveRead}) => employeeId === id && !haveRead).length};
};

/** Shares of employees with customers. */
export const sharingRoutes: Backend['routes'] = {
  'POST /backend/common/create/kv/object': strict(
    {
      params: record({
        ...sharedMaterial,
        m: oneself,
        st: milliseconds,
        u: ofMaterial('v', 'uploadType'),
        vt: ofMaterial('v', 'title'),
        lessonId: ofMaterial('v', 'businessId'),
        l: webAddress,
      }),
      type: [1],
    },
    ({body, world}): BodyFor<typeof LearningAPI.getKValue> => {
      // showShared reads both values from the stored share: v leads to the material and m to the
      // sharer.
      if (!body?.params?.v || !body.params.m) throw new Mistake('The share has no material or no employee');
      return {data: {key: keepShare(world, body.params)}};
    },
  ),
  'GET /backend/share/url/': strict(
    {version: 'any', targetId: oneself, shareType: ['BIZ_CARD_SHARE', 'GASTREL_PROPOSAL', 15378, 27909]},
    (call): BodyFor<typeof LearningAPI.getShareUrl> => {
      const token = shareTokenOf(own(call, call.query['targetId']));
      // The braces around pages are plain text here; only the token is filled in. It goes under g,
      // the name that showSharedCard reads.
      return {data: {shareUrl: `{pages}/card?g=${token}`}};
    },
  ),
  'POST /container/backend/app/common/small_program_code/v2': strict(
    {params: record(sharedMaterial), type: ['MATERIAL_VIDEO']},
    ({body, world, person}): Body<StoredFile> => {
      if (!body?.params?.v) throw new Mistake('The code leads to no material');
      // The caller's id comes after the spread and so replaces any m in the body. The key after
      // "code-" leads to the stored share.
      return {data: {fileId: `code-${keepShare(world, {...body.params, m: person.id})}`}};
    },
  ),
  'POST /backend/share/img/getImgUrl/': strict(template, fillTemplate),
  'GET /backend/behaviorTrack/unreadAmount/': strict({version: 'any', employeeId: oneself}, countUnread),
  'GET /common/pages/home/index': {needs: 'nothing', answer: showSharedCard},
  'GET /gastrel/gastrelProposal': {needs: 'nothing', answer: showSharedProposal},
  'GET /gastrel-test/gastrelProposal': {needs: 'nothing', answer: showSharedProposal},
  // Shared pages call this path relative to their own folder.
  'POST /common/pages/read': {needs: 'nothing', answer: keepReading},
  'POST /read': {needs: 'nothing', answer: keepReading},
  ...Object.fromEntries(
    ['videoContainer', 'h5Container', 'jump'].map(page => [
      `GET /common/pages/${page}/index`,
      {needs: 'nothing', answer: showShared} as const,
    ]),
  ),
};
