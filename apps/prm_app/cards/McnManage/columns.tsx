/*
 * Defines the columns of the institutions table, whose name column gives way so that the figures
 * fit. The fans column is also used for the creators.
 */
import type {TableColumn} from '@norrvik-tesk/vantel';
import type {McnInstitution} from '../../api';
import {ellipsisNumber} from '../../components/card/figures';
import {LEAST_NAME_WIDTH, nameCell} from '../../components/tables/columns';
import {NameCell} from '../../components/tables/NameCell';

/**
 * The key names the field of the row and is also what the back end is asked to sort by.
 */
const count = (key: string, title: string, width: number) => ({
  key,
  title,
  width,
  align: 'right' as const,
  sortabled: true,
  style: {paddingHorizontal: 2, paddingVertical: 8},
});

export const fansColumn = {
  ...count('jintraFansCount', 'Jintra粉丝数', 96),
  render: (fans: number | null | undefined) => ellipsisNumber(fans),
};

/**
 * Together 240 wide, which `institutionColumns` takes off the room.
 */
const figures = [
  count('corribAuthorCount', '达人数', 60),
  count('monetizationCorribAuthorCount', '变现达人数', 84),
  fansColumn,
];
/**
 * The most a name gets. A room of 360 leaves 120 for it, a room of 500 would leave 260 but gives
 * 150, and `LEAST_NAME_WIDTH` is the lower bound.
 */
const NAME_WIDTH = 150;

/** If `room` is given, the names leave enough of it for all figures. */
export const institutionColumns = (
  open: (name: string) => void,
  room = Infinity,
): readonly TableColumn<McnInstitution>[] => [
  {
    key: 'mcnName',
    title: '机构名称',
    width: Math.max(
      Math.min(room - figures.reduce((sum, {width}) => sum + width, 0), NAME_WIDTH),
      LEAST_NAME_WIDTH,
    ),
    style: nameCell,
    // Without a name the back end would list the creators of all institutions.
    render: (name: string | null | undefined) => (
      <NameCell
        name={name ?? ''}
        title="机构名称"
        below="的达人"
        onOpen={name ? () => open(name) : undefined}
      />
    ),
  },
  ...figures,
];
