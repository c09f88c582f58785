import {history} from 'prosemirror-history';
import type {Node} from 'prosemirror-model';
import {Plugin} from 'prosemirror-state';
import {Decoration, DecorationSet} from 'prosemirror-view';
import type {PageSettings} from './html';
import {keys} from './keys';
import {schema} from './schema';

const {card, line} = schema.nodes;

const isEmpty = ({type, attrs, content}: Node) =>
  type === line && attrs.kind === 'text' && content.size === 0;
const isUnwritten = (node: Node) => node.childCount === 1 && isEmpty(node.firstChild as Node);

/** What a section or a card's comment says as long as nothing is written. */
const placeholders = ({placeholder, disabled}: PageSettings) =>
  new Plugin({
    props: {
      decorations({doc}) {
        const found: Decoration[] = [];
        const mark = (position: number, text: string) =>
          found.push(Decoration.node(position, position + 2, {class: 'unwritten', 'data-placeholder': text}));
        if (!disabled && isUnwritten(doc)) mark(0, placeholder);
        doc.forEach((node, position) => {
          if (node.type !== card || !isUnwritten(node)) return;
          if (disabled) found.push(Decoration.node(position, position + node.nodeSize, {class: 'silent'}));
          else mark(position + 1, node.attrs.placeholder);
        });
        return DecorationSet.create(doc, found);
      },
    },
  });

/** Keeps a line to write in, or none at all where only cards may be. */
const room = ({onlyCard, needCheckExtra}: PageSettings) =>
  new Plugin({
    appendTransaction(_changes, _before, {doc, tr}) {
      if (onlyCard) {
        doc.forEach((node, position) => {
          if (node.type === line)
            tr.delete(tr.mapping.map(position), tr.mapping.map(position + node.nodeSize));
        });
      } else if (!doc.lastChild || (needCheckExtra && doc.lastChild.type !== line)) {
        tr.insert(doc.content.size, line.create());
      }
      return tr.docChanged ? tr : undefined;
    },
  });

export const pluginsFor = (settings: PageSettings) => [
  ...(settings.disabled ? [] : [history(), ...keys, room(settings)]),
  placeholders(settings),
];
