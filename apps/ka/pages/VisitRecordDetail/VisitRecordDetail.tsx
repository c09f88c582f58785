import {useRouteParams} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Toast, View} from 'vantel';
import {fetch, gatewayApi} from '../../api/gateway';
import {useCommonContext} from '../../app/CommonContext';
import {isCNRMember, useVisitForm, useVisitRecord} from '../../visits/useVisitForm';
import {VisitForm} from '../../visits/VisitForm';
import {VisitPage} from '../../visits/VisitPage';
import {formOf} from '../../visits/wire';

/** A visit of the past: its remark can still be changed. */
export function VisitRecordDetail() {
  const [{id}] = useState(useRouteParams<'ka', 'VisitRecordDetail'>());
  const user = useCommonContext().userInfo?.auth_employee;
  const {record, isLoading, reload} = useVisitRecord(id);
  const [form, change] = useVisitForm(record ? formOf(record, user?.is_agent_sale) : {});
  const [save] = useOneAtATime(async () => {
    if (!record) return;
    const toast = Toast.loading({content: '保存备注中...', duration: 0});
    const answer = await fetch(gatewayApi.updateVisit, {data: {id, remark: form.remark ?? ''}});
    Toast.remove(toast);
    if (answer) Toast.success('备注编辑成功');
  });
  return (
    <VisitPage title="拜访详情" leaveText="返回" actionText="保存" onAction={() => void save()}>
      <View style={{height: 16}} />
      <LoadState
        isLoading={isLoading}
        hasFailed={!record}
        failedText="获取数据失败"
        retryText="刷新"
        onRetry={reload}
      >
        <VisitForm
          isDetail
          value={form}
          onValueChange={change}
          isCNR={isCNRMember(user)}
          currentPageName="VisitRecordDetail"
        />
      </LoadState>
    </VisitPage>
  );
}
