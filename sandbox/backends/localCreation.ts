import type {
  CompanyCheck,
  creationApi,
  ForcedCheck,
  IndustryAnswer,
  NewMerchant,
} from '../../apps/local_life/merchants/creation';
import type {AccountMerchant} from '../../apps/local_life/pages/OpenAccount/accountBody';
import type {storePicture} from '../../apps/local_life/sameCustomer/api';
import type {StoredSameCustomer} from '../../apps/local_life/sameCustomer/stored';
import {
  type Answer,
  type AnswerTo,
  type Backend,
  type Call,
  type Kind,
  NoSession,
  Refusal,
  strict,
} from '../backend';
import {answerFile} from '../http';
import {someMerchant} from '../kinds/fieldWork';
import {cityOf, demand, finerIndustry, merchantPlace, provinceName} from '../kinds/localCustomers';
import {record, listText} from '../kinds/values';
import type {World} from '../world';
import {industries, regions} from '../world/merchantChoices';
import {findMerchant, givenBackIn, merchantsIn, reportMerchant} from '../world/merchants';
import {done} from './localPools';

const FREE = 0;
const UNOWNED = 1;
const HELD = 2;
const NORMAL = 1;
const USED_BEFORE = 4;
const TAKEN = '该公司名称已被使用';

function ownership({query, world}: Call): CompanyCheck {
  const merchant = merchantsIn(world).find(({name}) => name === query['name']);
  if (!merchant) return {status: FREE};
  const isReleased = givenBackIn(world).released.has(merchant.id);
  return isReleased ? {status: UNOWNED, opportunity_id: merchant.id} : {status: HELD, msg: TAKEN};
}

const claim: Answer = ({body, person, world}) => {
  const {claimed, released} = givenBackIn(world);
  const merchant = findMerchant(world, body?.opportunity_id);
  if (!merchant || !released.delete(merchant.id)) throw new Refusal(-1, '该商机已被认领');
  claimed.set(merchant.id, person.id);
  return done('认领成功');
};

/** Refuses merchants whose names are protected: as merely similar, or as taken. */
const repetition: Answer = ({body}) => {
  const claimed = [body?.promotion_name, body?.promotion_link, body?.registered_trademark].join(' ');
  if (claimed.includes('晨光')) throw new Refusal(-2, '已有相近保护');
  if (claimed.includes('味来')) throw new Refusal(-3, '已被其他商机保护');
};

function domainOf({query}: Call) {
  const link = query['promotion_link'] ?? '';
  const address = link.includes('://') ? link : `https://${link}`;
  const host = URL.canParse(address) ? new URL(address).hostname : '';
  if (!host.includes('.')) throw new Refusal(-1, '链接无法识别');
  return host;
}

const nameOf = (id: unknown) =>
  industries[0]?.children?.find(industry => String(industry.id) === String(id))?.name ?? '';

/** Forms send lists as JSON texts. */
const listIn = (text: unknown) => JSON.parse(String(text || '[]'));

const sameCustomerOf = (body: Record<string, string>): StoredSameCustomer => ({
  promotion_type: body['promotion_type'],
  promotion_name: body['promotion_name'],
  substitute_entrustments: listIn(body['substitute_entrustments']),
  protect_promotion_link: body['protect_promotion_link'],
  promotion_link_domains: listIn(body['promotion_link_domains']),
  protect_registration: body['protect_registration'],
  registered_trademarks: listIn(body['registered_trademarks']),
});

const picturesIn = (world: World) =>
  world.keep('merchant pictures', () => new Map<string, {file: File; purpose: string}>());
const TRADEMARK = '1';
const LETTER = '2';
/** A picture that was stored for this purpose. */
const pictureFor =
  (purpose: string): Kind =>
  (id, {world}) =>
    picturesIn(world).get(id)?.purpose === purpose;

/** Whom a merchant advertises for, and what is protected for him. */
export const sameCustomer = {
  promotion_type: [1, 2],
  promotion_name: 'any',
  substitute_entrustments: listText(pictureFor(LETTER)),
  protect_promotion_link: [0, 1],
  promotion_link_domains: listText(record({promotion_link: 'any', domain_url: 'any'})),
  protect_registration: [0, 1],
  registered_trademarks: listText(record({brume_id: pictureFor(TRADEMARK), registration_name: 'any'})),
} as const;

/** Refuses what is protected without being named, and what is named without being protected. */
export function checkProtection(body: Record<string, string>) {
  const isEmpty = (field: string) => (body[field] || '[]') === '[]';
  demand(body['promotion_name'], 'No name to advertise for');
  demand(
    (body['protect_promotion_link'] === '1') !== isEmpty('promotion_link_domains'),
    'Other links than protected',
  );
  demand(
    body['protect_registration'] === '1' || isEmpty('registered_trademarks'),
    'Trademarks without protection',
  );
  demand(body['promotion_type'] === '2' || isEmpty('substitute_entrustments'), 'A letter for oneself');
}

const knownOfMerchant = {
  ...sameCustomer,
  name: 'any',
  small_industry_3_id: finerIndustry,
  province: provinceName,
  city: cityOf('province'),
  address: 'any',
  product_name: 'any',
  register_code: 'any',
  remark: 'any',
  contacts_list: ['[]'],
  creation_entry: [2],
} as const;

const create = ({body, person, world}: Call): NewMerchant => {
  const {name, address, small_industry_3_id, province, city} = body ?? {};
  demand(name && small_industry_3_id && province && city, 'No name, industry or region');
  checkProtection(body);
  const report: AccountMerchant = {
    ...sameCustomerOf(body),
    province,
    city,
    industry_3_name: '餐饮',
    small_industry_3_id,
    small_industry_3_name: nameOf(small_industry_3_id),
  };
  const {id} = reportMerchant(world, person.id, {name, address}, report);
  return {opportunity_id: id};
};

/** Reports of new merchants, and the checks before them. */
export const creationRoutes: Backend['routes'] = {
  'GET /opportunity/os/industry/': strict({}, () => industries),
  'GET /region/show_regions/': strict({}, () => regions),
  'GET /opportunity/industry/calculate/': strict({main_product: 'any'}, ({query}): IndustryAnswer => {
    const main_product = query['main_product'] ?? '';
    if (!main_product.includes('面')) return {main_product};
    return {
      main_product,
      industry_3_id: 11,
      industry_3_name: '餐饮',
      small_industry_3_id: 1101,
      small_industry_3_name: '面馆',
    };
  }),
  'GET /opportunity/company_name/check/': strict({name: 'any'}, ownership),
  'GET /opportunity/company_name/force_check/': strict({name: 'any'}, (call): ForcedCheck =>
    ownership(call).status === HELD
      ? {company_status: USED_BEFORE, msg: TAKEN}
      : {company_status: NORMAL, province: '上海', city: '上海市', msg: '公司信息正常'},
  ),
  'POST /opportunity/request/': strict({opportunity_id: someMerchant}, claim),
  'GET /opportunity/check/region/': strict(
    {province: provinceName, city: cityOf('province')},
    ({query}): AnswerTo<typeof creationApi.checkLocation> => ({
      is_proxy: query['province'] === '广东' && query['city'] === '深圳市',
    }),
  ),
  'GET /opportunity/is_city_leader/': strict(
    {},
    ({person}): AnswerTo<typeof creationApi.checkIsCityLeader> => ({
      is_city_leader: person.isLeader === true,
    }),
  ),
  'GET /is/opportunity/address/check/': strict({name: 'any', city: merchantPlace}, ({query}) => {
    if (query['name']?.includes('分店')) throw new Refusal(-1, '公司地址与所选城市不一致');
  }),
  'POST /opportunity/repetition/check/': strict(
    {promotion_name: 'any', promotion_link: 'any', registered_trademark: 'any'},
    repetition,
  ),
  'GET /opportunity/link_to_domain/': strict({promotion_link: 'any'}, domainOf),
  'GET /file/preview/from_crm/': {
    needs: 'nothing',
    answer({cookies, query, world}) {
      if (!world.personOf(cookies['login-token'] ?? '')) throw new NoSession(-101, '请先登录');
      const {file, purpose} = picturesIn(world).get(query['brume_id'] ?? '') ?? {};
      return file && purpose === query['file_type'] ? answerFile(file) : new Response('', {status: 404});
    },
  },
  'POST /file/upload/to_crm/': strict(
    {file: 'any', file_type: [1, 2]},
    ({body, world}): AnswerTo<typeof storePicture> => {
      if (!(body?.file instanceof File)) throw new Refusal(-1, '图片上传失败');
      const pictures = picturesIn(world);
      const brume_id = `merchant-picture-${pictures.size + 1}`;
      pictures.set(brume_id, {file: body.file, purpose: String(body.file_type)});
      return {brume_id};
    },
  ),
  'POST /opportunity/create/': strict(knownOfMerchant, create),
};
