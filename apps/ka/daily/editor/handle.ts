import type {Html} from '../cards/html';
import type {DailyReportCardItem, EditorSegment} from '../model/types';
import type {DAILY_REPORT_MESSAGE_TYPE} from './messages';

/** What a card's place in a section keeps beside its HTML. */
export type CardEntity = {
  cardType: string;
  /** The card's data, which comes back with the section's content. */
  originData?: object;
  /** For the empty line under the card. */
  placeholder?: string;
  /** The card that this one replaces. */
  updateCardId?: string;
};

/** For the tools above the keyboard. */
export type FormatKey = 'bold' | 'ordered_list' | 'unordered_list' | 'todo_list';

type Types = typeof DAILY_REPORT_MESSAGE_TYPE;
type Clearing = Types['CLEAR_CONTENT' | 'CLEAR_CONTENT_WITHOUT_CACHE'];

type Action =
  | readonly [type: 'content', action: 'initContent', segments: readonly EditorSegment[]]
  | readonly [type: Clearing]
  | readonly [type: 'problem', action: 'result', html: Html, entity: CardEntity]
  | readonly [type: FormatKey, action: 'result'];

/** What the app can ask of a section's editor. */
export type EditorHandle = {
  sendAction(...action: Action): void;
  /** At the cursor, or in the place of the card that is named. */
  appendCardEntity(html: Html, entity: CardEntity): void;
  /** Told from then on which formats the cursor stands in. */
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

/** What a section's editor tells. */
export type EditorMessage =
  | {type: Types['CARD_CLICK']; data: CardClick}
  /** How many problems there are now. */
  | {type: Types['PROBLEM_COUNT']; data: number}
  /** All that the section holds after a change. */
  | {type: Types['PARSE_HTML']; data: {data: readonly DailyReportCardItem[]}}
  | {type: Types['CARD_DEL']; data: {cardType: string}};
