import {type DOMOutputSpec, type Node, Schema} from 'prosemirror-model';

const lineDom = ({attrs: {kind, isDone}}: Node): DOMOutputSpec => [
  'div',
  {class: `line ${kind}`, ...(kind === 'todo_list' && {'data-done': String(isDone)})},
  0,
];

export const schema = new Schema({
  nodes: {
    doc: {content: 'block*'},
    line: {
      group: 'block',
      content: 'text*',
      // `more`: what else the back end's line has.
      attrs: {kind: {default: 'text'}, isDone: {default: false}, more: {default: {}}},
      parseDOM: ['div', 'p', 'li', 'h1', 'h2', 'h3'].map(tag => ({tag})),
      toDOM: lineDom,
    },
    card: {
      group: 'block',
      content: 'line+',
      isolating: true,
      defining: true,
      attrs: {id: {}, cardType: {}, html: {}, cardData: {}, placeholder: {}, isProblem: {}},
      toDOM: () => ['div', {class: 'card-wrapper'}, 0],
    },
    closed: {
      group: 'block',
      atom: true,
      attrs: {item: {}},
      toDOM: () => ['div', {class: 'closed'}, '暂不支持显示此内容'],
    },
    text: {},
  },
  marks: {
    styled: {
      attrs: {type: {default: 'bold'}},
      parseDOM: [{tag: 'strong'}, {tag: 'b'}],
      toDOM: ({attrs: {type}}) => (type === 'bold' ? ['strong', 0] : ['span', 0]),
    },
    /** What else the back end's text has. */
    kept: {attrs: {more: {}}, toDOM: () => ['span', 0]},
  },
});

export const bold = schema.marks.styled.create({type: 'bold'});
