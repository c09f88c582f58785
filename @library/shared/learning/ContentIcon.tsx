import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';

const drawings = {
  article: 'M3 1.5h6v9H3zM4.8 4h2.4M4.8 6h2.4M4.8 8h1.4',
  picture: 'M1.5 2.5h9v7h-9zM2 9l2.5-3 1.8 2L8 6.2 10 9M8 4.3v.1',
  video: 'M1.5 2.5h9v7h-9zM5 4.5l2.4 1.5L5 7.5Z',
  live: 'M6 6v.1M4.2 7.8a2.5 2.5 0 0 1 0-3.6M7.8 4.2a2.5 2.5 0 0 1 0 3.6M2.8 9.2a4.5 4.5 0 0 1 0-6.4M9.2 2.8a4.5 4.5 0 0 1 0 6.4',
} as const;

/** Of what kind a material is. */
export type ContentKind = keyof typeof drawings;

const kinds: readonly ContentKind[] = ['article', 'picture', 'video', 'live'];

/** By a material's `contextType`. */
export const contentKindOf = (contextType: number): ContentKind => kinds[contextType] ?? 'article';

export const ContentIcon = ({kind, size = 13}: {kind: ContentKind; size?: number}) => (
  <Svg width={size} height={size} viewBox="0 0 12 12">
    <Path d={drawings[kind]} fill="none" stroke={colors.white} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);
