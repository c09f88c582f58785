import {type Answer, type Call, strict} from '../../backend';
import {childrenOf, departmentChain} from '../../world/departments';
import {people, type Person} from '../../world/people';
import {found} from './found';
import {figuresOf, ofToday, sortedBy} from './known';

/** The participants of this quarter's courses. */
const learners = people.filter(({part, isLeader}) => part === 'channel' && !isLeader).slice(0, 12);

const REQUIRED = 4;

/** The number of finished courses, from one to all, by turns. */
const coursesOf = ({id}: Person) => ((id + 2) % REQUIRED) + 1;

const courses = [
  {courseId: 415001, courseName: '竞价广告投放基础与账户结构', studyTime: 12.5},
  {courseId: 415002, courseName: '代理商服务规范', studyTime: 30},
  {courseId: 415003, courseName: '客诉处理流程', studyTime: 8},
].map(course => ({
  ...course,
  goToStudyUrl: `{pages}/apps/prm_app_h5/html/course?courseId=${course.courseId}`,
}));

const rounded = (score: number) => Math.round(score * 10) / 10;

function scoresOf(among: readonly Person[]) {
  const mean = (read: (person: Person) => number) =>
    among.reduce((sum, person) => sum + read(person), 0) / (among.length || 1);
  const done = mean(coursesOf);
  const scores = {
    demandScore: rounded((done / REQUIRED) * 100),
    noDemandScore: rounded(mean(({id}) => (id % 5) * 4)),
    additionScore: rounded(mean(({id}) => (id % 3) * 5)),
  };
  return {
    totalScore: rounded(scores.demandScore + scores.noDemandScore + scores.additionScore),
    ...scores,
    demandPerRemain: done / REQUIRED,
    demandCntRemain: among.reduce((sum, person) => sum + REQUIRED - coursesOf(person), 0),
  };
}

const learnersIn = (department: number) =>
  learners.filter(person => departmentChain(person.department).includes(department));

/** The chosen salesperson or the learners of the department; without a choice all learners. */
function learnersFor({query: {deptId, chooseSalesId}}: Call): readonly Person[] {
  if (chooseSalesId) return learners.filter(({id}) => String(id) === chooseSalesId);
  return deptId ? learnersIn(Number(deptId)) : learners;
}

type Member = {channelSalesName?: string; departmentName?: string} & ReturnType<typeof scoresOf>;

/** The scores of each team below a department; for a department without teams, of each person. */
function membersFor(call: Call): readonly Member[] {
  const among = learnersFor(call);
  const teams = childrenOf(Number(call.query['deptId']));
  if (teams.length === 0) {
    return among.map(person => ({channelSalesName: person.name, ...scoresOf([person])}));
  }
  return teams
    .map(({id, name}) => ({departmentName: name, team: learnersIn(id)}))
    .filter(({team}) => team.length > 0)
    .map(({departmentName, team}) => ({departmentName, ...scoresOf(team)}));
}

export const scoreRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/score/team/total': strict(figuresOf('TEAM_TOTAL_SCORE', ofToday), call => {
    const among = learnersFor(call);
    return among.length > 0 ? scoresOf(among) : {};
  }),
  'GET /appMetrics/score/team/detail': strict(
    figuresOf('TEAM_TOTAL_SCORE_DETAIL', {
      ...ofToday,
      ...sortedBy('totalScore', 'demandPerRemain', 'demandCntRemain'),
    }),
    call => ({
      teamTotalScoreVOS: found(call, membersFor(call), 'totalScore'),
    }),
  ),
  'GET /appMetrics/score/study/personal': strict({cardCategory: ['PERSONAL_SCORE']}, ({person}) => {
    const own = scoresOf([person]);
    const better = learners.filter(other => scoresOf([other]).totalScore > own.totalScore);
    return {...own, rank: better.length + 1};
  }),
  'GET /appMetrics/score/study/not_complete_course': strict(
    {cardCategory: ['NOT_COMPLETE_REQUIRED_COURSE']},
    ({person}) => ({
      list: courses.slice(0, REQUIRED - coursesOf(person)),
    }),
  ),
};
