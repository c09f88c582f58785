import {useCommonContext} from '../app/CommonContext';

/** The user's role in sales. Until it is known, he is taken for a salesperson who leads nobody. */
export function useUserType() {
  const shown = useCommonContext().userInfo?.auth_employee;
  return {
    isFrontLine: shown?.is_front_line ?? true,
    isFrontLineLeader: shown?.is_front_line_leader ?? false,
    isLocalSale: shown?.is_local_sale ?? false,
    isAgentSale: shown?.is_agent_sale ?? false,
    employeeId: shown?.employee_id,
  };
}
