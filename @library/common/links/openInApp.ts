import appEventBus from '@library/core/eventBus';
import {isHttpResource} from '../platformUtils';
import {openLink} from './openLink';

/** Opens web addresses on a page of the app's own, all other links as always. */
export async function openInApp(url: string) {
  if (isHttpResource(url)) appEventBus.gotoWebView({url});
  else await openLink(url);
}
