import {createHmac} from 'node:crypto';
import {type Answer, type Backend, type Call, portalEnvelope, Refusal} from '../backend';

const ACCESS_KEY = '00000000-0000-4000-8000-000000000001';
const SECRET_KEY = '00000000-0000-4000-8000-000000000002';

const sign = (key: string, text: string) => createHmac('sha256', key).update(text).digest('hex');

function checkSignature({headers, body, world}: Call) {
  const [accessKey, time, valid, signature] = (headers['auth'] ?? '').split('/');
  const derived = sign(SECRET_KEY, `${accessKey}/${time}/${valid}`);
  const isInTime = Math.abs(world.now() / 1000 - Number(time)) < Number(valid);
  if (accessKey !== ACCESS_KEY || !isInTime || signature !== sign(derived, JSON.stringify(body))) {
    throw new Refusal(401, '签名错误');
  }
}

const picture = (width: number, height: number, color: string, text: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${color}"/><text x="50%" y="50%" font-size="${height / 8}" font-family="sans-serif" text-anchor="middle" fill="#fff">${text}</text></svg>`,
  )}`;

const common = {min_ver: '', max_ver: '', dept_ids: '', role_ids: ''};

/** What each place of the app shows. Nothing on the splash until a developer or a test puts it there. */
const assets: Record<string, readonly object[]> = {
  '702': [],
  '99': [
    {...common, id: 901, name: '618', image: picture(702, 240, '#4C2FFB', '618 大促'), hsb: '[210,40,100]'},
    {...common, id: 902, name: '新品', image: picture(702, 240, '#FF7A00', '新品上线')},
    {...common, id: 903, name: '课堂', image: picture(702, 240, '#2BAF3D', 'Pellumo 课堂'), url: '{pages}/'},
  ],
};

const find: Answer = call => {
  checkSignature(call);
  const placed = call.world.keep('assets', () => new Map(Object.entries(assets)));
  const ids: string[] = String(call.body?.id_list ?? '').split(',');
  return Object.fromEntries(ids.flatMap(id => (placed.has(id) ? [[id, placed.get(id)]] : [])));
};

/** The resource-position service. */
export const resources: Backend = {
  name: 'resources',
  roots: ['/prod/resource', '/test/resource'],
  settings: {
    obrelHost: '/prod/resource',
    obrelTestHost: '/test/resource',
    obrelKeys: [ACCESS_KEY, SECRET_KEY],
    obrelTestKeys: [ACCESS_KEY, SECRET_KEY],
  },
  needs: 'signature',
  ...portalEnvelope,
  routes: {'POST /api/v1/resource/asset': find},
  orders: {
    // {"id": "701", "list": [{"image": …, "keep_time": 3}]}
    'POST /assets': ({body, world}) =>
      void world.keep('assets', () => new Map(Object.entries(assets))).set(String(body.id), body.list),
  },
};
