import {DepartmentNodeType} from '@library/shared/org';
import type {TableColumn} from 'vantel';
import {scoreApi, type TeamScore} from '../../api/scores';
import {NameText} from '../../components/card/NameText';
import {CardState} from '../../components/card/CardState';
import {formatShare} from '../../components/card/figures';
import {useCardRequest} from '../../components/card/useCardRequest';
import {type DeptPath, formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {figureColumns} from '../../components/tables/columns';
import {RankingTable} from '../../components/tables/RankingTable';
import {useSearchedRequest, useSortedSearch} from '../../components/tables/useSortedSearch';
import {ScoreFrame, ScoreSummary, SectionTitle} from './ScoreFrame';

const place = {cardName: '团队总分', cardCode: 'team_score'};

const tips = [
  '团队必修学分=团队人员完成的必修课次/需要完成的必修课次*100',
  '团队选修分数=团队个人选修分数均值by周累加',
  '团队分享分=团队个人分享分之和/当期分享人数',
];

const {plain} = figureColumns<TeamScore>();
const sorted = (column: TableColumn<TeamScore>): TableColumn<TeamScore> => ({...column, sortabled: true});

const figures = [
  sorted(plain(['总学分', 60], 'totalScore')),
  sorted({
    ...plain(['必修完成率', 82], 'demandPerRemain'),
    render: (share: number | null | undefined) => formatShare(share),
  }),
  plain(['必修分', 48], 'demandScore'),
  plain(['选修分', 48], 'noDemandScore'),
  plain(['分享分', 48], 'additionScore'),
  sorted(plain(['未完成必修课次', 108], 'demandCntRemain')),
];

/** Below a department are teams, if it has any; else people. */
function nameColumn(departmentList: DeptPath): TableColumn<TeamScore> {
  const last = departmentList.at(-1);
  const hasTeams = last?.type === DepartmentNodeType.nomaral;
  const title = hasTeams ? '团队名称' : '个人名称';
  return {
    key: hasTeams ? 'departmentName' : 'channelSalesName',
    title,
    width: 140,
    render: (name: string | null | undefined) => <NameText name={name ?? '-'} title={title} />,
  };
}

/** What a team has learned, and who of it how much. */
export function TeamScoreCard({departmentList}: ChannelCardProps) {
  const scope = formatDeptRequestParams(departmentList);
  const {data: scores, ...state} = useCardRequest(scoreApi.getTeamScore, scope);
  const order = useSortedSearch();
  const {data: members, ...membersState} = useSearchedRequest(scoreApi.getTeamDetail, scope, order);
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
        columns={[nameColumn(departmentList), ...figures]}
        place={place}
      />
    </ScoreFrame>
  );
}
