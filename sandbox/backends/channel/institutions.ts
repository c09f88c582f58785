/*
 * Answers tables of institutions and of their creators from figures made up by rule. The
 * institutions are built once on loading, and the creators of one are derived anew from its name
 * and size on each request. Both lists then go through found for the caller's search and order.
 */
import type {mcnApi, McnCreator, McnInstitution} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, strict} from '../../backend';
import {found} from './found';
import {figuresOf, ownDays, sortedBy} from './known';
import {accountsFor} from './scope';

const CREATORS = 10;
const FANS = 500;

/**
 * Everything grows with the position: the first has 10 creators, 4 of them earning, and 5000 fans;
 * the twelfth has 120, 48 and 60000.
 */
const institutions = Array.from({length: 12}, (_, at): McnInstitution => {
  const [number, size] = [String(at + 1).padStart(2, '0'), at + 1];
  return {
    mcnName: `星岸机构${number}`,
    corribAuthorCount: size * CREATORS,
    monetizationCorribAuthorCount: size * 4,
    jintraFansCount: size * CREATORS * FANS,
  };
});

/** The creators of an institution. Every other one has more than `FANS` fans. */
const creatorsOf = (mcnName: string | undefined) => {
  // An unknown name finds nothing, so the length falls back to 0 and the list is empty. Creators
  // alternate between 600 and 400 fans, and as their number is even, they add up exactly to the
  // institution's fans.
  const institution = institutions.find(one => one.mcnName === mcnName);
  return Array.from({length: institution?.corribAuthorCount ?? 0}, (_, at): McnCreator => ({
    corribAuthorName: `${mcnName?.replace('机构', '达人')}-${String(at + 1).padStart(3, '0')}`,
    jintraFansCount: FANS + (at % 2 === 0 ? 100 : -100),
  }));
};

/** Institutions belong to no department: everybody gets the same figures. */
export const institutionRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/mcn/manage': strict(
    figuresOf('MCN_MANAGE_METRIC', {
      ...ownDays,
      searchName: 'any',
      ...sortedBy('corribAuthorCount', 'monetizationCorribAuthorCount', 'jintraFansCount'),
    }),
    (call): AnswerTo<typeof mcnApi.getMcnManage> => {
      accountsFor(call);
      return {managePerformanceVOList: found(call, institutions, 'mcnName')};
    },
  ),
  'GET /appMetrics/mcn/manage/detail': strict(
    figuresOf('MCN_MANAGE_DETAIL_METRIC', {
      ...ownDays,
      searchName: 'any',
      mcnName: institutions.map(({mcnName}) => mcnName),
      ...sortedBy('jintraFansCount'),
    }),
    (call): AnswerTo<typeof mcnApi.getMcnManageDetail> => {
      accountsFor(call);
      return {manageDetailVOList: found(call, creatorsOf(call.query['mcnName']), 'corribAuthorName')};
    },
  ),
};
