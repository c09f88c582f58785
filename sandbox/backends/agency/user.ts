import type {AgencyUser, LeaderSale} from '../../../apps/agent/api/user';
import {type Call, needing, Refusal, strict} from '../../backend';
import {oneself} from '../../kinds/business';
import {agencyAccount, agencyPlan} from '../../kinds/channel';
import {agents} from '../../world/agents';
import {findDepartment} from '../../world/departments';
import {findPerson, type Person} from '../../world/people';

const READER = 2000002;

export const mayChange = ({id, agent}: Person) => !!agent && id !== READER;

const agencyOf = ({agent}: Person) => {
  const agency = agents.find(({id}) => id === agent);
  if (!agency) throw new Refusal(403, '无权限查看');
  return agency;
};

const userInfo = ({person}: Call): AgencyUser => {
  const {id, name} = agencyOf(person);
  return {
    authCodes: mayChange(person) ? ['func.optimize.write'] : [],
    employeeId: person.id,
    employeeName: person.name,
    employeeType: 1,
    companyId: id,
    companyName: name,
  };
};

const leaderSale = ({person}: Call): LeaderSale => {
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
