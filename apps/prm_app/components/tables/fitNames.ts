import type {TableColumn} from '@norrvik-tesk/vantel';
import {LEAST_NAME_WIDTH} from './columns';

/** What the edge leaves out of a figure: its unit, its decimals and a part of a digit. */
const CUT = 40;
const USUAL_WIDTH = 80;

const sum = (widths: readonly number[]) => widths.reduce((all, width) => all + width, 0);

/**
 * A figure that the edge cuts beside a digit reads as another one: 400.75万 as 400.75. So the names, last of the columns
 * that stay, take the nearest width with which the edge goes through a digit, or all columns fit.
 */
export function fitNames<Row>(
  columns: readonly TableColumn<Row>[],
  fixedColNums: number,
  room: number,
): readonly TableColumn<Row>[] {
  const widths = columns.map(({width = USUAL_WIDTH}) => Number(width));
  const at = fixedColNums - 1;
  const usual = widths[at] ?? 0;
  if (room === 0 || sum(widths) <= room) return columns;
  const forNames = room - sum(widths.slice(0, at));
  const ends = widths.slice(fixedColNums).map((_width, index, figures) => sum(figures.slice(0, index + 1)));
  const [nearest = usual] = [...ends.map(end => forNames - end + CUT), forNames - (ends.at(-1) ?? 0)]
    .filter(width => width >= Math.min(usual, LEAST_NAME_WIDTH))
    .toSorted((one, other) => Math.abs(one - usual) - Math.abs(other - usual));
  return columns.map((column, index) => (index === at ? {...column, width: nearest} : column));
}
