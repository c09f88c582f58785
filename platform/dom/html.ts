/** A picture may not tell its size. */
export type HtmlPicture = {uri: string; aspectRatio?: number};
/** A piece of HTML: a text, or an element with what is in it. */
export type HtmlNode =
  | string
  | {tag: string; href?: string; picture?: HtmlPicture; children: readonly HtmlNode[]};

const SHOWN = new Set(
  'a b blockquote br code del div em h1 h2 h3 h4 h5 h6 i li ol p pre s section span strong table tbody td th thead tr u ul'.split(
    ' ',
  ),
);
/** Elements whose content isn't text for readers. */
const DROPPED = new Set(
  'applet audio base button canvas embed form frame frameset head iframe input link math meta noscript object script select style svg template textarea title video'.split(
    ' ',
  ),
);

function readPicture(element: Element): readonly HtmlNode[] {
  const uri = element.getAttribute('src') ?? '';
  const aspectRatio = Number(element.getAttribute('width')) / Number(element.getAttribute('height'));
  const isKnown = aspectRatio > 0 && aspectRatio < Infinity;
  const picture = {uri, ...(isKnown && {aspectRatio})};
  return /^https?:\/\//i.test(uri) ? [{tag: 'img', picture, children: []}] : [];
}

function readNode(node: Node): readonly HtmlNode[] {
  if (node.nodeType === Node.TEXT_NODE) return [node.textContent ?? ''];
  if (!(node instanceof Element)) return [];
  const tag = node.localName;
  if (DROPPED.has(tag)) return [];
  if (tag === 'img') return readPicture(node);
  const children = [...node.childNodes].flatMap(readNode);
  if (!SHOWN.has(tag)) return children;
  const href = tag === 'a' ? node.getAttribute('href') : null;
  return [{tag, ...(href && {href}), children}];
}

/** Reads foreign HTML as data: nothing in it runs, and unknown elements are left out. */
export const parseHtml = (html: string): readonly HtmlNode[] =>
  [...new DOMParser().parseFromString(html, 'text/html').body.childNodes].flatMap(readNode);
