import {
  type Answer,
  type Backend,
  type Call,
  type KnownFields,
  portalEnvelope,
  Refusal,
  strict,
} from '../backend';
import {knownProduct} from '../kinds/analysis';
import {seenDepartment, seenPerson} from '../kinds/business';
import {
  type Account,
  accountsBy,
  accountsByDepartment,
  accountsIn,
  type Dimension,
  isActive,
} from '../world/accounts';
import {partOf} from '../world/channel';
import {cluesSeenBy} from '../world/clues';
import {companies, findCompany} from '../world/companies';
import {contactsOf, followRecordsOf} from '../world/contacts';
import {costsAt} from '../world/costs';
import {customersOfCompany} from '../world/customers';
import {addDays, daysOf, writeTime} from '../world/dates';
import {fullNameOf} from '../world/departments';
import {claimedCustomersIn} from '../world/localCustomers';
import {findPerson, type Person, rootsOf} from '../world/people';
import {findProduct, type Product, products} from '../world/products';
import {festivalOf} from './businessAnalysis/festival';
import {pendingDays, spentLately} from './businessAnalysis/performance';
import {reportedAccounts} from './businessAnalysis/reports';
import {NATIVE} from './channel/adCosts';
import {companyRecord, shops, users} from './customerData';
import {boardOf} from './incentive';
import {accountsOf, checkView, mayView, type ScopeFields} from './scope';

const means = ['', '微信', '电话', '邮件', '其他'];

/** The analysis pages sign nothing, unlike the app: they show the session that the app has given them. */
const signedIn =
  (answer: (person: Person, call: Call) => unknown): Answer =>
  call => {
    const person = call.world.personOf(call.headers['app-portal-user-session'] ?? '');
    if (!person) throw new Refusal(401, '请登录后查看');
    return answer(person, call);
  };

/** Answers about a department or a salesperson for whom the app has opened the page. */
const aboutScope = (fields: KnownFields, answer: (person: Person, call: Call) => unknown) =>
  signedIn((person, call) =>
    strict({dept_id: seenDepartment, sales_id: seenPerson, ...fields}, () => answer(person, call))({
      ...call,
      person,
    }),
  );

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

/** The department or salesperson that the page was opened for; without one the user's own scope. */
function scopeOf(person: Person, {dept_id, sales_id}: ScopeFields) {
  const [root] = rootsOf(person);
  const scope: ScopeFields = sales_id
    ? {sales_id}
    : dept_id
      ? {dept_id}
      : root
        ? {dept_id: root}
        : {sales_id: person.id};
  checkView({person}, scope);
  return {
    ...scope,
    name: scope.sales_id ? findPerson(scope.sales_id)?.name : fullNameOf(Number(scope.dept_id)),
  };
}

const daily = aboutScope({}, (person, call) => {
  const scope = scopeOf(person, call.query);
  const accounts = accountsOf(scope);
  const {soFar} = costsAt(call.world.now());
  const teams = scope.dept_id ? accountsByDepartment(Number(scope.dept_id)) : [];
  return {
    ...scope,
    ...soFar(accounts),
    products: sumsBy('product', accounts, call),
    teams: teams.length > 1 ? teams.map(({id, name, accounts: own}) => ({id, name, ...soFar(own)})) : [],
    salespeople: scope.sales_id ? [] : sumsBy('owner', accounts, call),
    companies: sumsBy('company', accounts, call),
  };
});

/** The running sales festival, as far as the scope takes part. */
const festival = aboutScope({}, (person, {query, world}) => {
  const scope = scopeOf(person, query);
  return {department: scope.name, festival: festivalOf(scope, world)};
});

/** The reports that the user may send to customers, each with the customer's cost of yesterday. */
const reports = signedIn(({id}, {world}) => {
  const {ofDay, yesterday} = costsAt(world.now());
  return reportedAccounts({sales_id: id})
    .map(account => ({name: account.customer.name, cost: ofDay([account], yesterday)}))
    .toSorted((one, other) => other.cost - one.cost);
});

/** Ordered advertising that is still to come, of the kind that `type_code` names. */
const pending = aboutScope({type_code: ['corrib_order', 'brand_order']}, (person, call) => {
  const scope = scopeOf(person, call.query);
  const [title, days] =
    call.query['type_code'] === 'corrib_order'
      ? ['待结算Corrib', pendingDays.corrib]
      : ['待消耗品牌', pendingDays.brand];
  const costs = costsAt(call.world.now());
  const costOf = (accounts: readonly Account[]) => spentLately(costs, accounts, '品牌', days);
  return {
    name: scope.name,
    title,
    cost: costOf(accountsOf(scope)),
    companies: accountsBy('company', accountsOf(scope))
      .map(({id, name, accounts}) => ({id, name, cost: costOf(accounts)}))
      .filter(({cost}) => cost > 0)
      .toSorted((one, other) => other.cost - one.cost),
  };
});

const metric = signedIn((person, {query, world}) => {
  const {depId, metricId, freq} = query;
  const scope = scopeOf(person, {dept_id: depId});
  const board = boardOf(world, depId, freq);
  const all = [
    board?.forewarning_metrics,
    board?.department_trace_metrics,
    board?.behave_process_metrics,
  ].flatMap(metrics => metrics ?? []);
  const found = all.find(({metric_id}) => String(metric_id) === metricId);
  if (!found) throw new Refusal(404, '没有该指标');
  return {department: scope.name, name: found.metric_name, parts: found.sub_metric_infos};
});

/** Today's costs of the products that the company pushes, or one product's costs of a week. */
const productCosts = aboutScope({product: knownProduct}, (person, {query, world}) => {
  const scope = scopeOf(person, query);
  const accounts = accountsOf(scope);
  const costs = costsAt(world.now());
  const spendersOf = ({boughtAs, share}: Product) =>
    partOf(
      accounts.filter(({product}) => product === boughtAs),
      share,
    );
  const product = findProduct(query['product']);
  const days = daysOf({from: addDays(costs.today, -6), to: costs.today});
  return product
    ? {name: product.name, rows: days.map(day => ({name: day, cost: costs.ofDay(spendersOf(product), day)}))}
    : {
        name: '主推产品',
        rows: products
          .filter(({department}) => !department || department === Number(scope.dept_id))
          .map(one => ({id: one.key, name: one.name, ...costs.soFar(spendersOf(one))}))
          .filter(({cost}) => cost > 0),
      };
});

const company = signedIn((person, call) => {
  const found = findCompany(call.query['company_id']);
  if (!found) throw new Refusal(404, '没有该公司');
  const accounts = accountsIn({company: found.id});
  // Projects name the companies of a salesperson's whole group.
  const isSeen = accounts.some(
    ({ownerId}) =>
      mayView(person, {sales_id: ownerId}) || findPerson(ownerId)?.department === person.department,
  );
  if (!isSeen) throw new Refusal(403, '无权限查看该公司');
  return {
    id: found.id,
    name: found.name,
    group: found.group,
    industry: found.industry.name,
    ...costsAt(call.world.now()).soFar(accounts),
    // The id of a clue of this company that the user may see.
    clueId: cluesSeenBy(call.world, person).find(({companyName}) => companyName === found.name)?.clueId,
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

/** The facts that the search has on a company, a shop or a user. Companies are asked for by name. */
const entity = signedIn((_, {query: {type, id}, world}) => {
  const isClaimed = (is: boolean | undefined) => (is ? '已认领/绑定' : '未认领/绑定');
  const shop = type === 'poi' && shops.find(({poi_id}) => poi_id === id);
  if (shop) {
    const facts = {
      地址: shop.address,
      销售: isClaimed(shop.is_sales_adopted),
      用户: isClaimed(shop.is_binded),
    };
    return {name: shop.poi_name, facts};
  }
  const user = type === 'uid' && users.find(({user_id}) => user_id === id);
  if (user) {
    return {
      name: user.nickname,
      facts: {认证: user.cert_classify, UID: user.user_id, Jintra号: user.jintra_id},
    };
  }
  const found = companies.find(one => one.name === id || String(one.id) === id);
  if (!found) throw new Refusal(404, '没有找到');
  const record = companyRecord(world, found);
  const counts = record.customer_info ?? {};
  return {
    name: found.name,
    facts: {
      状态: record.company_status,
      城市: record.city,
      行业: found.industry.name,
      集团: found.group,
      注册资本: record.reg_capital,
      成立日期: record.reg_time,
      客户: `${customersOfCompany(world, found.id).length}个`,
      直客: `${counts.direct_cus_num}个`,
      虚客: `${counts.virtual_cus_num}个`,
      代理商: `${counts.agent_num}个`,
    },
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
  logsBodies: true,
  ...portalEnvelope,
  routes: {
    'GET /brands': signedIn((person, call) => sumsBy('group', ownAccounts(person), call)),
    'GET /industries': signedIn((person, call) => sumsBy('industry', ownAccounts(person), call)),
    'GET /agents': agents(1),
    'GET /native_ads': agents(NATIVE),
    'GET /customers': signedIn((person, call) => sumsBy('customer', ownAccounts(person), call).slice(0, 20)),
    'GET /daily': daily,
    'GET /festival': festival,
    'GET /reports': reports,
    'GET /pending': pending,
    'GET /metric': metric,
    'GET /products': productCosts,
    'GET /entity': entity,
    'GET /company': company,
    'GET /audits': signedIn(({id}, {world}) =>
      claimedCustomersIn(world)
        .filter(({row}) => row.saleId === id && row.statusName === '审核中')
        .map(({row}) => ({name: row.companyName, status: row.statusName})),
    ),
  },
};
