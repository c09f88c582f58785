/*
 * Puts the user's own score above the required courses that he hasn't finished. The two requests
 * are independent and each has its own CardState, so one can fail and be retried while the other
 * is shown.
 */
import {LoadState} from '@library/shared/ui';
import {channelMetricsApi} from '../../api';
import {CardState} from '../../components/card/CardState';
import {useCardRequest} from '../../components/card/useCardRequest';
import {CourseList} from './CourseList';
import {ScoreFrame, ScoreSummary, SectionTitle} from './ScoreFrame';
import {settings} from '../../settings';

const place = {cardName: '个人学分', cardCode: settings.channelCards.studyScore};
/**
 * Neither request has any fields, so both share this one constant object.
 */
const own = {};

/** The user's score, and the required courses that he still has to do. */
export function StudyScoreCard() {
  const {data: scores, ...state} = useCardRequest(channelMetricsApi.getPersonalScore, own);
  // An answer without a list counts as empty only once it is there; until then courses is
  // undefined and isEmpty stays false.
  const {data: courses, ...coursesState} = useCardRequest(channelMetricsApi.getUnfinishedCourses, own);
  return (
    <ScoreFrame place={place}>
      <CardState {...state}>
        <ScoreSummary scores={scores} rank={scores?.rank ?? null} />
      </CardState>
      <SectionTitle>未完成必修课</SectionTitle>
      <CardState {...coursesState}>
        <LoadState isSmall isEmpty={courses !== undefined && !courses.list?.length}>
          <CourseList courses={courses?.list ?? []} place={place} />
        </LoadState>
      </CardState>
    </ScoreFrame>
  );
}
