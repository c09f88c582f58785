import {type Answer, type Backend, Refusal} from '../backend';
import {mayUse} from '../world/rights';

const forLocalStaff =
  (answer: Answer): Answer =>
  call => {
    if (!mayUse.localServices(call.person)) throw new Refusal(-101, '暂无权限');
    return answer(call);
  };

/** Routes that only answer the staff of the local services. */
export const localStaffOnly = (routes: Readonly<Record<string, Answer>>): Backend['routes'] =>
  Object.fromEntries(Object.entries(routes).map(([route, answer]) => [route, forLocalStaff(answer)]));
