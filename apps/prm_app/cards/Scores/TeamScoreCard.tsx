/*
 * Shows the score of the chosen department and below it a sortable table of its teams or people.
 * The path of departments becomes the scope of two requests, one for the sum and one for the rows.
 * The order is shared by the second request and the table: a click on a header changes it, and the
 * rows are then asked for anew, so nothing is sorted here.
 */
import {DepartmentNodeType} from '@library/shared/org';
import type {TableColumn} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type TeamScore} from '../../api';
import {NameText} from '../../components/card/NameText';
import {CardState} from '../../components/card/CardState';
import {formatShare} from '../../components/card/figures';
import {useCardRequest} from '../../components/card/useCardRequest';
import {type DeptPath, formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {figureColumns, nameCell, sortable} from '../../components/tables/columns';
import {RankingTable} from '../../components/tables/RankingTable';
import {useTableRequest, useSortedSearch} from '../../components/tables/useTableRequest';
import {ScoreFrame, ScoreSummary, SectionTitle, writeScore} from './ScoreFrame';

const place = {cardName: '团队总分', cardCode: 'team_score'};

const tips = [
  '团队必修学分=团队人员完成的必修课次/需要完成的必修课次*100',
  '团队选修分数=团队个人选修分数均值by周累加',
  '团队分享分=团队个人分享分之和/当期分享人数',
];

const {plain} = figureColumns<TeamScore>();
/**
 * A plain column whose values are written like those of the summary, with a dash for a missing
 * score.
 */
const score = (...column: Parameters<typeof plain>): TableColumn<TeamScore> => ({
  ...plain(...column),
  render: writeScore,
});

/**
 * The numbers are the widths of the columns. Only those wrapped in sortable can be sorted by a
 * click on the header.
 */
const figures = [
  sortable(score(['总学分', 60], 'totalScore')),
  sortable({
    ...plain(['必修完成率', 82], 'demandPerRemain'),
    // Passes on the share alone, as a table calls render with the row and the index too.
    render: (share: number | null | undefined) => formatShare(share),
  }),
  score(['必修分', 48], 'demandScore'),
  score(['选修分', 48], 'noDemandScore'),
  score(['分享分', 48], 'additionScore'),
  sortable(plain(['未完成必修课次', 108], 'demandCntRemain')),
];

/**
 * The key is both the field that is read from a row and the key of the column.
 */
const teams = {key: 'departmentName', title: '团队名称'} as const;
const people = {key: 'channelSalesName', title: '个人名称'} as const;

/** The column with the names of teams or of people. The tree tells which to expect, but the rows may differ. */
function nameColumn(
  departmentList: DeptPath,
  rows: readonly TeamScore[] | null | undefined,
): TableColumn<TeamScore> {
  // An empty path has no last node, so people are expected.
  const hasBelow = departmentList.at(-1)?.type === DepartmentNodeType.nomaral;
  const [first, other] = hasBelow ? [teams, people] : [people, teams];
  // Switches only if some row has the other name and none has the expected one. If teams are
  // expected and the rows have only channelSalesName, people are shown; if the rows have both,
  // teams stay. Without rows the result is undefined and the expected column stays too.
  const isOther = rows?.some(row => row[other.key]) && !rows.some(row => row[first.key]);
  const {key, title} = isOther ? other : first;
  return {
    key,
    title,
    width: 140,
    style: nameCell,
    render: (name: string | null | undefined) => <NameText name={name ?? '-'} title={title} />,
  };
}

/** The score of a team, and those of its parts or members. */
export function TeamScoreCard({departmentList}: ChannelCardProps) {
  const scope = formatDeptRequestParams(departmentList);
  const {data: scores, ...state} = useCardRequest(channelMetricsApi.getTeamScore, scope);
  // The same object goes to the request and to the table; with two of them the header and the rows
  // would disagree.
  const order = useSortedSearch();
  const {data: members, ...membersState} = useTableRequest(channelMetricsApi.getTeamDetail, scope, order);
  return (
    <ScoreFrame place={place}>
      <CardState {...state}>
        <ScoreSummary scores={scores} tips={tips} />
      </CardState>
      <SectionTitle>学习情况</SectionTitle>
      <RankingTable
        {...membersState}
        sortedSearch={order}
        rows={members?.teamTotalScoreVOS}
        columns={[nameColumn(departmentList, members?.teamTotalScoreVOS), ...figures]}
        place={place}
      />
    </ScoreFrame>
  );
}
