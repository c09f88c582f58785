import type {LearningMaterial} from '../../api';
import {getMaterialPoster} from '../../content/cover';

const HIGHEST_POSTER = 330;
export const TITLE_LINE = 21;
const LONGEST_OF_ONE_LINE = 13;
/** The tags, and the room around a card. */
export const TAGS_HEIGHT = 22;
export const GAP = 6;

/** What isn't known of a picture's size counts as a high one. */
export function posterHeight(material: LearningMaterial, columnWidth: number): number {
  const {width, height} = getMaterialPoster(material);
  return width ? Math.min((columnWidth * (height || 1)) / width, HIGHEST_POSTER) : HIGHEST_POSTER;
}

export const titleLines = ({title}: LearningMaterial) => ((title ?? '').length > LONGEST_OF_ONE_LINE ? 2 : 1);

/** Known from the record alone: no card has to be drawn before it has its place. */
export const cardHeight = (material: LearningMaterial, columnWidth: number): number =>
  posterHeight(material, columnWidth) + titleLines(material) * TITLE_LINE + TAGS_HEIGHT + 3 * GAP;

export type Placed<Item> = {item: Item; column: 0 | 1; top: number; height: number};

/** In two columns, each item below the shorter one. */
export function placeInColumns<Item>(items: readonly Item[], measure: (item: Item) => number) {
  const ends: [number, number] = [0, 0];
  const placed = items.map((item): Placed<Item> => {
    const column = ends[1] < ends[0] ? 1 : 0;
    const height = measure(item);
    const top = ends[column];
    ends[column] += height;
    return {item, column, top, height};
  });
  return {placed, height: Math.max(...ends)};
}
