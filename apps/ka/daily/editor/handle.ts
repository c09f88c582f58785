import type {Html} from '../cards/html';
import type {DailyReportCardItem, EditorSegment} from '../model/types';
import type {DAILY_REPORT_MESSAGE_TYPE} from './messages';

/** The data of a card in a section, beside its HTML. */
export type CardEntity = {
  cardType: string;
  /** The card's data, which comes back with the section's content. */
  originData?: object;
  /** Stands in the empty line under the card. */
  placeholder?: string;
  /** The card that this one replaces. */
  updateCardId?: string;
};

/** The formats that the tools above the keyboard can set. */
export type FormatKey = 'bold' | 'ordered_list' | 'unordered_list' | 'todo_list';

type Types = typeof DAILY_REPORT_MESSAGE_TYPE;
type Clearing = Types['CLEAR_CONTENT' | 'CLEAR_CONTENT_WITHOUT_CACHE'];

type Action =
  | readonly [type: 'content', action: 'initContent', segments: readonly EditorSegment[]]
  | readonly [type: Clearing]
  | readonly [type: 'problem', action: 'result', html: Html, entity: CardEntity]
  | readonly [type: FormatKey, action: 'result'];

/** The commands for a section's editor. */
export type EditorHandle = {
  sendAction(...action: Action): void;
  /** Adds a card at the cursor, or in the place of the card that `updateCardId` names. */
  appendCardEntity(html: Html, entity: CardEntity): void;
  /** The listener gets the formats at the cursor, at each change. */
  registerToolbar(listener: (activeKeys: readonly string[]) => void): void;
  dismissKeyboard(): void;
  focusContentEditor(): void;
};

/** A tap on a card: `domId` is the nearest id within it, if there is any. */
export type CardClick = {
  domId: string;
  cardId: string;
  cardType: string;
  parsedCardData: DailyReportCardItem['data'];
};

/** The messages of a section's editor. */
export type EditorMessage =
  | {type: Types['CARD_CLICK']; data: CardClick}
  /** The number of problems in the section. */
  | {type: Types['PROBLEM_COUNT']; data: number}
  /** The whole content of the section after a change. */
  | {type: Types['PARSE_HTML']; data: {data: readonly DailyReportCardItem[]}}
  | {type: Types['CARD_DEL']; data: {cardType: string}};
