import {type Answer, type Backend, type Call, Refusal} from '../../backend';
import {sharedPage} from '../../pages/shared';
import {findMaterial, keepShare, sharesIn, shareTokenOf, trackKindOf, tracksIn} from '../../world/learning';
import {findPerson, type Person} from '../../world/people';

/** Everybody has a card, and gets no other one here. */
function own({person}: Call, id: unknown): Person {
  if (String(id) !== String(person.id)) throw new Refusal(-101, '权限校验失败');
  return person;
}

const COMPANY = 'Veltrane';
const positionOf = ({isLeader, kind}: Person) =>
  kind === 'agent' ? '优化师' : isLeader ? '销售总监' : '销售经理';

export const cardOf: Answer = call => {
  const person = own(call, call.query['employeeId']);
  return {
    data: {
      employeeId: person.id,
      employeeName: person.name,
      position: positionOf(person),
      company: COMPANY,
      email: person.email,
      profilePicture: '',
      weixinQrCode: '',
    },
  };
};

const showShared: Answer = ({query, world}) => {
  const key = /^k=(\w+)$/.exec(query['scene'] ?? '')?.[1] ?? '';
  const share = sharesIn(world).get(key);
  const material = findMaterial(share?.['v']);
  if (!share || !material) return sharedPage({title: '内容不存在'}, 404);
  const sharer = findPerson(share['m']);
  const {customerId} = share;
  if (sharer) {
    tracksIn(world).push({
      employeeId: String(sharer.id),
      materialId: material.id,
      kind: trackKindOf(material),
      time: world.now(),
      ...(customerId ? {customerId: String(customerId)} : {}),
    });
  }
  return sharedPage({title: material.title, sharer: sharer?.name, customer: customerId});
};

/** Cards of employees, and what they share with customers. */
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
  'GET /backend/internal/businessCard/detail/': cardOf,
  'GET /backend/internal/businessCard/introduction/': call => {
    const {name} = own(call, call.query['employeeId']);
    return {data: {introDesc: `我是${name}，<br/>为您的生意找到更多客户。`}};
  },
  'GET /backend/company/introduction/': () => ({
    data: {
      introPictures: ['/prod/tools/backend/common/image/?fileId=0-750x320'],
      introDesc: `${COMPANY}帮助商家<br/>找到客户。`,
    },
  }),
  'GET /backend/company/bizIntroduction/': () => ({
    data: {introPictures: ['/prod/tools/backend/common/image/?fileId=2-750x900']},
  }),
  'GET /backend/businessCard/briefBizCardPoster/': () => ({
    data: {imgUrl: '/prod/tools/backend/common/image/?fileId=1-750x1100'},
  }),
  'GET /backend/behaviorTrack/unreadAmount/': call => {
    const {id} = own(call, call.query['employeeId']);
    return {data: tracksIn(call.world).filter(({employeeId}) => employeeId === String(id)).length};
  },
  ...Object.fromEntries(
    ['videoContainer', 'h5Container', 'jump'].map(page => [
      `GET /common/pages/${page}/index`,
      {needs: 'nothing', answer: showShared} as const,
    ]),
  ),
};
