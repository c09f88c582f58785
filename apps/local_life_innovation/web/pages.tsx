import {environment} from '@library/common/config';
import {Container} from '@library/components';
import {useRouteParams} from '@library/core/navigation';
import {collectFromHome, FeedbackCenter as FeedbackEntry} from '@library/shared/localLife';
import {useEffect, useState} from 'react';
import {Placeholder} from 'vantel';
import {useGrayConfig} from '../api/useGrayConfig';
import {localServicesPage} from './address';
import {InnovationWebViewHost} from './InnovationWebViewHost';

export const NoticeList = () => (
  <InnovationWebViewHost url={localServicesPage('/mobile/merchant_notice/list')} />
);

export const NotifySetting = () => (
  <InnovationWebViewHost url={localServicesPage('/mobile/common/notify-setting')} />
);

/** Tells when the host's home page has led here: then it says so. */
function useOpenedFromHome(name: string) {
  const [params] = useState(useRouteParams<'local_life_innovation', 'CustomerAudit'>());
  const isFromHome = params?.from === 'ostrel_app';
  useEffect(() => {
    if (isFromHome) collectFromHome(name);
  }, [isFromHome, name]);
}

export function FeedbackCenter() {
  useOpenedFromHome('反馈中心');
  return <InnovationWebViewHost url={localServicesPage('/life_feedback/h5')} />;
}

export function CustomerAudit() {
  useOpenedFromHome('客户审核');
  const grayConfig = useGrayConfig();
  return (
    <InnovationWebViewHost url={localServicesPage('/mobile/audit')}>
      {grayConfig?.['feedback_v1'] && <FeedbackEntry pageName="审核进度" />}
    </InnovationWebViewHost>
  );
}

/** Whatever page its caller names, for production and for tests. */
export function CommonWebview() {
  const [params] = useState(useRouteParams<'local_life_innovation', 'CommonWebview'>());
  const url = environment === 'test' ? params?.quenbyUrl : params?.prodUrl;
  if (typeof url === 'string' && url) return <InnovationWebViewHost url={url} />;
  return (
    <Container title="网页">
      <Placeholder title="未指定网页地址" />
    </Container>
  );
}
