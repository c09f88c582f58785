import type {
  BrandAccountDraft,
  bdApi,
  MerchantLinks,
  OcrUploadResult,
  SubjectDraft,
} from '../../apps/local_life_innovation/api/bd';
import type {Configuration} from '../../apps/local_life_innovation/api/configuration';
import type {
  CustomerPage,
  getCustomerPoiStoreInfo,
  LocalCustomerItem,
  SendAllowance,
} from '../../apps/local_life_innovation/api/customers';
import type {NoticeSummary} from '../../apps/local_life_innovation/card/notices';
import {
  type Answer,
  type AnswerTo,
  type Backend,
  type Call,
  portalEnvelope,
  Refusal,
  refuseLost,
  strict,
} from '../backend';
import {cutPage, isAmong} from '../cut';
import {caller, claimedCustomer, cooperatingCustomer, demand} from '../kinds/localCustomers';
import {day, either, page, record} from '../kinds/values';
import {licenceOf, trademarkOf} from '../world/certificates';
import {localStaffOnly} from './localRights';
import {newCustomerRoutes, subjectChecks} from './newCustomers';
import {countryCodes} from '../world/merchantChoices';
import {
  claimedCustomersIn,
  cooperatingCustomers,
  customerTagOptions,
  storesOf,
} from '../world/localCustomers';

const pages = {pageNumber: page, pageSize: page};
const list = {
  ...pages,
  companyName: 'any',
  customerTagCodes: customerTagOptions.map(({code}) => code),
} as const;
const order = record({orderByField: ['claimTime', 'protectionExpireTime'], order: [1, 2]});

const pageOf = (rows: readonly {row: LocalCustomerItem}[], {pageNumber, pageSize}: any): CustomerPage => ({
  total: rows.length,
  items: cutPage(rows, pageNumber, pageSize).map(({row}) => row),
});

const claimed: Answer = ({body, person, world}) => {
  const {companyName = '', customerTagCodes, companyType, orderBy} = body ?? {};
  const timeOf = ({claimTime, row}: ReturnType<typeof claimedCustomersIn>[number]) =>
    (orderBy?.orderByField === 'protectionExpireTime' && row.protectionExpireTime) || claimTime;
  const sign = orderBy?.order === 1 ? 1 : -1;
  const rows = claimedCustomersIn(world)
    .filter(
      ({row, tagCodes, kind}) =>
        row.saleId === person.id &&
        row.companyName.includes(companyName) &&
        isAmong(customerTagCodes, ...tagCodes) &&
        isAmong(companyType, kind),
    )
    .toSorted((one, other) => sign * timeOf(one).localeCompare(timeOf(other)));
  return pageOf(rows, body);
};

const cooperating: Answer = ({body, person}) => {
  const {companyName = '', customerTagCodes, onlyMyCooperationCustomer} = body ?? {};
  const rows = cooperatingCustomers.filter(
    ({row, tagCodes}) =>
      row.companyName.includes(companyName) &&
      isAmong(customerTagCodes, ...tagCodes) &&
      (!onlyMyCooperationCustomer || row.saleId === person.id),
  );
  return pageOf(rows, body);
};

/** The customer with this id, refused unless the caller is responsible for it. */
function own({world, person}: Call, id: unknown) {
  const found = claimedCustomersIn(world).find(({row}) => String(row.localCustomerId) === String(id));
  if (found?.row.saleId !== person.id) throw new Refusal(403, '当前登陆人不是责任销售');
  return found;
}

/** Sends the merchant a request, unless none is left. A protocol is only sent in its own `state`. */
function takeOneSend(call: Call, id: unknown, state?: number) {
  const {status, sendAgentProtocol: allowance} = own(call, id).row.operate ?? {};
  if (status !== state) throw new Refusal(409, '当前状态不能发送');
  if (!allowance?.residueCount || allowance.frozenFlag) throw new Refusal(429, '暂时不能发送');
  Object.assign(allowance, {residueCount: allowance.residueCount - 1} satisfies SendAllowance);
}
const sendProtocol = (state: number) =>
  strict({localCustomerId: claimedCustomer}, call => takeOneSend(call, call.body?.localCustomerId, state));

/** The customers of the local services' newer line. */
export const localCustomers: Backend = {
  name: 'localCustomers',
  roots: ['/prod/life/apps/locallife/backend', '/test/life/apps/locallife/backend'],
  needs: 'session',
  logsBodies: true,
  ...portalEnvelope,
  routes: localStaffOnly({
    'POST /app/localCustomer/privateSea': strict(
      {...list, portalSignFlag: [true], companyType: [2, 3], orderBy: order},
      claimed,
    ),
    'POST /app/localCustomer/cooperationCustomerList': strict(
      {...list, onlyMyCooperationCustomer: [true, false]},
      cooperating,
    ),
    'GET /app/localCustomer/relatedInfo': strict(
      {...pages, localCustomerId: either(claimedCustomer, cooperatingCustomer)},
      ({query}): AnswerTo<typeof getCustomerPoiStoreInfo> => {
        const stores = storesOf(query['localCustomerId']);
        return {total: stores.length, poiInfos: cutPage(stores, query['pageNumber'], query['pageSize'])};
      },
    ),
    'POST /app/localCustomer/sendOpenGroupBuyProtocol': sendProtocol(1),
    'POST /app/localCustomer/sendAgentOperationProtocol': sendProtocol(3),
    ...newCustomerRoutes,
  }),
};

const WITH_LOGIN = '73002';

/** Takes any picture for the certificate that was asked for, and answers with the merchant's own data. */
const readCertificate = async (call: Call): Promise<OcrUploadResult> => {
  const {local_customer_id, file, type} = call.body ?? {};
  const {companyName} = own(call, local_customer_id).row;
  if (!(file instanceof File)) throw new Refusal(400, '缺少文件');
  const image_url = `data:${file.type};base64,${Buffer.from(await file.arrayBuffer()).toString('base64')}`;
  return String(type) === '1'
    ? {image_url, subject_draft: licenceOf(companyName, image_url)}
    : {image_url, brand_cert: trademarkOf(companyName, image_url)};
};

type Pictures = SubjectDraft['attachments'];
const isOf = (sent: Pictures, known: Pictures) =>
  !sent?.length || sent.every(({id}) => id === known?.[0]?.id);

const submitCertificates: Answer = call => {
  const {local_customer_id, account_cert} = call.body ?? {};
  const {subject = {}, brand_cert = {}}: BrandAccountDraft = account_cert ?? {};
  const customer = own(call, local_customer_id);
  const {companyName} = customer.row;
  const [licence, trademark] = [licenceOf(companyName), trademarkOf(companyName)];
  demand(
    isOf(subject.attachments, licence.attachments) && isOf(brand_cert.pictures, trademark.pictures),
    "Another certificate's picture",
  );
  if (!subject.company_name || !brand_cert.trademark_reg_code) throw new Refusal(400, '资质信息不完整');
  refuseLost(licence, subject);
  refuseLost(trademark, brand_cert);
  customer.draft = {
    subject,
    brand_cert,
    main_status: 2,
    submit_time: Math.floor(call.world.now() / 1000),
  };
  Object.assign(customer.row, {
    uidBusinessStatus: 6,
    statusName: '审核中',
  } satisfies Partial<LocalCustomerItem>);
};

const certificates = record({
  subject: record({
    company_name: 'any',
    qual_serial: 'any',
    legal_name: 'any',
    address: 'any',
    effective_date: day,
    attachments: 'any',
  }),
  brand_cert: record({
    cn_name: 'any',
    en_name: 'any',
    trademark_reg_code: 'any',
    trademark_registrant: 'any',
    effective_date: day,
    pictures: 'any',
  }),
});

/** Protocols, accounts and certificates that the sales staff handle for merchants. */
export const merchantServices: Backend = {
  name: 'merchantServices',
  roots: ['/prod/life/life/v1/bd/crm', '/test/life/life/v1/bd/crm'],
  needs: 'session',
  logsBodies: true,
  succeed: data => ({status_code: 0, data: data ?? null, status_msg: 'success'}),
  refuse: ({code, message}) => ({status_code: code, data: null, status_msg: message}),
  routes: localStaffOnly({
    'GET /general/grayConfig/': strict({}, (): AnswerTo<typeof bdApi.GetGrayConfig> => ({
      grayMap: {feedback_v1: true, nextSignin: false},
    })),
    'GET /customer/agency-operation/send/': strict({customer_id: claimedCustomer, ...caller}, call =>
      takeOneSend(call, call.query['customer_id']),
    ),
    'GET /customer/possessed-login-link/apply/': strict(
      {customer_id: claimedCustomer, ...caller},
      (call): MerchantLinks => {
        const id = call.query['customer_id'];
        own(call, id);
        const site = '{pages}/mobile/merchant';
        if (id !== WITH_LOGIN) return {invite_link: `${site}/invite?customer=${id}`};
        return {
          possessed_login_link: `merchant-helper://login?ticket=${id}`,
          possessed_login_h5_link: `${site}/login?ticket=${id}`,
        };
      },
    ),
    'GET /brand/account/detail/': strict(
      {local_customer_id: claimedCustomer, ...caller},
      (call): BrandAccountDraft => own(call, call.query['local_customer_id']).draft ?? {},
    ),
    'POST /brand/account/upload-and-ocr/': strict(
      {local_customer_id: claimedCustomer, file: 'any', image_name: 'any', type: [1, 2]},
      readCertificate,
    ),
    'POST /brand/account/submit/': strict(
      {local_customer_id: claimedCustomer, account_cert: certificates, ...caller},
      submitCertificates,
    ),
    ...subjectChecks,
  }),
};

const secondsOf = (time: string) => new Date(time).getTime() / 1000;

/** The latest events of a salesperson's customers. */
export const merchantNotices: Backend = {
  name: 'merchantNotices',
  roots: ['/prod/portal', '/test/portal'],
  needs: 'session',
  succeed: data => ({status_code: 0, data: data ?? null, status_message: 'success'}),
  refuse: ({code, message}) => ({status_code: code, data: null, status_message: message}),
  routes: {
    'POST /quorvel/invoke/get_notice_summary': strict({}, ({person, world}): NoticeSummary => ({
      unReadCount: 4,
      employeeType: person.sequence === 'BDM' ? 2 : 1,
      noticeCounts: [
        {moduleType: 1, newCount: 3, stockCount: 12, time: Math.floor(world.now() / 1000) - 8000},
        {moduleType: 2, newCount: 1, stockCount: 5, time: secondsOf('2024-05-10T11:20:00+08:00')},
        {moduleType: 3, newCount: 0, stockCount: 2, time: secondsOf('2023-12-30T09:05:00+08:00')},
      ],
    })),
  },
};

const configuration: Configuration = {
  local_life_innovation_app_features: {brandChainStoreDisabled: false},
  bd_mobile_country_codes: countryCodes.map(code => ({label: code, value: code})),
};

/** The remote configuration of the local services. */
export const localConfiguration: Backend = {
  name: 'localConfiguration',
  roots: ['/prod/life/node', '/test/life/node'],
  needs: 'session',
  ...portalEnvelope,
  routes: {
    'GET /api/config/query': strict(
      {key: Object.keys(configuration)},
      ({query}) => configuration[query['key'] as keyof Configuration],
    ),
  },
};
