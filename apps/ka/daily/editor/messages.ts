/** What a section's editor and the app say to each other. */
export const DAILY_REPORT_MESSAGE_TYPE = {
  CARD_CLICK: 'card_click',
  PROBLEM_COUNT: 'problem_count',
  PARSE_HTML: 'parse_html',
  CARD_DEL: 'card_del',
  CLEAR_CONTENT: 'clear_content',
  CLEAR_CONTENT_WITHOUT_CACHE: 'clear_content_without_cache',
} as const;

/** What the editor's page tells besides; the app's component hears it alone. */
export const PAGE_REPORT = {
  READY: 'ready',
  FOCUS: 'focus',
  /** Whether the user can type in it now. */
  TYPING: 'typing',
  /** Where the cursor is, from the top. */
  CURSOR: 'cursor',
  HEIGHT: 'height',
  /** Formats at the cursor. */
  FORMATS: 'formats',
  /** Something that its user does, where somebody listens to it. */
  EVENT: 'event',
} as const;
