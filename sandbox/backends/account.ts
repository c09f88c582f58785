import type {accountApi, StoredFile} from '../../apps/ka/pages/CreateFollowRecord/api';
import {
  type Answer,
  type AnswerTo,
  type Backend,
  businessEnvelope,
  type Call,
  type Kind,
  Refusal,
  strict,
} from '../backend';
import {answerFile} from '../http';
import {company, contactOf, isOneOf} from '../kinds/business';
import {record} from '../kinds/values';
import {findCompany} from '../world/companies';
import {addContact, addFollowRecord, contactsIn, contactsOf} from '../world/contacts';
import {customersOfCompany} from '../world/customers';
import type {World} from '../world';

function companyOf({body}: Call) {
  const found = findCompany(body?.companyId);
  if (!found) throw new Refusal(400, '公司不存在');
  return found;
}

const PASS = 0;
const WARNING = 1;
const REJECTED = 2;

/**
 * Numbers for machines, which begin with 170, are rejected. A contact of another company is only a warning: a person
 * may work for two.
 */
function checkPhone({world, body}: Call) {
  const phone = String(body?.phone ?? '');
  if (phone.startsWith('170')) return REJECTED;
  const isKnown = contactsIn(world).some(
    contact => contact.phone === phone && String(contact.companyId) !== String(body.companyId),
  );
  return isKnown ? WARNING : PASS;
}

const saveContact: Answer = call => {
  const {id: companyId} = companyOf(call);
  const {name, phone, position = ''} = call.body;
  if (!name || !phone) throw new Refusal(400, '请填写姓名和手机号');
  return addContact(call.world, {companyId, name, phone, position});
};

const saveRecord: Answer = call => {
  const {id} = companyOf(call);
  const {contactId, followType, content, files = []} = call.body;
  const isContact = contactsOf(call.world, id).some(one => String(one.contactId) === String(contactId));
  if (!isContact || !followType || !content) throw new Refusal(400, '跟进记录不完整');
  addFollowRecord(call.world, {
    companyId: id,
    contactId: Number(contactId),
    followType: Number(followType),
    content,
    files,
    ownerId: call.person.id,
  });
};

const storedFile: Kind = (key, {world}) => filesIn(world).has(key);
const companyCustomer: Kind = (id, {world}, {companyId}) =>
  isOneOf(customersOfCompany(world, companyId, 'direct'), id);
const ofCompany = {companyId: company};
const phone: Kind = number => /^1\d{10}$/.test(number);

const filesIn = (world: World) => world.keep('account files', () => new Map<string, File>());

const upload = ({world, body}: Call): StoredFile => {
  if (!(body?.file instanceof File)) throw new Refusal(400, '没有文件');
  const files = filesIn(world);
  const fileKey = `follow-${files.size + 1}`;
  files.set(fileKey, body.file);
  return {fileKey, url: `{pages}/prod/sales/apps/dornick/backend/file/view?key=${fileKey}`};
};

const viewFile: Answer = ({world, query}) => {
  const file = filesIn(world).get(query['key'] ?? '');
  if (!file) throw new Refusal(404, '文件不存在');
  return answerFile(file);
};

/** The contacts at customers, and the records of talks with them. */
export const account: Backend = {
  name: 'account',
  roots: ['/prod/sales/apps/dornick/backend', '/test/sales/apps/dornick/backend'],
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(0, 'message'),
  routes: {
    'POST /account/details/contact-all': strict(ofCompany, call =>
      contactsOf(call.world, companyOf(call).id),
    ),
    'POST /account/detail/base': strict(ofCompany, (call): AnswerTo<typeof accountApi.getCompanyBase> => ({
      crmCustomerIds: customersOfCompany(call.world, companyOf(call).id, 'direct').map(({id}) => id),
    })),
    'POST /account/details/contact-phone-precheck': strict({...ofCompany, phone}, checkPhone),
    'POST /account/details/contact-save': strict(
      {...ofCompany, name: 'any', phone, position: 'any', remark: 'any', crmCustomerIds: companyCustomer},
      saveContact,
    ),
    'POST /account/details/tracking-record/save': strict(
      {
        ...ofCompany,
        contactId: contactOf('companyId'),
        followType: [1, 2, 3, 4],
        content: 'any',
        files: record({fileKey: storedFile, url: 'any'}),
      },
      saveRecord,
    ),
    'POST /file/upload': upload,
    'GET /file/view': {needs: 'nothing', answer: viewFile},
  },
};
