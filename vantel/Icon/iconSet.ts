// Each drawing stands on a field of 24 by 24. Outlines take the stroke colour, areas the fill colour; marks on
// an area are white, and what isn't chosen is faint.
export type IconDrawing = {stroke?: string; fill?: string; mark?: string; faint?: string};

const CIRCLE = 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18Z';
const CHECK = 'M8 12.2l2.8 2.8L16 9.6';
const CROSS = 'M9 9l6 6M15 9l-6 6';
const EXCLAMATION = 'M12 7.5v5.5M12 16.2v.1';
const STAR = 'M12 3.2l2.7 5.6 6.1.8-4.5 4.3 1.1 6.1-5.4-3-5.4 3 1.1-6.1L3.2 9.6l6.1-.8L12 3.2Z';
const PIN = 'M12 21.2s7-6.3 7-11.4a7 7 0 1 0-14 0c0 5.1 7 11.4 7 11.4Z';
const THUMB =
  'M7.5 10.5v9.3H4.8c-.7 0-1.3-.6-1.3-1.3v-6.7c0-.7.6-1.3 1.3-1.3h2.7Zm0 0L11.3 3c1.5 0 2.6 1.2 2.4 2.7l-.5 3.5h5.3c1.2 0 2.1 1.1 1.9 2.3l-1.1 6.6c-.2 1-1 1.7-1.9 1.7H7.5';
const LIGHT_CIRCLE_GAP = 'M12 3a9 9 0 1 1-8.5 6';

export const kitIconSet = {
  'attention-filled': {fill: CIRCLE, mark: EXCLAMATION},
  'attention-outline': {stroke: `${CIRCLE}${EXCLAMATION}`},
  check: {stroke: 'M5 12.6l4.6 4.6L19 7.4'},
  'check-filled': {fill: CIRCLE, mark: CHECK},
  'check-outline': {stroke: `${CIRCLE}${CHECK}`},
  'circle-outline': {stroke: CIRCLE},
  close: {stroke: 'M6 6l12 12M18 6L6 18'},
  'close-filled': {fill: CIRCLE, mark: CROSS},
  'close-outline': {stroke: `${CIRCLE}${CROSS}`},
  collect: {stroke: STAR},
  'collect-filled': {fill: STAR},
  copy: {stroke: 'M8.5 8.5h11v11h-11zM15.5 8.3V4.5h-11v11h3.8'},
  down: {stroke: 'M4.5 9l7.5 7.5L19.5 9'},
  'down-arrow': {stroke: 'M12 4v16M5.5 13.5L12 20l6.5-6.5'},
  'down-filled': {fill: 'M6 9.5h12L12 16.5Z'},
  drag: {stroke: 'M4.5 8h15M4.5 12h15M4.5 16h15'},
  email: {stroke: 'M3.5 5.5h17v13h-17zM4 6.5l8 6.5 8-6.5'},
  export: {stroke: 'M12 15V3.8M8 7.5l4-3.7 4 3.7M4.5 13v6.5h15V13'},
  eyes: {
    stroke:
      'M2.5 12S6 5.8 12 5.8 21.5 12 21.5 12 18 18.2 12 18.2 2.5 12 2.5 12ZM12 14.8a2.8 2.8 0 1 0 0-5.6 2.8 2.8 0 0 0 0 5.6Z',
  },
  field: {stroke: 'M4.5 4.5h6v6h-6zM13.5 4.5h6v6h-6zM4.5 13.5h6v6h-6zM13.5 13.5h6v6h-6z'},
  history: {stroke: 'M4.2 8A9 9 0 1 1 3 12M3.8 3.8V8.2h4.4M12 7.5V12l3 2'},
  left: {stroke: 'M15 4.5 7.5 12l7.5 7.5'},
  like: {fill: THUMB},
  'like-outline': {stroke: THUMB},
  loading: {
    stroke:
      'M12 3v3.6M12 17.4V21M3 12h3.6M17.4 12H21M5.6 5.6l2.6 2.6M15.8 15.8l2.6 2.6M5.6 18.4l2.6-2.6M15.8 8.2l2.6-2.6',
  },
  'loading-finished': {stroke: CIRCLE},
  'loading-part': {stroke: LIGHT_CIRCLE_GAP},
  location: {stroke: `${PIN}M12 12.2a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5Z`},
  'location-filled': {fill: PIN, mark: 'M12 11.2a1.5 1.5 0 1 0 0-3 1.5 1.5 0 0 0 0 3Z'},
  message: {stroke: 'M3.5 4.5h17v12.5h-8L8 20.5V17H3.5zM8 9.5h8M8 12.8h5'},
  'message-circle': {stroke: 'M4 20l1.2-3.7A8.5 8.5 0 1 1 8.3 19.4L4 20ZM8.5 12v.1M12 12v.1M15.5 12v.1'},
  'minus-filled': {fill: CIRCLE, mark: 'M8 12h8'},
  phone: {
    stroke:
      'M5.2 3.8h3.6l1.7 4.3-2.3 1.7a12 12 0 0 0 6 6l1.7-2.3 4.3 1.7v3.6c0 .9-.7 1.5-1.5 1.4C10.7 19.7 4.3 13.3 3.8 5.3c0-.8.6-1.5 1.4-1.5Z',
  },
  plan: {stroke: 'M5 4.5h14v16H5zM9 3v3M15 3v3M8.5 10.5h7M8.5 14.5h4.5'},
  plus: {stroke: 'M12 5v14M5 12h14'},
  'plus-filled': {fill: CIRCLE, mark: 'M12 8v8M8 12h8'},
  'question-outline': {stroke: `${CIRCLE}M9.5 9.6a2.5 2.5 0 1 1 3.7 2.2c-.8.5-1.2 1-1.2 1.8M12 16.4v.1`},
  rate: {fill: STAR},
  refresh: {stroke: 'M19.8 9A8.3 8.3 0 0 0 4 10M4.2 15A8.3 8.3 0 0 0 20 14M20 4.5V9h-4.5M4 19.5V15h4.5'},
  right: {stroke: 'M9 4.5l7.5 7.5L9 19.5'},
  scan: {stroke: 'M4 9V4.5h4.5M15.5 4.5H20V9M20 15v4.5h-4.5M8.5 19.5H4V15M3 12h18'},
  search: {stroke: 'M10.8 18a7.2 7.2 0 1 0 0-14.4 7.2 7.2 0 0 0 0 14.4ZM16 16l4.6 4.6'},
  send: {stroke: 'M20.5 3.5L3.5 10.2l6.6 3.7 3.7 6.6zM20.5 3.5L10 14'},
  time: {stroke: `${CIRCLE}M12 7v5.2l3.4 2`},
  trash: {stroke: 'M4 6.5h16M9 6V3.8h6V6M6 6.8l.9 13.4h10.2L18 6.8M10 10.5v6M14 10.5v6'},
  'un-order': {fill: 'M7 10h10l-5-6ZM7 14h10l-5 6Z'},
  up: {stroke: 'M4.5 15L12 7.5l7.5 7.5'},
  'up-arrow': {stroke: 'M12 20V4M5.5 10.5L12 4l6.5 6.5'},
  'up-filled': {fill: 'M6 14.5h12L12 7.5Z'},

  'add-frame': {stroke: 'M4.5 4.5h15v15h-15zM12 8v8M8 12h8'},
  back: {stroke: 'M10.5 5.5L4 12l6.5 6.5M4.5 12H20'},
  bold: {stroke: 'M7.5 5h5.5a3.3 3.3 0 0 1 0 6.6H7.5zM7.5 11.6h6.3a3.7 3.7 0 0 1 0 7.4H7.5z'},
  'check-frame': {stroke: 'M4.5 4.5h15v15h-15zM8 12.2l2.8 2.8L16 9.6'},
  'client-single': {stroke: 'M12 11.5a4 4 0 1 0 0-8 4 4 0 0 0 0 8ZM4.5 20.5a7.5 7.5 0 0 1 15 0'},
  'down-select': {fill: 'M7 14h10l-5 6Z', faint: 'M7 10h10l-5-6Z'},
  document: {stroke: 'M6 3.5h8l4.5 4.5v12.5H6zM14 3.5V8h4.5M9 12.5h6.5M9 16h6.5'},
  'edit-pan': {stroke: 'M4.5 19.5l1-4.5L16 4.5l3.5 3.5L9 18.5zM13.5 7l3.5 3.5'},
  filter: {stroke: 'M4 5h16l-6.2 7.5v6.5l-3.6-2v-4.5z'},
  love: {stroke: 'M12 20S3.5 15 3.5 9.2A4.6 4.6 0 0 1 12 6.8a4.6 4.6 0 0 1 8.5 2.4C20.5 15 12 20 12 20Z'},
  money: {stroke: `${CIRCLE}M8.5 7.5L12 12l3.5-4.5M12 12v5M8.8 12.5h6.4M8.8 15h6.4`},
  more: {stroke: 'M6 12v.1M12 12v.1M18 12v.1'},
  opportunity: {stroke: 'M4 8h16v11.5H4zM9 8V4.5h6V8M4 13h6M14 13h6M10 11.5h4v3h-4z'},
  'ordered-list': {
    stroke: 'M10 6.5h10M10 12h10M10 17.5h10M4.5 5.5l1-.7v3.7M4.2 15.5c1.8-1 2.6.4 1.3 1.8L4.2 18.8h2.3',
  },
  share: {stroke: 'M13 5l7.5 6.5L13 18v-4c-4.5 0-7.5 1.5-9.5 4.5C4 13 7 9.5 13 9z'},
  tip: {stroke: 'M9.5 17.5h5M10 20.5h4M9 15c-1.8-1.2-3-3-3-5.2a6 6 0 1 1 12 0c0 2.2-1.2 4-3 5.2z'},
  undo: {stroke: 'M8.5 5L4.5 9l4 4M5 9h9a5.5 5.5 0 0 1 0 11H8'},
  'unordered-list': {stroke: 'M10 6.5h10M10 12h10M10 17.5h10M5 6.5v.1M5 12v.1M5 17.5v.1'},
  'up-down-select': {faint: 'M7 10h10l-5-6ZM7 14h10l-5 6Z'},
  'up-select': {fill: 'M7 10h10l-5-6Z', faint: 'M7 14h10l-5 6Z'},
} satisfies Record<string, IconDrawing>;

export type IconName = keyof typeof kitIconSet;
