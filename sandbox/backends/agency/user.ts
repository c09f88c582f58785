import {type Answer, needing, Refusal, strict} from '../../backend';
import {oneself} from '../../kinds/business';
import {agencyAccount, agencyPlan} from '../../kinds/channel';
import {agents} from '../../world/agents';
import {findDepartment} from '../../world/departments';
import {findPerson, type Person} from '../../world/people';

const AGENCY = 1;
const READER = 2000002;

export const mayChange = ({id, agent}: Person) => !!agent && id !== READER;

const agencyOf = ({agent}: Person) => {
  const agency = agents.find(({id}) => id === agent);
  if (!agency) throw new Refusal(403, '无权限查看');
  return agency;
};

const userInfo: Answer = ({person, world}) => {
  const {id, name} = agencyOf(person);
  return {
    authCodes: mayChange(person) ? ['func.optimize.write'] : [],
    avatarUrl: '',
    companyMap: {[id]: name},
    employeeId: person.id,
    employeeName: person.name,
    employeeType: 1,
    hasFirstAgents: false,
    isBindAgent: true,
    now: world.now(),
    userId: person.id,
    userName: person.name,
    companyId: id,
    companyName: name,
    advRole: AGENCY,
    tessalBusinessLineId: 1,
    email: person.email,
    departments: [],
    recordType: 1,
    realCompanyId: id,
    provinceCityList: [],
    tamskcrmId: id,
    tenant: 'agency',
    toNewVorm: true,
  };
};

const leaderSale: Answer = ({person}) => {
  const owner = findPerson(agencyOf(person).ownerId);
  return {
    leaderSaleId: owner?.id,
    leaderSaleName: owner?.name,
    leaderSaleDepId: owner?.department,
    leaderSaleDepName: findDepartment(owner?.department)?.name,
  };
};

export const user = {
  'GET /user/user-info/': strict({}, userInfo),
  'GET /user/leader-sale': strict({}, leaderSale),
  /** Records that a user has opened a plan in the ad platform's app. */
  'POST /app/log/redirect': strict(
    {userId: oneself, advid: agencyAccount, planid: agencyPlan},
    needing(['userId', 'advid', 'planid'], () => undefined),
  ),
};
