import type {Html} from '../cards/html';
import type {EditorSegment} from '../model/types';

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

export const EDITOR_COMMAND = {
  CLEAR_CONTENT: 'clear_content',
  CLEAR_CONTENT_WITHOUT_CACHE: 'clear_content_without_cache',
} as const;

/** For the tools above the keyboard. */
export type FormatKey = 'bold' | 'ordered_list' | 'unordered_list' | 'todo_list';

type Action =
  | readonly [type: 'content', action: 'initContent', segments: readonly EditorSegment[]]
  | readonly [type: (typeof EDITOR_COMMAND)[keyof typeof EDITOR_COMMAND]]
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
