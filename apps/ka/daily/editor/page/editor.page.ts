import {Fragment, Node, Slice} from 'prosemirror-model';
import {type Command, EditorState, Selection} from 'prosemirror-state';
import {EditorView} from 'prosemirror-view';
import type {EditorSegment} from '../../model/types';
import type {EditorMessage} from '../handle';
import {
  DAILY_REPORT_MESSAGE_TYPE as MESSAGE,
  PAGE_REPORT as REPORT,
  type PageCommands,
  type PageReports,
} from '../messages';
import {CardView} from './CardView';
import {type CardFields, cardNode, documentOf, itemsOf} from './content';
import type {PageSettings, ReportDetail} from './html';
import {formatsAt, toggleBold, toggleLines} from './keys';
import {pluginsFor} from './plugins';
import {schema} from './schema';

// The page of a section's editor, or of a whole report that is read. It stands in a frame that reaches nothing of the
// app: both sides only send texts.

declare global {
  interface Window {
    editorSettings: PageSettings;
  }
}

const settings = window.editorSettings;
const editor = document.getElementById('editor') as HTMLElement;
const {card, line} = schema.nodes;

type Told = PageReports & {[Message in EditorMessage as Message['type']]: Message['data']};
const tell = <Type extends keyof Told>(type: Type, data?: Told[Type]) =>
  window.ReactNativeWebView?.postMessage(JSON.stringify({type, data}));

const documentFor = (segments: readonly EditorSegment[]) =>
  Node.fromJSON(schema, documentOf(segments, settings));
const stateOf = (doc: Node) => EditorState.create({doc, plugins: pluginsFor(settings)});

const cardsIn = (doc: Node) => {
  const found = new Map<string, {node: Node; position: number}>();
  doc.forEach((node, position) => {
    if (node.type === card) found.set(node.attrs.id, {node, position});
  });
  return found;
};

let problems = 0;
function countProblems(doc: Node) {
  const count = [...cardsIn(doc).values()].filter(({node}) => node.attrs.isProblem).length;
  if (count !== problems) tell(MESSAGE.PROBLEM_COUNT, (problems = count));
}

function tellChange(before: Node, doc: Node, isCleared: boolean) {
  const left = cardsIn(doc);
  tell(MESSAGE.PARSE_HTML, {data: itemsOf(doc.toJSON())});
  countProblems(doc);
  if (isCleared) return;
  for (const [id, {node}] of cardsIn(before))
    if (!left.has(id)) tell(MESSAGE.CARD_DEL, {cardType: node.attrs.cardType});
}

let formats = '';
function tellCursor(view: EditorView) {
  const now = formatsAt(view.state);
  if (formats !== (formats = now.join())) tell(REPORT.FORMATS, now);
  if (view.hasFocus()) tell(REPORT.CURSOR, view.coordsAtPos(view.state.selection.head).top + scrollY);
}

const removeCard = (view: EditorView, {attrs}: Node) => {
  const found = cardsIn(view.state.doc).get(attrs['id']);
  if (found) view.dispatch(view.state.tr.delete(found.position, found.position + found.node.nodeSize));
};

/** Its first line goes on where the cursor is. */
const sliceOf = (text: string) => {
  const lines = text.split(/\r?\n/).map(words => line.create(null, words ? schema.text(words) : undefined));
  return new Slice(Fragment.from(lines), 1, 1);
};

const isOnBox = ({target, clientX}: MouseEvent) =>
  (target as Element).matches?.('.todo_list') &&
  clientX - (target as Element).getBoundingClientRect().left < 24;

function tick(view: EditorView, event: MouseEvent) {
  if (settings.disabled || !isOnBox(event)) return false;
  const position = view.posAtDOM(event.target as Element, 0) - 1;
  const {attrs} = view.state.doc.nodeAt(position) as Node;
  view.dispatch(view.state.tr.setNodeMarkup(position, null, {...attrs, isDone: !attrs.isDone}));
  return true;
}

const listeners = (['paste', 'keyUp', 'keyDown', 'input'] as const)
  .filter(name => settings[`${name}Listener`])
  .map(name => [name.toLowerCase(), ({key}: KeyboardEvent) => tell(REPORT.EVENT, {name, key}) ?? false]);

let hasHadFocus = false;

function createView(segments: readonly EditorSegment[]) {
  const place = editor.appendChild(document.createElement('div'));
  const view = new EditorView(
    {mount: place},
    {
      state: stateOf(documentFor(segments)),
      editable: () => !settings.disabled,
      attributes: {
        class: 'section',
        autocapitalize: settings.autoCapitalize,
        autocorrect: settings.autoCorrect ? 'on' : 'off',
        spellcheck: 'false',
      },
      nodeViews: {
        card: node =>
          new CardView(node, {
            isWritten: !settings.disabled,
            onClose: closed => removeCard(view, closed),
            onClick: ({attrs: {id, cardType, cardData}}, domId) => {
              // What the user does next with the card is meant for this section.
              tell(REPORT.FOCUS);
              tell(MESSAGE.CARD_CLICK, {domId, cardId: id, cardType, parsedCardData: cardData});
            },
          }),
      },
      clipboardTextParser: sliceOf,
      handlePaste({state}, event) {
        if (!settings.pasteAsPlainText) return false;
        const text = event.clipboardData?.getData('text/plain');
        if (text) view.dispatch(state.tr.replaceSelection(sliceOf(text)).scrollIntoView());
        return true;
      },
      handleDOMEvents: {
        ...Object.fromEntries(listeners),
        focus() {
          hasHadFocus = true;
          tell(REPORT.FOCUS);
          tell(REPORT.TYPING, true);
        },
        blur: () => tell(REPORT.TYPING, false),
        mousedown(_view, event) {
          if (isOnBox(event)) return (event.preventDefault(), true);
          // Or a click to where the editor believes its cursor to be wouldn't bring the browser's there.
          if (view.editable && !view.hasFocus()) view.focus();
          return false;
        },
        click: tick,
      },
      dispatchTransaction(change) {
        const {doc} = view.state;
        view.updateState(view.state.apply(change));
        if (!view.state.doc.eq(doc)) tellChange(doc, view.state.doc, change.getMeta('isCleared'));
        tellCursor(view);
      },
    },
  );
  return view;
}

/** A report that is read has all its sections here, each below its name. */
function showReport(sections: ReportDetail) {
  for (const {module_name: name, tip, segments} of sections) {
    const title = Object.assign(document.createElement('h2'), {textContent: name});
    if (tip) title.append(Object.assign(document.createElement('small'), {textContent: tip}));
    editor.append(title);
    createView(segments);
  }
}

function takeCommands(view: EditorView): {
  readonly [Name in keyof PageCommands]: (fields: PageCommands[Name]) => void;
} {
  /** After the line or the card with the cursor; an empty line gives its place. */
  function add(fields: CardFields, isLast: boolean) {
    const {doc, selection, tr} = view.state;
    const at = isLast ? doc.childCount - 1 : Math.min(selection.$from.index(0), doc.childCount - 1);
    const current = doc.maybeChild(at);
    const start = current ? doc.resolve(0).posAtIndex(at) : 0;
    const end = start + (current?.nodeSize ?? 0);
    const isFree = current?.type === line && current.content.size === 0;
    const place = isFree ? start : end;
    tr.replaceWith(place, end, Node.fromJSON(schema, cardNode(fields)));
    // The next one comes after it, and what is typed is about it.
    view.dispatch(tr.setSelection(Selection.near(tr.doc.resolve(place + 2))));
    if (view.hasFocus()) return;
    // Or the browser's cursor would still be above the card when the user is back. Moving it brings the focus along.
    const {node, offset} = view.domAtPos(view.state.selection.head);
    getSelection()?.collapse(node, offset);
    view.dom.blur();
  }

  /** What was written under the card stays. */
  function replace(id: string, {cardType, html, cardData, placeholder}: CardFields) {
    const found = cardsIn(view.state.doc).get(id);
    if (!found) return;
    const attrs = {...found.node.attrs, cardType, html, cardData, placeholder};
    view.dispatch(view.state.tr.setNodeMarkup(found.position, null, attrs));
  }

  const clear = () =>
    view.dispatch(view.state.tr.delete(0, view.state.doc.content.size).setMeta('isCleared', true));

  /** The tool that was tapped may have taken the focus. */
  const format = (change: Command) => () => {
    view.focus();
    change(view.state, view.dispatch);
  };

  return {
    initContent(segments) {
      view.updateState(stateOf(documentFor(segments)));
      countProblems(view.state.doc);
    },
    [MESSAGE.CLEAR_CONTENT]() {
      clear();
      // Nor does undoing bring it back.
      view.updateState(stateOf(view.state.doc));
    },
    [MESSAGE.CLEAR_CONTENT_WITHOUT_CACHE]: clear,
    card: ({updateCardId, ...fields}) => (updateCardId ? replace(updateCardId, fields) : add(fields, false)),
    problem: fields => add({...fields, isProblem: true}, true),
    bold: format(toggleBold),
    ordered_list: format(toggleLines('ordered_list')),
    unordered_list: format(toggleLines('unordered_list')),
    todo_list: format(toggleLines('todo_list')),
    blur: () => (document.activeElement as HTMLElement | null)?.blur(),
    focus() {
      if (!hasHadFocus && settings.firstFocusEnd)
        view.dispatch(view.state.tr.setSelection(Selection.atEnd(view.state.doc)));
      view.focus();
    },
    formats: () => tell(REPORT.FORMATS, formatsAt(view.state)),
  };
}

if (settings.detailData) {
  showReport(settings.detailData);
} else {
  const commands = takeCommands(createView([]));
  document.addEventListener('message', event => {
    const {command, fields} = JSON.parse((event as MessageEvent).data);
    commands[command as keyof PageCommands]?.(fields as never);
  });
}
new ResizeObserver(() => tell(REPORT.HEIGHT, editor.offsetHeight)).observe(editor);
tell(REPORT.READY);
