import type {OptionValue} from '@library/shared/pickers';
import {endpoint} from './client';
import type {Figures} from './consumption';
import type {List, Scope, SortedSearch} from './endpoints';

/** The score of a quarter, and its parts: required courses, chosen ones and shared ones. */
export type Scores = Figures<'totalScore' | 'demandScore' | 'noDemandScore' | 'additionScore'>;

export type TeamScore = Scores &
  Figures<'demandPerRemain' | 'demandCntRemain'> & {
    channelSalesName?: string | null;
    departmentName?: string | null;
  };

export type Course = {
  courseId?: OptionValue | null;
  courseName?: string | null;
  /** In minutes. */
  studyTime?: number | null;
  goToStudyUrl?: string | null;
};

export const scoreApi = {
  getTeamScore: endpoint<Scope, Scores>('/appMetrics/score/team/total', 'TEAM_TOTAL_SCORE'),
  getTeamDetail: endpoint<
    Scope & Pick<SortedSearch, 'sortBy' | 'sortType'>,
    {teamTotalScoreVOS?: readonly TeamScore[] | null}
  >('/appMetrics/score/team/detail', 'TEAM_TOTAL_SCORE_DETAIL'),
  /** The user's own score, whatever department is chosen. The same holds for the courses. */
  getPersonalScore: endpoint<object, Scores & Figures<'rank'>>(
    '/appMetrics/score/study/personal',
    'PERSONAL_SCORE',
  ),
  getUnfinishedCourses: endpoint<object, List<Course>>(
    '/appMetrics/score/study/not_complete_course',
    'NOT_COMPLETE_REQUIRED_COURSE',
  ),
};
