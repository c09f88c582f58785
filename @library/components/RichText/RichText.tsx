import {type HtmlNode, parseHtml} from '@platform/html';
import {Fragment, type ReactNode, useMemo} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type RichTextProps = {
  /** As others have written it: only its texts, their looks and its links are shown. */
  html: string;
  onLinkPress: (url: string) => void;
  style?: StyleProp<ViewStyle>;
};

type Looks = ReturnType<typeof richTextLooks>;
type Draw = {looks: Looks; onLinkPress: (url: string) => void};
type Paragraph = {style?: TextStyle; nodes: HtmlNode[]; mark?: string};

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

/** Blocks lie one below the other, however deep they stand; what stands between them is a paragraph, too. */
function paragraphsOf(
  nodes: readonly HtmlNode[],
  looks: Looks,
  style?: TextStyle,
  mark?: string,
): Paragraph[] {
  const paragraphs: Paragraph[] = [];
  let open: Paragraph | undefined;
  let item = 0;
  for (const node of nodes) {
    if (typeof node === 'string' || !BLOCKS.has(node.tag)) {
      if (!open)
        paragraphs.push((open = {style, nodes: [], mark: paragraphs.length === 0 ? mark : undefined}));
      open.nodes.push(node);
      continue;
    }
    open = undefined;
    item += 1;
    const ownMark = node.tag === 'li' ? (mark === 'ol' ? `${item}. ` : '• ') : undefined;
    const inner = /^[ou]l$/.test(node.tag) ? node.tag : ownMark;
    paragraphs.push(...paragraphsOf(node.children, looks, styleOf(node.tag, looks) ?? style, inner));
  }
  return paragraphs.filter(({nodes: parts}) => parts.some(part => typeof part !== 'string' || part.trim()));
}

function drawNode(node: HtmlNode, {looks, onLinkPress}: Draw): ReactNode {
  if (typeof node === 'string') return node.replace(/\s+/g, ' ');
  const {tag, href} = node;
  if (tag === 'br') return '\n';
  const children = drawNodes(node.children, {looks, onLinkPress});
  if (!href) return <Text style={styleOf(tag, looks)}>{children}</Text>;
  return (
    <Text accessibilityRole="link" style={looks.link} onPress={() => onLinkPress(href)}>
      {children}
    </Text>
  );
}

const drawNodes = (nodes: readonly HtmlNode[], draw: Draw): ReactNode =>
  nodes.map((node, at) => <Fragment key={at}>{drawNode(node, draw)}</Fragment>);

/** Formatted text from outside. */
export function RichText({html, onLinkPress, style}: RichTextProps) {
  const looks = useTheme(richTextLooks);
  const paragraphs = useMemo(() => paragraphsOf(parseHtml(html), looks), [html, looks]);
  return (
    <View style={[looks.text, style]}>
      {paragraphs.map(({nodes, mark, style: own}, at) => (
        <Text key={at} selectable style={[looks.paragraph, own]}>
          {mark && mark !== 'ol' && mark !== 'ul' ? mark : ''}
          {drawNodes(nodes, {looks, onLinkPress})}
        </Text>
      ))}
    </View>
  );
}

const richTextLooks = (theme: Theme) =>
  StyleSheet.create({
    text: {gap: 24},
    paragraph: {
      color: theme.color_text_content,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    bold: {fontWeight: theme.font_weight_medium},
    italic: {fontStyle: 'italic'},
    underlined: {textDecorationLine: 'underline'},
    struck: {textDecorationLine: 'line-through'},
    link: {color: theme.color_brand_primary},
  });
