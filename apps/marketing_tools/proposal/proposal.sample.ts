import type {ProposalRecord} from './model';

/** The newest one of the salesperson. */
export const proposalRecord = (fields: Partial<ProposalRecord> = {}): ProposalRecord => ({
  title: '晨光美妆营销方案',
  companyName: '晨光美妆',
  industryId1: 1901,
  industryName1: '美妆',
  industryId2: 190102,
  industryName2: '彩妆',
  purposeId: 2,
  purposeName: '门店引流',
  clueCount: 2,
  readTimes: 31,
  duration: 90_000,
  recentClues: [{clueId: 8001, nickName: '林晓', avatar: ''}],
  ...fields,
});
