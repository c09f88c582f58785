/*
 * Shows and saves the business cards of employees and introduces the companies behind them.
 * Handlers that deal with a person's card first pass `own`, which turns the asked id into the
 * caller. Saved cards are kept in the world by person; until the first save, `showCard` falls back
 * to the values of `writtenBy`. Four of the handlers serve the auditor's routes as well.
 */
import type {BusinessCard as SharersCard} from '../../../apps/marketing_service/api/types';
import type {cardApi, CardFields} from '../../../apps/marketing_tools/api/businessCard';
import type {
  BusinessCard,
  CardIntroduction,
  CompanyBizIntroduction,
  CompanyIntroduction,
  CompanyRecord,
} from '../../../apps/marketing_tools/api/types';
import type {StoredFile} from '@library/shared/services/salesTools';
import {type Backend, type Call, type Kind, Mistake, Refusal, strict} from '../../backend';
import {oneself} from '../../kinds/business';
import {ownToken, phoneNumber} from '../../kinds/marketing';
import type {World} from '../../world';
import {agents} from '../../world/agents';
import {IMAGES, shareTokenOf} from '../../world/learning';
import {employeeTypeOf, type Person} from '../../world/people';
import type {Body, BodyFor} from './body';
import {hasPicture, keepPicture} from './pictures';

/** The caller, who may only ask for what is his own. */
export function own({person}: Call, id: unknown): Person {
  // Compared as text, because an id from the query is a string and the person's is a number.
  if (String(id) !== String(person.id)) throw new Mistake(`${id} isn't the caller`);
  return person;
}

const COMPANY = 'Veltrane';
const AGENCY = agents[0]?.name ?? '';
/**
 * These numbers mark a company record and the card of an employee alike, so the two can be
 * matched.
 */
const types = {company: 1, agency: 2};

/**
 * The short `logo` name is spread into three picture addresses and then dropped: 'agency' gives
 * `logo-agency-mark`, `logo-agency-color` and `logo-agency-white`.
 */
const companies = [
  {
    businessType: types.company,
    companyName: 'Veltrane科技有限公司',
    companyUrl: '{pages}/official',
    companyUrlTitle: 'Veltrane官网',
    logo: 'veltrane',
  },
  {
    businessType: types.agency,
    companyName: `${AGENCY}有限公司`,
    companyUrl: '{pages}/agency',
    companyUrlTitle: `${AGENCY}官网`,
    logo: 'agency',
  },
].map(({logo, ...company}): CompanyRecord => ({
  ...company,
  companyLogo: `${IMAGES}logo-${logo}-mark`,
  defaultCompanyLogo: `${IMAGES}logo-${logo}-color`,
  whiteCompanyLogo: `${IMAGES}logo-${logo}-white`,
  shareTemplateId: 517,
  businessCardShareText: '长按识别二维码 收下名片',
}));
/**
 * This employee starts without a WeChat QR code, as agents do, which gives a card that lacks one.
 */
const WITHOUT_CODE = 1000012;
/**
 * The kind is asked first, so an agent has the same position whether or not he leads.
 */
const positionOf = ({isLeader, kind}: Person) =>
  kind === 'agent' ? '优化师' : isLeader ? '销售总监' : '销售经理';

const companyOf = ({kind}: Person) => (kind === 'agent' ? AGENCY : COMPANY);

/** What the picture of a shared card says of its employee. */
export const linesOf = (person: Person) => [person.name, positionOf(person), companyOf(person)];

/** The fields that employees fill in themselves, with their first values. */
const writtenBy = ({id, kind}: Person): Omit<CardFields, 'employeeId'> => ({
  mobilePhone: `138${String(id).padStart(8, '0')}`,
  weixinNo: `wx${id}`,
  weixinQrCode: id === WITHOUT_CODE || kind === 'agent' ? '' : '1-300x300',
  profilePicture: '',
  businessCardType: '',
  workingYears: '8年',
});
type Written = ReturnType<typeof writtenBy>;

/**
 * Holds an entry only for people who have saved their card. A missing entry means first values,
 * not an empty card.
 */
const written = (world: World) => world.keep('business cards', () => new Map<number, Written>());

const employee = {version: 'any', employeeId: oneself} as const;
/**
 * Looks the id up in the world of the call, the same one to which the upload route gives its
 * files. A picture therefore has to be uploaded before a card can name it.
 */
const storedPicture: Kind = (id, {world}) => hasPicture(world, id);

const showCard = strict(employee, (call): Body<BusinessCard & SharersCard> => {
  const person = own(call, call.query['employeeId']);
  // The written fields come from one source as a whole: a saved card replaces all first values,
  // even with empty ones.
  return {
    data: {
      employeeId: person.id,
      employeeName: person.name,
      employeeType: employeeTypeOf(person),
      position: positionOf(person),
      company: companyOf(person),
      businessType: person.kind === 'agent' ? types.agency : types.company,
      email: person.email,
      avatarUrl: person.kind === 'agent' ? `${IMAGES}3-200x200` : '',
      ...(written(call.world).get(person.id) ?? writtenBy(person)),
    },
  };
});

/**
 * The years run from '1年' to '10年', with '10年+' as an eleventh choice.
 */
const cardFields = {
  ...employee,
  mobilePhone: phoneNumber,
  weixinNo: 'any',
  weixinQrCode: storedPicture,
  profilePicture: storedPicture,
  businessCardType: ['STYLE_ONE', 'STYLE_TWO', 'STYLE_THREE', 'STYLE_FOUR', 'STYLE_FIVE'],
  workingYears: [...Array.from({length: 10}, (_, at) => `${at + 1}年`), '10年+'],
} as const;

/** Saves a card. Fields that aren't sent become empty. */
const updateCard = strict(cardFields, call => {
  // The id is taken out, so that it serves only to check the caller and isn't saved with the card.
  const {employeeId, ...fields} = call.body ?? {};
  const person = own(call, employeeId);
  // The keys of `writtenBy` decide what is saved, so other fields of the body, such as `version`,
  // are left out. A field added there is saved here too.
  const names = Object.keys(writtenBy(person));
  // If only `weixinNo` is sent, the other five fields are stored as empty strings, and the first
  // values don't return.
  const card = Object.fromEntries(names.map(name => [name, String(fields[name] ?? '')])) as Written;
  written(call.world).set(person.id, card);
  return {};
});

const introduceEmployee = strict(employee, (call): Body<CardIntroduction> => {
  // The name comes from the checked person, not from the request.
  const {name} = own(call, call.query['employeeId']);
  return {data: {introDesc: `我是${name}，<br/>为您的生意找到更多客户。`}};
});

/**
 * The same text for everybody, so the person isn't needed here.
 */
const introduceCompany = strict(employee, (): Body<CompanyIntroduction> => ({
  data: {introPictures: [`${IMAGES}0-750x320`], introDesc: `${COMPANY}帮助商家<br/>找到客户。`},
}));

const introduceBusiness = strict(employee, (): Body<CompanyBizIntroduction> => ({
  data: {introPictures: ['2-750x900', '1-750x420', '3-750x750'].map(picture => IMAGES + picture)},
}));

/** Cards of employees, and the companies behind them. */
export const cardRoutes: Backend['routes'] = {
  'GET /backend/internal/businessCard/detail/': showCard,
  'POST /backend/internal/businessCard/update/': updateCard,
  'GET /backend/internal/businessCard/introduction/': introduceEmployee,
  'GET /backend/company/introduction/': introduceCompany,
  'GET /backend/company/list/': strict({version: 'any'}, (): Body<readonly CompanyRecord[]> => ({
    data: companies,
  })),
  'GET /backend/company/bizIntroduction/': introduceBusiness,
  'POST /backend/common/fileUpload/': ({body, world}): Body<StoredFile> => {
    // This route isn't wrapped in `strict`, so the file is checked by hand. The id it returns is
    // what the picture fields of a card accept.
    if (!(body?.file instanceof File)) throw new Refusal(400, '缺少文件');
    return {data: {fileId: keepPicture(world, body.file)}};
  },
  'GET /backend/businessCard/miniProgramCode/': strict(
    {...employee, g: ownToken},
    (call): Body<StoredFile> => ({
      data: {fileId: `card-${shareTokenOf(own(call, call.query['employeeId']))}`},
    }),
  ),
  'GET /backend/businessCard/briefBizCardPoster/': strict(
    employee,
    (): BodyFor<typeof cardApi.getCardPoster> => ({
      data: {imgUrl: `${IMAGES}1-750x1100`},
    }),
  ),
};

/** The same cards for the app-store auditor. These routes belong to the portal. */
export const auditorCardRoutes: Backend['routes'] = {
  'GET /auditor/biz_card/detail': showCard,
  'GET /auditor/biz_card/introduction': introduceEmployee,
  'GET /auditor/company/introduction': introduceCompany,
  'GET /auditor/company/biz_introduction': introduceBusiness,
};
