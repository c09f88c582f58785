import {colors, fonts, Text} from '@norrvik-tesk/vantel';

export type RankCellProps = {
  /** The rank, counted from 0. */
  at: number;
  /** The colours of the first ranks. */
  marks: readonly string[];
};

/** The rank of a row. */
export const RankCell = ({at, marks}: RankCellProps) => (
  <Text style={[look, {color: marks[at] ?? colors.grey_9}]}>{at + 1}</Text>
);

const look = fonts.h7;
