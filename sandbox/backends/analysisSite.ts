import {type Answer, type Backend, type Call, portalEnvelope, Refusal} from '../backend';
import {type Account, accountsBy, accountsIn, type Dimension, isActive} from '../world/accounts';
import {findCompany} from '../world/companies';
import {contactsOf, followRecordsOf} from '../world/contacts';
import {costsAt} from '../world/costs';
import {writeTime} from '../world/dates';
import {fullNameOf} from '../world/departments';
import {findPerson, type Person, rootsOf} from '../world/people';
import {NATIVE} from './channel/adCosts';
import {accountsOf, checkView, mayView, type ScopeFields} from './scope';

const means = ['', '微信', '电话', '邮件', '其他'];

/** The pages are no part of the app and sign nothing: they show the session that the app has given them. */
const signedIn =
  (answer: (person: Person, call: Call) => unknown): Answer =>
  call => {
    const person = call.world.personOf(call.headers['app-portal-user-session'] ?? '');
    if (!person) throw new Refusal(401, '请登录后查看');
    return answer(person, call);
  };

const sumsBy = (dimension: Dimension, accounts: readonly Account[], {world}: Call) => {
  const {soFar} = costsAt(world.now());
  return accountsBy(dimension, accounts.filter(isActive))
    .map(({id, name, accounts: own}) => ({id, name, ...soFar(own)}))
    .toSorted((one, other) => other.cost - one.cost);
};

const ownAccounts = (person: Person) => {
  const [root] = rootsOf(person);
  return root ? accountsIn({department: root}) : accountsIn({owner: person.id});
};

const agents = (part: number) =>
  signedIn((person, call) =>
    sumsBy('agent', ownAccounts(person), call).map(row => ({...row, cost: row.cost * part})),
  );

/** The department or salesperson that the page was opened for, or else the user's own. */
const daily = signedIn((person, call) => {
  const {dept_id, sales_id} = call.query as ScopeFields;
  const [root] = rootsOf(person);
  const scope: ScopeFields = sales_id
    ? {sales_id}
    : dept_id
      ? {dept_id}
      : root
        ? {dept_id: root}
        : {sales_id: person.id};
  checkView({person}, scope);
  const accounts = accountsOf(scope);
  return {
    ...scope,
    name: scope.sales_id ? findPerson(scope.sales_id)?.name : fullNameOf(Number(scope.dept_id)),
    ...costsAt(call.world.now()).soFar(accounts),
    salespeople: scope.sales_id ? [] : sumsBy('owner', accounts, call),
    companies: sumsBy('company', accounts, call),
  };
});

const company = signedIn((person, call) => {
  const found = findCompany(call.query['company_id']);
  if (!found) throw new Refusal(404, '没有该公司');
  const accounts = accountsIn({company: found.id});
  const isOwn = accounts.some(({ownerId}) => mayView(person, {sales_id: ownerId}));
  if (!isOwn) throw new Refusal(403, '无权限查看该公司');
  return {
    id: found.id,
    name: found.name,
    group: found.group,
    industry: found.industry.name,
    ...costsAt(call.world.now()).soFar(accounts),
    records: followRecordsOf(call.world, found.id).map(record => ({
      content: record.content,
      files: record.files,
      followType: means[record.followType],
      contact: contactsOf(call.world, found.id).find(({contactId}) => contactId === record.contactId)?.name,
      owner: findPerson(record.ownerId)?.name,
      time: writeTime(record.createdAt),
    })),
  };
});

/** The figures on the maker's analysis pages. */
export const analysisSite: Backend = {
  name: 'analysisSite',
  roots: ['/prod/analysis_site'],
  settings: {
    brandGuide: '{pages}/guide/brand',
    firstUnitContact: findPerson(1000021)?.name,
    secondUnitContact: findPerson(1000022)?.name,
    thirdUnitContact: findPerson(1000023)?.name,
    fourthUnitContact: findPerson(1000015)?.name,
  },
  needs: 'nothing',
  ...portalEnvelope,
  routes: {
    'GET /brands': signedIn((person, call) => sumsBy('group', ownAccounts(person), call)),
    'GET /industries': signedIn((person, call) => sumsBy('industry', ownAccounts(person), call)),
    'GET /agents': agents(1),
    'GET /native_ads': agents(NATIVE),
    'GET /daily': daily,
    'GET /company': company,
  },
};
