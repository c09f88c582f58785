import {baseKeymap, chainCommands, splitBlockAs} from 'prosemirror-commands';
import {redo, undo} from 'prosemirror-history';
import {keymap} from 'prosemirror-keymap';
import type {Node} from 'prosemirror-model';
import type {Command, EditorState} from 'prosemirror-state';
import type {FormatKey} from '../handle';
import {bold, schema} from './schema';

const {line} = schema.nodes;

const linesIn = ({doc, selection: {from, to}}: EditorState) => {
  const found: {node: Node; position: number}[] = [];
  doc.nodesBetween(from, to, (node, position) => {
    if (node.type === line) found.push({node, position});
  });
  return found;
};

/** Lines of that kind become plain text again when all are of it. */
export const toggleLines =
  (kind: FormatKey): Command =>
  (state, dispatch) => {
    const lines = linesIn(state);
    const next = lines.every(({node}) => node.attrs.kind === kind) ? 'text' : kind;
    const {tr} = state;
    for (const {node, position} of lines)
      tr.setNodeMarkup(position, null, {...node.attrs, kind: next, isDone: false});
    dispatch?.(tr);
    return lines.length > 0;
  };

const isBold = ({doc, selection, storedMarks}: EditorState) =>
  selection.empty
    ? bold.isInSet(storedMarks ?? selection.$from.marks())
    : doc.rangeHasMark(selection.from, selection.to, bold);

export const toggleBold: Command = (state, dispatch) => {
  const {tr, selection} = state;
  const {empty, from, to} = selection;
  if (empty) dispatch?.(isBold(state) ? tr.removeStoredMark(bold) : tr.addStoredMark(bold));
  else dispatch?.(isBold(state) ? tr.removeMark(from, to, bold) : tr.addMark(from, to, bold));
  return true;
};

/** For the tools above the keyboard. */
export const formatsAt = (state: EditorState): readonly FormatKey[] => {
  const kinds = new Set(linesIn(state).map(({node}) => node.attrs.kind));
  return [...(isBold(state) ? ['bold'] : []), ...[...kinds].filter(kind => kind !== 'text')];
};

const toText: Command = (state, dispatch) => {
  const {$from} = state.selection;
  dispatch?.(state.tr.setNodeMarkup($from.before(), null, {...$from.parent.attrs, kind: 'text'}));
  return true;
};

const isListLine = ({type, attrs}: Node) => type === line && attrs.kind !== 'text';

/** In an empty line of a list it ends the list. */
const endList: Command = (state, dispatch) => {
  const {empty, $from} = state.selection;
  return empty && isListLine($from.parent) && $from.parent.content.size === 0 && toText(state, dispatch);
};
const nextLine = splitBlockAs(({attrs: {kind}}) => ({type: line, attrs: {kind, isDone: false}}));

/** At a line's start it first takes the line out of its list. Below a card it goes no further up. */
const backToText: Command = (state, dispatch) => {
  const {empty, $from} = state.selection;
  if (!empty || $from.parentOffset > 0 || $from.parent.type !== line) return false;
  if (isListLine($from.parent)) return toText(state, dispatch);
  return $from.depth > 1 && $from.index(-1) === 0;
};

export const keys = [
  keymap({
    Enter: chainCommands(endList, nextLine),
    Backspace: backToText,
    'Mod-b': toggleBold,
    'Mod-z': undo,
    'Shift-Mod-z': redo,
  }),
  keymap(baseKeymap),
];
