import {pageFromOutside} from '@library/common/links/linkFromOutside';
import type {WebViewProps} from '@platform/webView';
import {useState} from 'react';

type Header<Switch> = {
  title?: string | undefined;
  useBackHeader?: Switch | boolean;
  useSafeHeader?: Switch | boolean;
};

/** The name under which a page of a stranger stands. */
const nameOf = (url: string) => pageFromOutside(url).title;

/**
 * The header with which a web page was opened. Where a link has led on to a stranger's page, that stands under the name
 * of its own host, or of none if nobody tells it: it could pass for the former page, or for one of the app.
 */
export function useWebHeader<Switch = boolean>(asked: Header<Switch> & {url: string}) {
  // A link may have no `url`.
  const {url: first = '', ...header} = asked;
  const [shown = first, setShown] = useState<string>();
  const followPage: WebViewProps['onLoadStart'] = ({nativeEvent: {url, isUrlSure}}) =>
    setShown(isUrlSure ? url : '');
  const title = nameOf(shown);
  const present: Header<Switch> =
    title === nameOf(first) ? header : {title, useBackHeader: true, useSafeHeader: true};
  return [present, followPage] as const;
}
