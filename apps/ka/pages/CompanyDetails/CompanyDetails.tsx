import {userInstance} from '@library/common/session';
import type {OstAppBridgeManager} from '@library/components/Webview';
import {useRouteParams} from '@library/core/navigation';
import {useRef} from 'react';
import {CompanyPage, useOpens} from '../../components/webPage/CompanyPage';
import {useNewRecord} from '../../components/webPage/newRecord';

/** A company's figures, with the ways to its reports and follow-up records. */
export function CompanyDetails() {
  const {ppeEnv, ppeWeb} = useRouteParams<'ka', 'CompanyDetails'>();
  const opens = useOpens();
  const bridge = useRef<OstAppBridgeManager>(undefined);
  useNewRecord(() => bridge.current?.sendEvent('reloadFollowRecord', {}));
  return (
    <CompanyPage
      title="客户经营分析"
      path="companyDetails"
      lane="companyDetailsLane"
      recovers
      showProgressBar
      debug={{
        storageKey: `companyDetailsDebugPanel_${userInstance.getInfo().userId}`,
        restore: !ppeEnv && !ppeWeb,
      }}
      onOstAppBridgeInit={made => {
        bridge.current = made;
        made.registerApi('followRecord', () => 'followRecord');
      }}
      messages={{
        JUMP_2_REPORT_CREATE: opens('Report'),
        JUMP_2_FOLLOW_RECORD_LIST: opens('FollowRecordList'),
        JUMP_2_CREATE_FOLLOW_RECORD: opens('CreateFollowRecord'),
      }}
    />
  );
}
