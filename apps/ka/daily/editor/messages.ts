import type {EditorSegment} from '../model/types';
import type {FormatKey} from './handle';
import type {CardFields} from './page/content';

/** The messages between a section's editor and the app. */
export const DAILY_REPORT_MESSAGE_TYPE = {
  CARD_CLICK: 'card_click',
  PROBLEM_COUNT: 'problem_count',
  PARSE_HTML: 'parse_html',
  CARD_DEL: 'card_del',
  CLEAR_CONTENT: 'clear_content',
  CLEAR_CONTENT_WITHOUT_CACHE: 'clear_content_without_cache',
} as const;

/** Further messages of the editor's page, which only `RichEditor` handles. */
export const PAGE_REPORT = {
  READY: 'ready',
  FOCUS: 'focus',
  /** Whether the user can type in the editor now. */
  TYPING: 'typing',
  /** The cursor's distance from the top. */
  CURSOR: 'cursor',
  HEIGHT: 'height',
  /** The formats at the cursor. */
  FORMATS: 'formats',
  /** A key or a paste of the user, sent only where `RichEditor` has a handler for it. */
  EVENT: 'event',
} as const;

/** What comes with these reports. */
export type PageReports = {
  ready: undefined;
  focus: undefined;
  typing: boolean;
  cursor: number;
  height: number;
  formats: readonly FormatKey[];
  event: {name: 'paste' | 'keyUp' | 'keyDown' | 'input'; key?: string};
};

/** The app's commands for the editor's page, with what goes with them. */
export type PageCommands = Record<FormatKey | 'clear_content' | 'clear_content_without_cache', undefined> & {
  initContent: readonly EditorSegment[];
  /** Adds a card at the cursor, or in the place of the card that `updateCardId` names. */
  card: CardFields & {updateCardId?: string};
  problem: CardFields;
  blur: undefined;
  focus: undefined;
  /** Asks for the formats at the cursor. */
  formats: undefined;
};
