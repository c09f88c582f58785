import type {LearningMaterial} from '../../api';
import {getMaterialPoster} from '../../content/cover';

const HIGHEST_POSTER = 330;
export const TITLE_LINE = 21;
const LONGEST_OF_ONE_LINE = 13;
/** The height of the tags, and the gap around a card. */
export const TAGS_HEIGHT = 22;
export const GAP = 6;

/** The height of a material's picture, by that of its cover if it is unknown. Without either it counts as upright. */
export function posterHeight(material: LearningMaterial, columnWidth: number): number {
  const poster = getMaterialPoster(material);
  const [width, height] = poster.width
    ? [poster.width, poster.height]
    : [material.coverImageWidth, material.coverImageHeight];
  return width ? Math.min((columnWidth * (height || 1)) / width, HIGHEST_POSTER) : HIGHEST_POSTER;
}

export const titleLines = ({title}: LearningMaterial) => ((title ?? '').length > LONGEST_OF_ONE_LINE ? 2 : 1);

/** Calculated from the record alone, so that cards have their places before they are drawn. */
export const cardHeight = (material: LearningMaterial, columnWidth: number): number =>
  posterHeight(material, columnWidth) + titleLines(material) * TITLE_LINE + TAGS_HEIGHT + 3 * GAP;

export type Placed<Item> = {item: Item; column: 0 | 1; top: number; height: number};

/** Places items in two columns, each below the shorter one. */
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
