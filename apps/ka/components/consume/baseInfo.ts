import {latest} from '@library/core/latest';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {buildDeptTree, snakeDept} from '@library/shared/org';
import {useEffect, useEffectEvent} from 'react';
import {Toast} from 'vantel';
import {fetch} from '../../api/gateway';
import {gatewayApi} from '../../app/api';
import {AUTH_TYPE_LIST} from '../../app/user';
import {describeUser} from '../../events';
import {settings} from '../../settings';
import {INIT_FAILED} from '../../text/notices';
import {consumeApi} from './api';
import {type ConsumeBaseInfo, initialBaseInfo, type SharedStore} from './model';
import {formatIndustryTree} from './trees';

/** As the back end numbers the clients. */
const LOGIN_END = {MOBILE: 1} as const;

const isSpecialUser = (id: unknown) => settings.specialUsers.split(',').includes(String(id));

async function fetchBaseInfo(): Promise<ConsumeBaseInfo> {
  const [user, codes, industries] = await Promise.all([
    fetch(gatewayApi.getUserInfo),
    fetch(gatewayApi.getAuthCodes, {data: {auth_type_list: AUTH_TYPE_LIST}}, {customMessage: true}),
    consumeApi.getIndustryTree(),
  ]);
  const {auth_employee, opt_employee} = user?.data ?? {};
  if (!auth_employee?.employee_id || !codes || !industries.data)
    throw new Error('No user, rights or industries');
  const departments = await consumeApi.getDailyAnalysisDeptTree({
    not_contain_all_employee: false,
    end: LOGIN_END.MOBILE,
    root_dept_id_list: isSpecialUser(auth_employee.employee_id) ? [settings.chinaSaleDepId] : [],
  });
  if (!departments.data) throw new Error('No departments');
  describeUser({auth_employee, opt_employee: opt_employee ?? {}});
  const departmentData = buildDeptTree(departments.data.items, snakeDept);
  return {
    isLeader: departmentData.length > 0,
    userInfo: opt_employee,
    authEmployee: auth_employee,
    authCodes: codes.data.auth_code_list ?? [],
    departmentData,
    industryTree: formatIndustryTree(industries.data),
  };
}

/** One load serves all lists that stand beside each other. */
const shared = new StoreEmitter<'idle' | 'loading' | 'failed'>('idle');
const loads = latest();
onUserReset(() => {
  loads.cancel();
  shared.emit('idle');
});

async function load(updateStore: SharedStore['updateStore']) {
  if (shared.value === 'loading') return;
  const isLatest = loads.start();
  shared.emit('loading');
  try {
    const baseInfo = await fetchBaseInfo();
    if (!isLatest()) return;
    updateStore({loaded: true, baseInfo});
    shared.emit('idle');
  } catch {
    if (!isLatest()) return;
    shared.emit('failed');
    Toast.error(INIT_FAILED);
  }
}

/** Loaded once for the host's store; the next list that opens after a failure tries again. */
export function useConsumeBaseInfo({store, updateStore}: SharedStore) {
  const phase = useEmitterState(shared);
  const {loaded = false, baseInfo = initialBaseInfo} = store;
  const reload = () => void load(updateStore);
  const begin = useEffectEvent(() => {
    if (!loaded) reload();
  });
  useEffect(() => begin(), []);
  return {...baseInfo, loaded, hasFailed: !loaded && phase === 'failed', reload};
}
