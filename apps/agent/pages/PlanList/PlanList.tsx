import {isRecord} from '@library/core/isRecord';
import {useRouteParams} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useDispatch, useSelector} from 'react-redux';
import {planApis, type PlanRecord} from '../../api/plans';
import {usePageEvents} from '../../events';
import {AgencyListPage} from '../../lists/AgencyListPage';
import {ScopeTag} from '../../lists/ScopeTag';
import {useAgencyList} from '../../lists/useAgencyList';
import type {PlanScope} from '../../routes';
import {type AgentState, useMayChangePlans} from '../../store';
import {customerActions} from '../../store/customer';
import {PlanCard} from './PlanCard';
import {filterNames, getFilterCollections} from './planList';
import {type AdvertiserScope, useDefaultScope} from './useDefaultScope';
import {type JumpEvents, useEditJump} from './useEditJump';

/** The plans of the accounts that cost most, or of the customer or account from whose page the user comes. */
export function PlanList() {
  const {plan} = useRouteParams<'agent', 'PlanList'>() ?? {};
  const events = usePageEvents({
    page: '计划列表',
    edit: '编辑计划',
    openApp: '跳转至VeltraneAPP',
    openDownload: '跳转至VeltraneAPP下载页',
    askNoMore: '编辑计划-点击以后不再提醒',
  });
  const defaultScope = useDefaultScope();
  // A link brings a text.
  const handOver = isRecord(plan) ? plan : undefined;
  return <Plans key={handOver?.timeStamp} {...{handOver, defaultScope, events}} />;
}

type PlansProps = {
  handOver: PlanScope | undefined;
  defaultScope: AdvertiserScope | undefined;
  events: JumpEvents;
};

function Plans({handOver, defaultScope, events}: PlansProps) {
  const [isClosed, setClosed] = useState(false);
  const scope = {...(isClosed || !handOver ? defaultScope : handOver)} as ScopeFields;
  const list = useAgencyList<PlanRecord>({
    collections: getFilterCollections,
    filterNames,
    idKey: 'adId',
    datesToday: true,
    scope: {companyId: scope.companyId, advertiserId: scope.advertiserId},
    request: fields => call(planApis.planList, fields),
  });
  // From an empty list: should the load fail, no old budget stays.
  useReloadAfterChanges(list.startOver);
  const mayChange = useMayChangePlans();
  const edit = useEditJump(events);
  const label = labelOf(scope);

  return (
    <AgencyListPage
      list={list}
      portalRootName="Plan_Filter_DropDown"
      header={
        label && (
          <ScopeTag
            label={label}
            {...(scope.advertiserName ? {cut: 'middle'} : {onClose: () => setClosed(true)})}
          />
        )
      }
      renderCard={plan => <PlanCard plan={plan} mayChange={mayChange} onEdit={() => edit(plan)} />}
    />
  );
}

type ScopeFields = Partial<Record<'companyId' | 'advertiserId', unknown>> &
  Partial<Record<'advName' | 'customerName' | 'advertiserName', string>>;

const labelOf = ({advName, customerName, advertiserName}: ScopeFields) =>
  [
    advName && `账户：${advName}`,
    customerName && `公司：${customerName}`,
    advertiserName && `广告主：${advertiserName}`,
  ]
    .filter(Boolean)
    .join('');

/** Whoever changes a plan elsewhere says so; what was changed before the list was made is in it already. */
function useReloadAfterChanges(reload: () => void) {
  const dispatch = useDispatch();
  const needsReload = useSelector(({customer}: AgentState) => customer.needPlanRefresh);
  const isMade = useRef(false);
  const take = useEffectEvent(() => {
    dispatch(customerActions.updatePlanRefresh(false));
    if (isMade.current) reload();
  });
  useEffect(() => {
    if (needsReload) take();
    isMade.current = true;
  }, [needsReload]);
}
