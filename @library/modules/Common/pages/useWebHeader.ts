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
  const firstName = nameOf(first);
  const isNamed = !!firstName && header.title === firstName;
  /** All pages until now; an empty text for one that may stand anywhere. */
  const [shown, setShown] = useState([first]);

  const followPage = ({nativeEvent: {url, isUrlSure}}: WebViewEvent) =>
    setShown(before => {
      // Where nobody tells of a move, a title that the company has given stays, unless a stranger's page may be back.
      const mayStay = !isNamed && before.every(page => nameOf(page) === firstName);
      return [...before, isUrlSure ? url : mayStay ? first : ''];
    });
  const title = nameOf(shown.at(-1) ?? '');
  const present: Header<Switch> =
    title === firstName ? header : {title, useBackHeader: true, useSafeHeader: true};
  return [present, followPage] as const;
}
