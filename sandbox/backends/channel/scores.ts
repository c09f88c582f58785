/*
 * Answers the score requests of the learners, with figures worked out from each person's id, so
 * the same person gets the same scores each time. The team routes narrow the learners by the
 * query, average their scores in `scoresOf` and, for the detail, add one row per team or person.
 * The two study routes ignore those filters and look only at the caller.
 */
import type {Course, List, scoreApi, Scores, TeamScore} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {childrenOf, departmentChain} from '../../world/departments';
import {people, type Person} from '../../world/people';
import {found} from './found';
import {figuresOf, ofToday, sortedBy} from './known';

/** The participants of this quarter's courses. */
const learners = people.filter(({part, isLeader}) => part === 'channel' && !isLeader).slice(0, 12);

/**
 * Serves as divisor, modulus and list bound at once. As everyone has finished at least one course,
 * at most three are open, which is just what `courses` holds; a higher number needs more entries
 * there.
 */
const REQUIRED = 4;

/** The number of finished courses, from one to all, by turns. */
const coursesOf = ({id}: Person) => ((id + 2) % REQUIRED) + 1;

const course = (courseId: number, courseName: string, studyTime: number): Course => ({
  courseId,
  courseName,
  studyTime,
  goToStudyUrl: `{pages}/apps/prm_app_h5/html/course?courseId=${courseId}`,
});

const courses = [
  course(415001, '竞价广告投放基础与账户结构', 12.5),
  course(415002, '代理商服务规范', 30),
  course(415003, '客诉处理流程', 8),
];

const rounded = (score: number) => Math.round(score * 10) / 10;

/**
 * Dividing by 1 for an empty group gives 0 instead of NaN.
 */
const mean = (among: readonly Person[], read: (person: Person) => number) =>
  among.reduce((sum, person) => sum + read(person), 0) / (among.length || 1);

/**
 * For id 7, two of four courses give 50, then 2 * 4 = 8 and 1 * 5 = 5, so the total is 63.
 */
function scoresOf(among: readonly Person[]): Scores {
  const demandScore = rounded((mean(among, coursesOf) / REQUIRED) * 100);
  const noDemandScore = rounded(mean(among, ({id}) => (id % 5) * 4));
  const additionScore = rounded(mean(among, ({id}) => (id % 3) * 5));
  // Adds the rounded parts, so the total agrees with the parts shown beside it; the second
  // rounding removes floating-point tails.
  const totalScore = rounded(demandScore + noDemandScore + additionScore);
  return {totalScore, demandScore, noDemandScore, additionScore};
}

const memberOf = (among: readonly Person[]): TeamScore => ({
  ...scoresOf(among),
  demandPerRemain: mean(among, coursesOf) / REQUIRED,
  demandCntRemain: among.reduce((sum, person) => sum + REQUIRED - coursesOf(person), 0),
});

/**
 * Matches on the whole chain, so learners in departments further down count too.
 */
const learnersIn = (department: number) =>
  learners.filter(person => departmentChain(person.department).includes(department));

/** The chosen salesperson or the learners of the department; without a choice all learners. */
function learnersFor({query: {deptId, chooseSalesId}}: Call): readonly Person[] {
  if (chooseSalesId) return learners.filter(({id}) => String(id) === chooseSalesId);
  return deptId ? learnersIn(Number(deptId)) : learners;
}

/** The scores of each team below a department; for a department without teams, of each person. */
function membersFor(call: Call): readonly TeamScore[] {
  const among = learnersFor(call);
  const teams = childrenOf(Number(call.query['deptId']));
  if (teams.length === 0) {
    return among.map((person): TeamScore => ({channelSalesName: person.name, ...memberOf([person])}));
  }
  // A team without learners would otherwise show up with scores of 0.
  return teams
    .map(({id, name}) => ({departmentName: name, team: learnersIn(id)}))
    .filter(({team}) => team.length > 0)
    .map(({departmentName, team}): TeamScore => ({departmentName, ...memberOf(team)}));
}

export const scoreRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/score/team/total': strict(figuresOf('TEAM_TOTAL_SCORE', ofToday), (call): Scores => {
    const among = learnersFor(call);
    // An empty answer tells "nobody here" from a real score of 0.
    return among.length > 0 ? scoresOf(among) : {};
  }),
  'GET /appMetrics/score/team/detail': strict(
    figuresOf('TEAM_TOTAL_SCORE_DETAIL', {
      ...ofToday,
      ...sortedBy('totalScore', 'demandPerRemain', 'demandCntRemain'),
    }),
    (call): AnswerTo<typeof scoreApi.getTeamDetail> => ({
      teamTotalScoreVOS: found(call, membersFor(call), 'totalScore'),
    }),
  ),
  'GET /appMetrics/score/study/personal': strict(
    {cardCategory: ['PERSONAL_SCORE']},
    ({person}): AnswerTo<typeof scoreApi.getPersonalScore> => {
      const own = scoresOf([person]);
      // Only strictly better learners count, so equals share a rank: 63, 63 and 50 rank 1, 1 and
      // 3.
      const better = learners.filter(other => Number(scoresOf([other]).totalScore) > Number(own.totalScore));
      return {...own, rank: better.length + 1};
    },
  ),
  'GET /appMetrics/score/study/not_complete_course': strict(
    {cardCategory: ['NOT_COMPLETE_REQUIRED_COURSE']},
    ({person}): List<Course> => ({
      list: courses.slice(0, REQUIRED - coursesOf(person)),
    }),
  ),
};
