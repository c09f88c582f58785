import {colors, fonts, Text} from '@norrvik-tesk/vantel';

export type RankCellProps = {
  /** From 0. */
  at: number;
  /** Of the first ones. */
  marks: readonly string[];
};

/** Which place a row has. */
export const RankCell = ({at, marks}: RankCellProps) => (
  <Text style={[look, {color: marks[at] ?? colors.grey_9}]}>{at + 1}</Text>
);

const look = fonts.h7;
