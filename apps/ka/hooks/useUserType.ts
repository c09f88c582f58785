import {useCommonContext} from '../app/CommonContext';

/** What the user is in sales. As long as nobody knows he is taken for a salesperson who leads nobody. */
export function useUserType() {
  const {
    employee_id: employeeId,
    is_front_line: isFrontLine = true,
    is_front_line_leader: isFrontLineLeader = false,
    is_local_sale: isLocalSale = false,
    is_agent_sale: isAgentSale = false,
  } = useCommonContext().userInfo?.auth_employee ?? {};
  return {isFrontLine, isFrontLineLeader, isLocalSale, isAgentSale, employeeId};
}
