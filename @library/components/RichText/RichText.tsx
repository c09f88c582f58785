/*
 * Turns an HTML string into native texts and pictures. parseHtml gives a tree, paragraphsOf
 * flattens its blocks into one list of paragraphs and pictures, and drawNodes and drawNode call
 * each other to draw the inline nodes of a paragraph as nested texts. styleOf serves both steps,
 * for a block as a whole and for inline tags. The theme's styles and onLinkPress are handed down
 * through the calls.
 */
import {type HtmlNode, type HtmlPicture, parseHtml} from '@platform/dom/html';
import {Fragment, type ReactNode, useEffect, useMemo, useState} from 'react';
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type RichTextProps = {
  /** HTML from outside. Only its texts with their styles, its pictures and its links are shown. */
  html: string;
  onLinkPress: (url: string) => void;
  style?: StyleProp<ViewStyle>;
};

type Looks = ReturnType<typeof richTextLooks>;
type Draw = {looks: Looks; onLinkPress: (url: string) => void};
type Place = {
  style?: TextStyle;
  /** The bullet or number before an item of a list. */
  mark?: string;
  isNumbered?: boolean;
};
type Paragraph = Place & {nodes: HtmlNode[]; picture?: HtmlPicture};

/**
 * td and th are left out on purpose of the flattening: the cells of a row stay inline in one
 * paragraph, and drawNode puts a space after each.
 */
const BLOCKS = new Set(
  'blockquote div h1 h2 h3 h4 h5 h6 li ol p pre section table tbody thead tr ul'.split(' '),
);

const styleOf = (tag: string, looks: Looks): TextStyle | undefined => {
  if (/^(b|strong|th|h\d)$/.test(tag)) return looks.bold;
  if (tag === 'i' || tag === 'em') return looks.italic;
  if (tag === 'u') return looks.underlined;
  if (tag === 's' || tag === 'del') return looks.struck;
  return undefined;
};

/** Puts all blocks one below the other, whatever their depth. Text between two blocks becomes a paragraph. */
function paragraphsOf(nodes: readonly HtmlNode[], looks: Looks, place: Place = {}): Paragraph[] {
  const paragraphs: Paragraph[] = [];
  // The paragraph that takes further inline nodes. A picture or a block resets it, so the next
  // inline node starts a new one.
  let open: Paragraph | undefined;
  let items = 0;
  for (const node of nodes) {
    if (typeof node !== 'string' && node.picture) {
      paragraphs.push({nodes: [], picture: node.picture});
      open = undefined;
      continue;
    }
    // Only the first paragraph of an item carries its mark. An li with two p inside hands the mark
    // to the first p; for the second the list is no longer empty.
    const mark = paragraphs.length === 0 ? place.mark : undefined;
    if (typeof node === 'string' || !BLOCKS.has(node.tag)) {
      // Line breaks between blocks in the source would otherwise open empty paragraphs with a gap
      // of their own. Inside an open paragraph a space is kept, because it parts words.
      if (!open && typeof node === 'string' && !node.trim()) continue;
      if (!open) paragraphs.push((open = {...place, mark, nodes: []}));
      open.nodes.push(node);
      continue;
    }
    open = undefined;
    const isItem = node.tag === 'li';
    if (isItem) items += 1;
    // A block without a style of its own takes that of the block around it. The second li directly
    // in an ol gets "2. ", an li in a ul inside it gets a bullet again.
    const inner = paragraphsOf(node.children, looks, {
      style: styleOf(node.tag, looks) ?? place.style,
      mark: isItem ? (place.isNumbered ? `${items}. ` : '• ') : mark,
      isNumbered: node.tag === 'ol',
    });
    paragraphs.push(...inner);
  }
  return paragraphs;
}

function drawNode(node: HtmlNode, {looks, onLinkPress}: Draw): ReactNode {
  // Source line breaks become plain spaces, so that only a br starts a new line.
  if (typeof node === 'string') return node.replace(/\s+/g, ' ');
  const {tag, href} = node;
  if (tag === 'br') return '\n';
  const children = drawNodes(node.children, {looks, onLinkPress});
  if (!href) {
    return (
      <Text style={styleOf(tag, looks)}>
        {children}
        {/^t[dh]$/.test(tag) && ' '}
      </Text>
    );
  }
  return (
    <Text accessibilityRole="link" style={looks.link} onPress={() => onLinkPress(href)}>
      {children}
    </Text>
  );
}

const drawNodes = (nodes: readonly HtmlNode[], draw: Draw): ReactNode =>
  nodes.map((node, at) => <Fragment key={at}>{drawNode(node, draw)}</Fragment>);

/** Without a known size it takes its room once it is there, and not more than it needs. */
function Picture({uri, aspectRatio, style}: HtmlPicture & {style: StyleProp<ImageStyle>}) {
  const [size, setSize] = useState<ImageStyle>({width: '100%', aspectRatio});
  useEffect(() => {
    if (aspectRatio) return;
    // A picture of 40 by 20 gets width 40, never more than the room there is, and ratio 2. If the
    // size can't be had, the state stays as it was.
    Image.getSize(
      uri,
      (width, height) => setSize({width, maxWidth: '100%', aspectRatio: width / height}),
      () => {},
    );
  }, [uri, aspectRatio]);
  return <Image source={{uri}} resizeMode="cover" style={[size, style]} />;
}

/** Shows formatted text from outside. */
export function RichText({html, onLinkPress, style}: RichTextProps) {
  const looks = useTheme(richTextLooks);
  const paragraphs = useMemo(() => paragraphsOf(parseHtml(html), looks), [html, looks]);
  return (
    <View style={style}>
      {paragraphs.map(({nodes, mark, picture, style: own}, at) => {
        // The first entry has no gap above it. After that, entries with a mark stand 4 below the
        // one before, others 24.
        const gap = at > 0 && (mark ? looks.item : looks.next);
        if (picture) return <Picture key={at} {...picture} style={gap} />;
        return (
          <Text key={at} selectable style={[looks.paragraph, gap, own]}>
            {mark}
            {drawNodes(nodes, {looks, onLinkPress})}
          </Text>
        );
      })}
    </View>
  );
}

const richTextLooks = (theme: Theme) =>
  StyleSheet.create({
    next: {marginTop: 24},
    item: {marginTop: 4},
    paragraph: {
      color: theme.color_text_content,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    bold: {fontWeight: '700'},
    italic: {fontStyle: 'italic'},
    underlined: {textDecorationLine: 'underline'},
    struck: {textDecorationLine: 'line-through'},
    link: {color: theme.color_brand_primary},
  });
