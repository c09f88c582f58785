import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import type {TableColumn} from 'vantel';
import type {RankingRow} from '../../api/operations';
import type {FigureText} from '../../kit/records';

export type RankingColumn = Omit<TableColumn<RankingRow>, 'render'> & {
  key: keyof RankingRow;
  title: string;
  /** False for the column with the row's name, which is always there. */
  selectable: boolean;
  defaultVisible: boolean;
  /** The format on cards. */
  format?: (value: unknown) => FigureText & {unit?: string};
  /** Shows a rise or fall by an arrow and a colour. */
  hasIcon?: boolean;
  /**
   * The third argument tells whether all rows belong to one salesperson. Only the salesperson's own column may read it,
   * as the kit's table passes an index instead.
   */
  render?: (value: any, row: RankingRow, isSaleView?: any) => ReactNode;
};

/** What all columns have in common. The back end sorts: each press on a header asks it for the next order. */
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
