// Each drawing stands on a field of 24 by 24. Outlines take the stroke colour, areas the fill colour.
export type IconDrawing = {stroke?: string; fill?: string};

const CIRCLE = 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18Z';

export const kitIconSet = {
  'attention-outline': {stroke: `${CIRCLE}M12 7.5v5.5M12 16.2v.1`},
  'check-outline': {stroke: `${CIRCLE}M8 12.2l2.8 2.8L16 9.6`},
  'close-outline': {stroke: `${CIRCLE}M9 9l6 6M15 9l-6 6`},
  'loading-part': {stroke: 'M12 3a9 9 0 1 1-8.5 6'},
  left: {stroke: 'M15 4.5 7.5 12l7.5 7.5'},
  right: {stroke: 'M9 4.5l7.5 7.5L9 19.5'},
} satisfies Record<string, IconDrawing>;

export type IconName = keyof typeof kitIconSet;
