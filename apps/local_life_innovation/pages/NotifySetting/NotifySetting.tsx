import {localServicesPage} from '../../web/address';
import {InnovationWebViewHost} from '../../web/InnovationWebViewHost';

export const NotifySetting = () => (
  <InnovationWebViewHost url={localServicesPage('/mobile/common/notify-setting')} />
);
