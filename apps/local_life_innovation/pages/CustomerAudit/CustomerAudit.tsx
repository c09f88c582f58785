import {FeedbackCenter} from '@library/shared/localLife';
import {useGrayConfig} from '../../api/useGrayConfig';
import {localServicesPage} from '../../web/address';
import {InnovationWebViewHost} from '../../web/InnovationWebViewHost';
import {useOpenedFromHome} from '../../web/useOpenedFromHome';

export function CustomerAudit() {
  useOpenedFromHome('客户审核');
  const grayConfig = useGrayConfig();
  return (
    <InnovationWebViewHost url={localServicesPage('/mobile/audit')}>
      {grayConfig?.['feedback_v1'] && <FeedbackCenter pageName="审核进度" />}
    </InnovationWebViewHost>
  );
}
