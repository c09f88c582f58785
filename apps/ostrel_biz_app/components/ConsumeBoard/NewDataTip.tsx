import {bizAnalysisApi} from '../../api/operations';
import {useBasicRequest} from '../../home/useBasicRequest';
import {isWithin, PopTip, type PopTipProps} from '../../kit';
import {type DepartmentParams, scopeOf} from '../../store/departments';

const names = {app_real_time_cost_tab: 'APP', mini_game_real_time_cost_tab: '小游戏'};
const announced = ['2024-07-04', '2024-07-10'] as const;

type NewDataTipProps = Omit<PopTipProps, 'text'> & {scope: DepartmentParams};

/** Announces new figures on the scope's page for some days after they were added. */
export function NewDataTip({scope, ...props}: NewDataTipProps) {
  const {data} = useBasicRequest<{items?: readonly string[]}>({
    reqConfig: {
      api: bizAnalysisApi.getRealtimeComponentAuth,
      params: {...scopeOf(scope), in_view_scope: true},
    },
    defaultData: {},
    contextVal: {loading: false},
    skipRequest: () => !isWithin(announced) || !(scope.departmentId || scope.employeeId),
  });
  const added = Object.entries(names).flatMap(([key, name]) => (data.items?.includes(key) ? [name] : []));
  if (added.length === 0) return null;
  return <PopTip text={`新增${added.join('、')}数据！`} effectTime={announced} {...props} />;
}
