import type {NetworkAnswer} from '@library/common/innerNet';
import type {TokenAnswer} from '@library/common/session';
import type {PlacesAnswer} from '@library/modules/Common/pages/MapPOI/placeSearch';
import type {ConfigEntry} from '@library/modules/Login/pages/LoginHome';
import type {EmployeesAnswer} from '../../apps/ostrel_biz_app/store/loadDepartments';
import {version} from '../../package.json';
import {signPages} from './fieldSigns';
import {type Backend, type Kind, needing, portalEnvelope, Refusal, strict} from '../backend';
import {cutPage} from '../cut';
import {colleague, customer, seenDepartment} from '../kinds/business';
import {page} from '../kinds/values';
import type {World} from '../world';
import {applicableRoles, checkApplication} from '../world/applications';
import {contractsOf} from '../world/contracts';
import {menuOf, menus} from '../world/menus';
import {findAccount, findPerson, PASSWORD, type Person, userInfoOf} from '../world/people';
import {searchPlaces} from '../world/places';
import {dataBoards} from '../world/workbench';
import {functionsOf} from '../world/rights';
import {PASSPORT_COOKIE} from './passport';
import {openIdOf} from './messenger';

const likesOf = (world: World) => world.keep('moduleLikes', () => new Set<string>());

/** The likes of a module: 12 to begin with, and those given since the start. */
function evaluationOf(moduleKey: string, {id}: Person, likes: ReadonlySet<string>) {
  const ours = [...likes].filter(like => like.startsWith(`${moduleKey}/`));
  return {moduleKey, likeStatus: Number(likes.has(`${moduleKey}/${id}`)), likeCount: 12 + ours.length};
}

const callingPhone: Kind = (id, {headers}) => id === headers['ostrel-app-did'];

const noteDevice = needing(
  ['deviceId'],
  strict({deviceId: callingPhone}, () => undefined),
);

/** The phone's network: some services can only be reached from the company's own. */
const network = (world: World) => world.keep('network', (): NetworkAnswer => ({innerNet: true, node: 'cn'}));

/** The sign-in for testers, which asks for no password: closed until a developer opens it. */
const testLogin = (world: World) => world.keep('testLogin', () => ({isOpen: false}));

export const portal: Backend = {
  name: 'portal',
  roots: ['/prod/portal', '/test/portal'],
  settings: {
    portalHost: '/prod/portal',
    portalTestHost: '/test/portal',
    bffTestHost: '/test/portal',
    makerWebHosts: ['{pages}'],
  },
  needs: 'session',
  orders: {
    // {"innerNet": false} or {"node": "overseas"}
    'POST /network': ({body, world}) => void Object.assign(network(world), body),
    // {"isOpen": true}: the sign-in page's logo lets testers in.
    'POST /test_login': ({body, world}) => void Object.assign(testLogin(world), body),
  },
  ...portalEnvelope,
  routes: {
    'GET /signin/page_config': strict({}, () => signPages),
    'POST /app_portal/backend/location/report': {needs: 'nothing', answer: () => undefined},
    'GET /app_portal/backend/department/employees': strict(
      {departmentId: seenDepartment},
      ({world, query}): EmployeesAnswer => ({
        status: 1,
        data: world.people
          .filter(({department, isLeader, part}) => {
            const isListed = !isLeader && part !== 'reports' && part !== 'supports';
            return isListed && department === Number(query['departmentId']);
          })
          .map(({id, name}) => ({employeeId: id, employeeName: name})),
      }),
    ),
    // The app opens the messenger's chat with this id.
    'GET /auth/open_id': strict({salesId: colleague}, ({query}) => {
      const person = findPerson(query['salesId']);
      if (person?.kind !== 'staff') throw new Refusal(-2100, '没有账号');
      // Former employees have no department.
      if (!person.department) throw new Refusal(-2101, '已离职');
      return openIdOf(person.id);
    }),
    'GET /contracts': strict({customerId: customer, page, size: page}, ({query}) =>
      cutPage(contractsOf(query['customerId']), query['page'], query['size']),
    ),
    'GET /app_portal/backend/channel/data_boards': strict({}, () => dataBoards),
    'GET /user/info': strict({}, ({person}) => {
      // A review account gets its user data from "/auditor/user/info" only, so it signs in anew at every start.
      if (person.kind === 'auditor') throw new Refusal(-101, '请先登录');
      return userInfoOf(person);
    }),
    'GET /auditor/user/info': strict({}, ({person}) => userInfoOf(person)),
    'GET /auth/menu/tree/v2': strict({}, ({person}) => menuOf(person)),
    'GET /auth/function/tree/v2': strict({}, ({person}) => functionsOf(person)),
    'GET /auth/roles': strict({flag: [1]}, ({person}) => person.roles),
    'GET /app_portal/backend/auth/application/roles': strict({configId: [148]}, () => applicableRoles),
    'POST /app_portal/backend/auth/application': strict(
      {
        configId: [148],
        roleIds: applicableRoles.map(({id}) => id),
        effectiveType: [1, 3, 4, 5],
        applyDesc: 'any',
      },
      ({body}) => checkApplication(body),
    ),
    'POST /device/report': noteDevice,
    'POST /device/online': noteDevice,
    'POST /device/offline': noteDevice,
    'POST /device/release': noteDevice,
    'POST /device/login_time': strict({}, () => undefined),
    // The service counts whole blocks, so it also finds places a little outside the circle.
    'POST /places': ({body: {limit, radius, ...query}}): PlacesAnswer => {
      const found = searchPlaces({...query, radius: Number(radius) * 1.25, size: limit});
      return {total: found.total, data: found.places};
    },
    'GET /bff/module/evaluation': strict({moduleKey: 'any'}, ({query, world, person}) =>
      evaluationOf(query['moduleKey'] ?? '', person, likesOf(world)),
    ),
    'POST /bff/module/like': strict({moduleKey: 'any', likeStatus: [0, 1]}, ({body, world, person}) => {
      const {moduleKey, likeStatus} = body ?? {};
      if (!moduleKey || moduleKey === 'broken') throw new Refusal(500, '模块不存在');
      const likes = likesOf(world);
      const like = `${moduleKey}/${person.id}`;
      if (likeStatus === 1) likes.add(like);
      else likes.delete(like);
      return evaluationOf(moduleKey, person, likes);
    }),
    'GET /login/page_config': {
      needs: 'signature',
      answer: strict({}, (): ConfigEntry[] => [{version, tirrelLogin: true}]),
    },
    'GET /app_bff/api/external/baseService/isIntranet': {
      needs: 'nothing',
      answer: ({world}) => network(world),
    },
    'POST /user/logout': ({world, token, cookies, setCookie}) => {
      world.endSession(token);
      world.passportSessions.delete(cookies[PASSPORT_COOKIE] ?? '');
      setCookie(PASSPORT_COOKIE, '');
    },

    'POST /login/auditor': {
      needs: 'signature',
      answer: ({body, world}) => {
        const auditor = findAccount(String(body?.username), 'auditor');
        if (!auditor) return '';
        if (body.password !== PASSWORD) throw new Refusal(1002, '用户名或密码错误');
        return world.openSession(auditor);
      },
    },
    'POST /login/test': {
      needs: 'signature',
      answer: ({world}) => {
        const tester = findAccount('zhang.wei', 'staff');
        if (!testLogin(world).isOpen || !tester) throw new Refusal(403, '测试登录未开放');
        return world.openSession(tester);
      },
    },
    // The messenger's code for mini-programs contains the employee's id.
    'GET /app_portal/backend/authorize/tirrel/smallprogram/code2Token': {
      needs: 'signature',
      answer: ({query, world}): TokenAnswer => {
        const person = findPerson(/^mini-(\d+)$/.exec(query['code'] ?? '')?.[1]);
        if (!person || !query['appId']) throw new Refusal(1004, '登录码已失效');
        return {token: world.openSession(person)};
      },
    },
    'GET /login/passport_ticket': {
      needs: 'signature',
      answer: ({cookies, world}) => {
        const person = world.passportSessions.get(cookies[PASSPORT_COOKIE] ?? '');
        if (!person || menus[person.menu].length === 0) throw new Refusal(-102, '没有访问权限');
        return world.openSession(person);
      },
    },
    // The portal's own pages sign this call, the sign-on's page doesn't.
    'GET /login/uri': {needs: 'nothing', answer: () => '/cas/pellumo'},
  },
};
