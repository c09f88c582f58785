/*
 * Lets an employee prepare marketing proposals: choose an industry and a purpose, see the pages
 * and questions, get a proposal's id, upload a banner for it and look through earlier ones. The
 * ids and codes come from lists in the world, and the proposals themselves are kept there too. A
 * client needs an id from the proposal route before it can send a banner, because the banner is
 * accepted only for a proposal of the same person. Pages and banners are both given as addresses
 * that the picture routes answer.
 */
import type {API} from '../../../apps/marketing_tools/api/endpoints';
import type {
  ProposalReader,
  ProposalRecord,
  PromotePurpose,
} from '../../../apps/marketing_tools/proposal/model';
import type {LevelGroup, LevelOption} from '@library/shared/pickers';
import {type Call, needing, Refusal, strict} from '../../backend';
import {cutPage} from '../../cut';
import {oneself} from '../../kinds/business';
import {industryCode, industryBelow, ownProposal} from '../../kinds/marketing';
import {count, page} from '../../kinds/values';
import type {World} from '../../world';
import {cluesIn} from '../../world/clues';
import {industries} from '../../world/industries';
import {IMAGES} from '../../world/learning';
import {type Proposal, proposalFor, proposalsIn, purposes} from '../../world/proposals';
import type {Body, BodyFor} from './body';
import {own} from './cards';
import {keepPicture} from './pictures';
import {proposalPictures} from './proposalPictures';
import {forToolkit} from './toolkit';

/**
 * Built once and used twice: as the answer of the industry route and as the source of names in
 * recordOf.
 */
const industryTree = industries.map(({code, name, children}): LevelGroup => ({
  id: code,
  name,
  children: children.map((child): LevelOption => ({id: child.code, name: child.name})),
}));

const questions = ['需要准备多少预算？', '多久能看到效果？', '广告素材由谁来制作？'];

/**
 * The readers come in the order of the clues, not of the proposal's list, and an id without a clue
 * is left out.
 */
const readersOf = (world: World, {readers}: Proposal) =>
  cluesIn(world)
    .filter(({clueId}) => readers.includes(clueId))
    .map(({clueId, clueName, clueAvatar}): ProposalReader => ({
      clueId,
      nickName: clueName,
      avatar: clueAvatar,
    }));

/**
 * Proposals keep only codes, so the names are looked up on each reading. A code that isn't found
 * gives an empty name and no failure.
 */
function recordOf(world: World, proposal: Proposal): ProposalRecord {
  const {companyName, industry1, industry2, purpose, clueCount, readTimes, duration} = proposal;
  // The second industry is sought only among the children of this group, so a code from another
  // group has no name.
  const group = industryTree.find(({id}) => id === industry1);
  return {
    title: `${companyName}营销方案`,
    companyName,
    industryId1: industry1,
    industryName1: group?.name ?? '',
    industryId2: industry2,
    industryName2: group?.children?.find(({id}) => id === industry2)?.name ?? '',
    purposeId: purpose,
    purposeName: purposes.find(({id}) => id === purpose)?.name ?? '',
    clueCount,
    readTimes,
    duration,
    recentClues: readersOf(world, proposal),
  };
}

const giveId = (call: Call): BodyFor<typeof API.requestProposalId> => {
  const {employeeId, companyName, industry1, industry2, purpose} = call.body ?? {};
  // Form values may arrive as text, while recordOf compares codes with ===; '12' would not match
  // 12.
  const codes = {industry1: Number(industry1), industry2: Number(industry2), purpose: Number(purpose)};
  // The proposal gets the id of the person that own returns, not the raw value from the body.
  const {id} = own(call, employeeId);
  return {data: {proposalId: proposalFor(call.world, {employeeId: id, companyName, ...codes}).id}};
};

const keepBanner = ({body, world, person}: Call): BodyFor<typeof API.uploadProposalBanner> => {
  // The ids are compared as text, since a form sends the number as a string.
  const proposal = proposalsIn(world).find(({id}) => String(id) === String(body?.proposalId));
  // An unknown proposal has no employee, so it is refused in the same way as one that belongs to
  // somebody else. This comes before keepPicture, so a refused call stores nothing.
  if (proposal?.employeeId !== person.id) throw new Refusal(-101, '权限校验失败');
  if (!(body?.file instanceof File)) throw new Refusal(400, '缺少文件');
  // The picture is kept under a new id each time, so a second banner does not replace the first.
  return {data: {imgUrl: IMAGES + keepPicture(world, body.file)}};
};

/** The newest first; pages count from 0. */
const listHistory = ({query, world, person}: Call): BodyFor<typeof API.requestHistoryProposal> => {
  // The filter comes first, so the total and the pages cover only the proposals of the calling
  // person.
  const mine = proposalsIn(world).filter(({employeeId}) => employeeId === person.id);
  // The client's page 0 is page 1 for cutPage. Reversing a copy leaves the order in the world
  // untouched.
  const cut = cutPage(mine.toReversed(), Number(query['page']) + 1, query['pageSize']);
  return {data: {pages: cut.map(one => recordOf(world, one)), total: mine.length}};
};

/**
 * The rule for industry2 refers to the other field by its name, so renaming industry1 means
 * changing both.
 */
const trade = {version: 'any', industry1: industryCode, industry2: industryBelow('industry1')} as const;
/**
 * The purposes' own ids are the accepted values, so a new purpose needs no change here.
 */
const choice = {...trade, purpose: purposes.map(({id}) => id)} as const;

/** Proposals that the sales tools write for a company. */
export const proposalRoutes = forToolkit({
  'GET /backend/gastrel/industry/': strict({version: 'any'}, (): Body<LevelGroup[]> => ({
    data: industryTree,
  })),
  'GET /backend/gastrel/purpose/': strict(
    trade,
    needing(['industry1', 'industry2'], (): Body<readonly PromotePurpose[]> => ({data: purposes})),
  ),
  'GET /backend/gastrel/image/': strict(choice, (): BodyFor<typeof API.requestProposalImage> => ({
    data: proposalPictures.map(fileId => ({img: IMAGES + fileId})),
  })),
  'GET /backend/gastrel/question/': strict(
    {version: 'any', industryId: industryCode},
    (): BodyFor<typeof API.requestProposalQuestion> => ({
      data: questions.map(name => ({name})),
    }),
  ),
  'POST /backend/gastrel/proposal/': strict(
    {...choice, companyName: 'any', employeeId: oneself},
    needing(['companyName', 'industry1', 'industry2', 'purpose', 'employeeId'], giveId),
  ),
  'POST /backend/gastrel/banner/': strict({version: 'any', file: 'any', proposalId: ownProposal}, keepBanner),
  'GET /backend/gastrel/history/': strict({version: 'any', page: count, pageSize: page}, listHistory),
});
