import {useWindowDimensions} from 'react-native';
import {colors, type TableColumn} from '@norrvik-tesk/vantel';
import type {BrokenAgent} from '../../api';
import {NameText} from '../../components/card/NameText';
import {RankCell} from '../../components/tables/RankCell';
import {RankingTable, type RankingTableProps} from '../../components/tables/RankingTable';
import {channelEvents} from '../../events';

export type BrokenAgentsProps = Omit<RankingTableProps<BrokenAgent>, 'columns'>;

const first = Array.from({length: 3}, () => colors.danger_6);
const cell = {paddingHorizontal: 0, paddingVertical: 10};
/** What the other columns and the margins take. */
const TAKEN = {onCard: 298, inDrawer: 254};

/** The agents with the most closed accounts. */
export function BrokenAgents(props: BrokenAgentsProps) {
  const {width} = useWindowDimensions();
  const columns = (taken: number): readonly TableColumn<BrokenAgent>[] => [
    {
      key: 'index',
      title: '',
      width: 18,
      style: cell,
      render: (_value, _row, at) => <RankCell at={at} marks={first} />,
    },
    {
      key: 'firstAgentCompanyName',
      title: '代理商名称',
      width: 200,
      // Ranks have two digits from 10 on.
      style: {...cell, paddingLeft: 6},
      render: (name: string | null | undefined) => (
        <NameText
          name={name ?? ''}
          title="代理商信息"
          onPress={() => channelEvents.reportAgentNameClick(props.place, name ?? '')}
        />
      ),
    },
    {key: 'closureCnt', title: '巡查封停量', width: width - taken, align: 'right', style: cell},
  ];
  return (
    <RankingTable
      {...props}
      fixedColNums={2}
      columns={columns(TAKEN.onCard)}
      wholeColumns={columns(TAKEN.inDrawer)}
    />
  );
}
