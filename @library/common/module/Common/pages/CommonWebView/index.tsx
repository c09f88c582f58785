import {settings} from '@library/common/config';
import {useRouteParams} from '@library/core/navigation';
import {CommonWebView} from './CommonWebView';

export const CommonWebViewPage = () => (
  <CommonWebView {...useRouteParams<'ostrel_app', 'OstrelCommonWebViewPage'>()} />
);

/** What waits for the user in the maker's approval portal. */
export const WorkBoard = () => (
  <CommonWebView {...useRouteParams<'ostrel_app', 'OstrelWorkBoard'>()} url={settings.workBoard} />
);
