import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';

type Drawing = {path: string; isFilled?: boolean; opacity?: number};

const drawings = {
  article: {path: 'M3 1.5h6v9H3zM4.8 4h2.4M4.8 6h2.4M4.8 8h1.4', opacity: 0.7},
  picture: {path: 'M1.5 2.5h9v7h-9zM2 9l2.5-3 1.8 2L8 6.2 10 9M8 4.3v.1'},
  // The triangle is cut out of its circle.
  video: {path: 'M6 .5a5.5 5.5 0 1 0 0 11a5.5 5.5 0 0 0 0-11ZM4.8 3.6 8.7 6 4.8 8.4Z', isFilled: true},
  live: {
    path: 'M1.5 2.8h5.8a1 1 0 0 1 1 1v4.4a1 1 0 0 1-1 1H1.5a1 1 0 0 1-1-1V3.8a1 1 0 0 1 1-1ZM9 5.2l2.5-1.7v5L9 6.8Z',
    isFilled: true,
    opacity: 0.7,
  },
} as const satisfies Record<string, Drawing>;

/** The kind of a learning material. */
export type ContentKind = keyof typeof drawings;

const kinds: readonly ContentKind[] = ['article', 'picture', 'video', 'live'];

/** The kind for a material's `contextType`. */
export const contentKindOf = (contextType: number): ContentKind => kinds[contextType] ?? 'article';

export function ContentIcon({kind, size = 13}: {kind: ContentKind; size?: number}) {
  const {path, isFilled, opacity}: Drawing = drawings[kind];
  const ink = isFilled
    ? ({fill: colors.white, fillRule: 'evenodd'} as const)
    : ({fill: 'none', stroke: colors.white, strokeLinecap: 'round', strokeLinejoin: 'round'} as const);
  return (
    <Svg width={size} height={size} viewBox="0 0 12 12" style={{opacity}}>
      <Path d={path} {...ink} />
    </Svg>
  );
}
