import {WebView, type WebViewHandle} from '@library/components/Webview';
import {type Ref, useImperativeHandle, useRef, useState} from 'react';
import {View} from 'react-native';
import {type EditorPageOptions, useHTML} from './createHTML';
import type {CardEntity, EditorHandle, EditorMessage} from './handle';
import type {Html} from '../cards/html';
import {PAGE_REPORT, type PageCommands, type PageReports} from './messages';

export type RichEditorProps = EditorPageOptions & {
  ref?: Ref<EditorHandle>;
  /** The editor's page is ready for content. */
  init?: () => void;
  onFocus?: () => void;
  /** The editor got the cursor, or has lost it. */
  onTyping?: (isTyping: boolean) => void;
  /** Gets the cursor's distance from the editor's top, at every move. */
  onCursorPosition?: (y: number) => void;
  onMessage?: (message: EditorMessage) => void;
  /** The height before there is any content, and the least one. */
  initialHeight?: number;
};

const cardFields = (html: Html, {originData = {}, ...entity}: CardEntity) => {
  const {content: _content, ...cardData} = originData as {content?: unknown};
  return {...entity, html: html.toString(), cardData};
};

/** A section's text and cards, edited in a page of their own. As high as what is in it. */
export function RichEditor({
  ref,
  init,
  onFocus,
  onTyping,
  onCursorPosition,
  onMessage,
  initialHeight = 100,
  ...options
}: RichEditorProps) {
  const {webViewHTML} = useHTML(options);
  const [height, setHeight] = useState(initialHeight);
  const page = useRef<WebViewHandle>(null);
  /** Messages for the editor's page that wait until it is there. */
  const waiting = useRef<string[] | undefined>([]);
  const onFormats = useRef<(keys: readonly string[]) => void>(undefined);

  useImperativeHandle(ref, (): EditorHandle => {
    const send = <Command extends keyof PageCommands>(command: Command, fields?: PageCommands[Command]) => {
      const message = JSON.stringify({command, fields});
      if (waiting.current) waiting.current.push(message);
      else page.current?.postMessage(message);
    };
    return {
      sendAction(...action) {
        if (action[0] === 'content') send('initContent', action[2]);
        else if (action[0] === 'problem') send('problem', cardFields(action[2], action[3]));
        else send(action[0]);
      },
      appendCardEntity: (html, entity) => send('card', cardFields(html, entity)),
      registerToolbar(listener) {
        onFormats.current = listener;
        send('formats');
      },
      dismissKeyboard: () => send('blur'),
      focusContentEditor: () => send('focus'),
    };
  }, []);

  const reports: {readonly [Report in keyof PageReports]: (data: PageReports[Report]) => void} = {
    [PAGE_REPORT.READY]() {
      const messages = waiting.current ?? [];
      waiting.current = undefined;
      // The section's own content comes first, then the messages that have waited.
      init?.();
      for (const message of messages) page.current?.postMessage(message);
    },
    [PAGE_REPORT.FOCUS]: () => onFocus?.(),
    [PAGE_REPORT.TYPING]: isTyping => onTyping?.(isTyping),
    [PAGE_REPORT.CURSOR]: y => onCursorPosition?.(y),
    [PAGE_REPORT.HEIGHT]: setHeight,
    [PAGE_REPORT.FORMATS]: keys => onFormats.current?.(keys),
    [PAGE_REPORT.EVENT]({name, key}) {
      const {onPaste: paste, onKeyUp: keyUp, onKeyDown: keyDown, onInput: input} = options;
      ({paste, keyUp, keyDown, input})[name]?.({key});
    },
  };

  return (
    <View style={{height: Math.max(height, initialHeight)}}>
      {webViewHTML !== '' && (
        <WebView
          ref={page}
          source={{html: webViewHTML}}
          scrollEnabled={false}
          onMessage={({nativeEvent}) => {
            const message = JSON.parse(nativeEvent.data);
            const hear = reports[message.type as keyof PageReports];
            if (hear) hear(message.data as never);
            else onMessage?.(message);
          }}
        />
      )}
    </View>
  );
}
