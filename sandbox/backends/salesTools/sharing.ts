import {type Answer, type Backend, Refusal} from '../../backend';
import {sharedPage} from '../../pages/shared';
import {addTrack, visitorTracksIn} from '../../world/clues/tracks';
import {findMaterial, keepShare, sharesIn, shareTokenOf, trackKindOf} from '../../world/learning';
import {findPerson} from '../../world/people';
import {own} from './cards';

const showShared: Answer = ({query, world}) => {
  const key = /^k=(\w+)$/.exec(query['scene'] ?? '')?.[1] ?? '';
  const share = sharesIn(world).get(key);
  const material = findMaterial(share?.['v']);
  if (!share || !material) return sharedPage({title: '内容不存在'}, 404);
  const sharer = findPerson(share['m']);
  const {customerId} = share;
  if (sharer) {
    addTrack(world, sharer.id, {
      objectLabel: trackKindOf(material),
      actionType: 1,
      actionLabel: '查看素材',
      title: `查看了《${material.title}》`,
      contentStyle: 1,
    });
  }
  return sharedPage({title: material.title, sharer: sharer?.name, customer: customerId});
};

/** What employees share with customers. */
export const sharingRoutes: Backend['routes'] = {
  'POST /backend/common/create/kv/object': ({body, world}) => {
    if (!body?.params) throw new Refusal(400, '缺少分享参数');
    return {data: {key: keepShare(world, body.params)}};
  },
  'GET /backend/share/url/': call => {
    const token = shareTokenOf(own(call, call.query['targetId']));
    return {data: {shareUrl: `{pages}/card?g=${token}`}};
  },
  'POST /container/backend/app/common/small_program_code/v2': ({body, world, person}) => ({
    data: {fileId: `code-${keepShare(world, {...body?.params, m: person.id})}`},
  }),
  // A template with one picture gives that picture.
  'POST /backend/share/img/getImgUrl/': ({body}) => {
    const slots = Object.values(body?.dynamicParams ?? {});
    const picture = slots.find(
      (value): value is string => typeof value === 'string' && /^(\/|https?:)/.test(value),
    );
    if (!picture) throw new Refusal(500, '图片生成失败');
    return {data: {imgUrl: picture, imgUri: encodeURIComponent(picture)}};
  },
  'GET /backend/behaviorTrack/unreadAmount/': call => {
    const {id} = own(call, call.query['employeeId']);
    const tracks = visitorTracksIn(call.world);
    return {data: tracks.filter(({employeeId, haveRead}) => employeeId === id && !haveRead).length};
  },
  ...Object.fromEntries(
    ['videoContainer', 'h5Container', 'jump'].map(page => [
      `GET /common/pages/${page}/index`,
      {needs: 'nothing', answer: showShared} as const,
    ]),
  ),
};
