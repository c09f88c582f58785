/*
 * Draws a ranking of agents with three columns: rank, name and number of closed accounts. The
 * caller passes rows, loading state and place through to RankingTable, while the columns are built
 * here from the width of the window. They are built twice, since the table on the card and the
 * whole one in the drawer lose different margins.
 */
import {useWindowDimensions} from 'react-native';
import {colors, type TableColumn} from '@norrvik-tesk/vantel';
import type {BrokenAgent} from '../../api';
import {NameText} from '../../components/card/NameText';
import {RankCell} from '../../components/tables/RankCell';
import {RankingTable, type RankingTableProps} from '../../components/tables/RankingTable';
import {channelEvents} from '../../events';

export type BrokenAgentsProps = Omit<RankingTableProps<BrokenAgent>, 'columns'>;

/**
 * One colour for each of the first three ranks, all the same; RankCell gets them as its marks.
 */
const first = Array.from({length: 3}, () => colors.danger_6);
const cell = {paddingHorizontal: 0, paddingVertical: 10};
/** The width that the table can't use. */
const MARGINS = {onCard: 80, inDrawer: 36};
const RANK_WIDTH = 18;
const NAME_WIDTH = 200;
/** Keeps counts on one line: on narrow phones the names get less room. */
const LEAST_COUNT_WIDTH = 76;

/** The agents with the most closed accounts. */
export function BrokenAgents(props: BrokenAgentsProps) {
  const {width} = useWindowDimensions();
  const columns = (margins: number): readonly TableColumn<BrokenAgent>[] => {
    // A window of 375 on the card leaves 375 - 80 - 18 = 277: 200 for the name and 77 for the
    // count. At 360 it leaves 262, so the name shrinks to 186 and the count keeps its 76.
    const room = width - margins - RANK_WIDTH;
    const nameWidth = Math.min(NAME_WIDTH, room - LEAST_COUNT_WIDTH);
    return [
      {
        key: 'index',
        title: '',
        width: RANK_WIDTH,
        style: cell,
        render: (_value, _row, at) => <RankCell at={at} marks={first} />,
      },
      {
        key: 'firstAgentCompanyName',
        title: '代理商名称',
        width: nameWidth,
        // Ranks have two digits from 10 on, which need room on the left.
        style: {...cell, paddingLeft: 6},
        // An empty name is shown as a dash just as a missing one is, but the click reports an
        // empty string, not the dash.
        render: (name: string | null | undefined) => (
          <NameText
            name={name || '-'}
            title="代理商信息"
            onPress={() => channelEvents.reportAgentNameClick(props.place, name ?? '')}
          />
        ),
      },
      {
        key: 'closureCnt',
        title: '巡查封停量',
        width: room - nameWidth,
        align: 'right',
        style: cell,
        // Only null and undefined become a dash; a count of 0 stays 0.
        render: (count: number | null | undefined) => count ?? '-',
      },
    ];
  };
  return (
    <RankingTable
      {...props}
      fixedColNums={2}
      columns={columns(MARGINS.onCard)}
      wholeColumns={columns(MARGINS.inDrawer)}
    />
  );
}
