import {pageFromOutside} from '@library/common/links/linkFromOutside';
import type {WebViewProps} from '@platform/webView';
import {useState} from 'react';

type Header<Switch> = {
  title?: string | undefined;
  useBackHeader?: Switch | boolean;
  useSafeHeader?: Switch | boolean;
};

/** The name under which a page of a stranger stands. A faulty link may give no text. */
const nameOf = (url: string) => pageFromOutside(String(url)).title;

/**
 * The header with which a web page was opened. Where a link has led on to a stranger's page, that stands under the name
 * of its own host: it could pass for the former page, or for one of the app.
 */
export function useWebHeader<Switch = boolean>(asked: Header<Switch> & {url: string}) {
  // A link may have no `url`.
  const {url: first = '', ...header} = asked;
  const firstName = nameOf(first);
  const isNamed = firstName !== undefined && header.title === firstName;
  /** The pages to which links have led; an empty text for one that may stand anywhere. */
  const [later, setLater] = useState<readonly string[]>([]);

  const followPage: WebViewProps['onLoadStart'] = ({nativeEvent: {url, isUrlSure}}) =>
    setLater(before => {
      // Pages without the phone's script also load themselves again. They keep their title, unless it names a host or a
      // stranger's page may be back.
      const mayStay = !isNamed && before.every(page => nameOf(page) === firstName);
      return [...before, isUrlSure ? url : mayStay ? first : ''];
    });
  const title = nameOf(later.at(-1) ?? first);
  const present: Header<Switch> =
    title === firstName ? header : {title, useBackHeader: true, useSafeHeader: true};
  return [present, followPage] as const;
}
