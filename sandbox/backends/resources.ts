import {createHmac} from 'node:crypto';
import type {ObrelAsset} from '@library/common/services/resourcePositions';
import {type Answer, type Backend, type Call, portalEnvelope, Refusal, strict} from '../backend';
import {each, oneOf} from '../kinds/marketing';
import {either} from '../kinds/values';
import {findPerson} from '../world/people';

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

const banners = {
  sale: {color: '#4C2FFB', text: '618 大促'},
  news: {color: '#FF7A00', text: '新品上线'},
  school: {color: '#2BAF3D', text: 'Pellumo 课堂'},
};
const bannerAt = (name: keyof typeof banners) => `{pages}/prod/resource/pictures/${name}~banner`;

/** The service offers each picture in several forms: "~banner" is the picture, "~avghue" its average colour. */
const pictures = Object.fromEntries(
  Object.entries(banners).flatMap(([name, {color, text}]) => {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="702" height="240"><rect width="100%" height="100%" fill="${color}"/><text x="50%" y="50%" font-size="30" font-family="sans-serif" text-anchor="middle" fill="#fff">${text}</text></svg>`;
    const headers = {'Access-Control-Allow-Origin': '*'};
    const forms = {
      banner: () => new Response(svg, {headers: {...headers, 'Content-Type': 'image/svg+xml'}}),
      avghue: () => Response.json({color}, {headers}),
    };
    return Object.entries(forms).map(([form, answer]) => [
      `GET /pictures/${name}~${form}`,
      {needs: 'nothing' as const, answer},
    ]);
  }),
);

const inApp = (page: string) =>
  `pordex3711://zorn_portal/open?page=OstrelCommonWebViewPage&url={pages}/${page}`;

const common: ObrelAsset = {min_ver: '', max_ver: '', dept_ids: '', role_ids: ''};

/** The pictures for each place of the app. The splash screen has none until a developer or a test sets one. */
const assets: Record<string, readonly ObrelAsset[]> = {
  '702': [],
  '99': [
    {...common, id: 901, name: '618', image: bannerAt('sale'), hsb: '[210,40,100]', schema: inApp('s/618')},
    {...common, id: 902, name: '新品', image: bannerAt('news'), schema: inApp('s/trends')},
    {...common, id: 903, name: '课堂', image: bannerAt('school'), schema: inApp('')},
  ],
};

/** Nobody is signed in yet when the splash screen is asked for. */
const user = either(oneOf(0), id => !!findPerson(id));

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
  routes: {
    'POST /api/v1/resource/asset': strict(
      {did: 'any', uid: user, id_list: each(oneOf(701, 702, 99, 16513, 16520))},
      find,
    ),
    ...pictures,
  },
  orders: {
    // {"id": "701", "list": [{"image": …, "keep_time": 3}]}
    'POST /assets': ({body, world}) =>
      void world.keep('assets', () => new Map(Object.entries(assets))).set(String(body.id), body.list),
  },
};
