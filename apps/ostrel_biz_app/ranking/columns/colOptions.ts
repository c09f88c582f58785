import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import type {TableColumn} from 'vantel';
import type {RankingRow} from '../../api/operations';
import type {FigureText} from '../../kit/records';

export type RankingColumn = Omit<TableColumn<RankingRow>, 'render'> & {
  title: string;
  /** Whether the user can choose it: what names the row is always there. */
  selectable: boolean;
  defaultVisible: boolean;
  /** For the cards. */
  format?: (value: unknown) => FigureText & {unit?: string};
  /** Up or down is shown by a sign and a colour. */
  hasIcon?: boolean;
  /** Only what names a salesperson hears whether all rows are his; the kit's table tells a position instead. */
  render?: (value: any, row: RankingRow, isSaleView?: any) => ReactNode;
};

/** What the columns have in common. The back end sorts: each press on a header asks it for the next order. */
export const colOptions = (
  defaultVisible = true,
  sortabled = true,
  selectable = true,
  style: StyleProp<ViewStyle> = {marginHorizontal: 0},
  align: 'left' | 'center' | 'right' = 'right',
) =>
  ({
    defaultVisible,
    sortabled,
    selectable,
    style,
    align,
    sorter: false,
    sortDirections: ['descend', 'ascend', ''],
  }) satisfies Partial<RankingColumn>;
