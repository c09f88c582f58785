import {appEvents} from '@library/shared/analytics';
import type {StrategyUser} from './api/strategies';

const {collect, configure} = appEvents({appId: 1908, appName: 'strategy_app', isDev: false});

export function describeUser({authEmployee = {}, optEmployee = {}}: StrategyUser) {
  configure(
    {
      user_id: authEmployee.employeeId,
      user_name: authEmployee.name,
      user_department: authEmployee.deptName,
      operator_id: optEmployee.employeeId,
    },
    {user_unique_id: String(optEmployee.employeeId ?? '')},
  );
}

type Operation = {source: string; func_type: string; ext_info?: unknown};

export const collectFuncOp = (operation: Operation) => collect('func_operation', operation);
export const collectPv = ({pageName, extInfo}: {pageName: string; extInfo?: unknown}) =>
  collectFuncOp({func_type: '策略库页面PV', source: pageName, ext_info: extInfo});
export const collectPageDuration = (duration: object) => collect('page_duration', {...duration});
