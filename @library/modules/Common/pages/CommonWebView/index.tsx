import {settings} from '@library/common/config';
import {useRouteParams} from '@library/core/navigation';
import {CommonWebView} from './CommonWebView';

export const CommonWebViewPage = () => (
  <CommonWebView {...useRouteParams<'ostrel_app', 'OstrelCommonWebViewPage'>()} />
);

/** The page with the user's open tasks in the maker's approval portal. */
export const WorkBoard = () => (
  <CommonWebView {...useRouteParams<'ostrel_app', 'OstrelWorkBoard'>()} url={settings.workBoard} />
);
