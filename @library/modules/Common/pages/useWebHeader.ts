import {pageFromOutside} from '@library/common/links/linkFromOutside';
import type {WebViewEvent} from '@library/components/Webview';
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
 * of its own host: it could pass for the former one, or for a page of the app.
 */
export function useWebHeader<Switch = boolean>(asked: Header<Switch> & {url: string}) {
  // A link may have no `url`.
  const {url: first = '', ...header} = asked;
  const [shown, setShown] = useState(first);
  const name = nameOf(shown);
  const present: Header<Switch> =
    name === nameOf(first) ? header : {title: name, useBackHeader: true, useSafeHeader: true};

  function followPage({nativeEvent: {url, isUrlSure}}: WebViewEvent) {
    if (isUrlSure) setShown(url);
    // Nobody tells to which page it has led: the name of a host may be wrong by now, any other title stays.
    else if (name && name === present.title) setShown('');
  }
  return [present, followPage] as const;
}
