import {localServicesPage} from '../../web/address';
import {InnovationWebViewHost} from '../../web/InnovationWebViewHost';

export const NoticeList = () => (
  <InnovationWebViewHost url={localServicesPage('/mobile/merchant_notice/list')} />
);
