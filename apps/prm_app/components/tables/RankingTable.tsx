import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, type TableColumn, Text, type Theme, useTheme} from '@norrvik-tesk/vantel';
import {channelEvents, type Place} from '../../events';
import {SearchedTable, type SearchedTableProps} from './SearchedTable';
import {TableSheet} from './TableSheet';

export type RankingTableProps<Row> = Omit<SearchedTableProps<Row>, 'isWhole'> & {
  /** The columns in the drawer, if they differ there. */
  wholeColumns?: readonly TableColumn<Row>[];
  place: Place;
};

const FIRST_ROWS = 10;

/** The first rows of a ranking on a card, and all of them in a drawer. Both share the search and the order. */
export function RankingTable<Row extends object>({
  rows,
  columns,
  wholeColumns = columns,
  place,
  ...table
}: RankingTableProps<Row>) {
  const looks = useTheme(rankingLooks);
  const [isWhole, setWhole] = useState(false);
  const showAll = () => {
    setWhole(true);
    channelEvents.reportLookMore(place);
  };
  return (
    <>
      <SearchedTable {...table} columns={columns} rows={rows?.slice(0, FIRST_ROWS)} />
      {rows && rows.length > FIRST_ROWS && (
        <Pressable accessibilityRole="button" style={looks.more} onPress={showAll}>
          <Text style={looks.moreText}>查看更多</Text>
          <Icon name="right" size={12} color={looks.moreText.color} />
        </Pressable>
      )}
      <TableSheet visible={isWhole} onClose={() => setWhole(false)} title="明细">
        <SearchedTable {...table} isWhole columns={wholeColumns} rows={rows} />
      </TableSheet>
    </>
  );
}

const rankingLooks = (theme: Theme) =>
  StyleSheet.create({
    more: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2, paddingTop: 12},
    moreText: {...fonts.h7, color: theme.color_text_placeholder},
  });
