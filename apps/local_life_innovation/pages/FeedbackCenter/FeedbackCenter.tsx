import {localServicesPage} from '../../web/address';
import {InnovationWebViewHost} from '../../web/InnovationWebViewHost';
import {useOpenedFromHome} from '../../web/useOpenedFromHome';

export function FeedbackCenter() {
  useOpenedFromHome('反馈中心');
  return <InnovationWebViewHost url={localServicesPage('/life_feedback/h5')} />;
}
