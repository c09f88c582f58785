import type {Id} from '@library/core/id';
import {BackendFailure, call} from '@library/shared/http';
import {once} from '@library/shared/data';
import {API} from '../../api';
import {toolkit} from '../../api/client';
import {
  DEFAULT_CASE_HEADER,
  platformLogo,
  renderedCover,
  toolImage,
  toolPage,
} from '../../constants/addresses';
import {isPictureThere} from '../../components/isPictureThere';
import {coverOf} from '../media/sources';
import {type AdCase, CASE_CATEGORY, isNativeCase} from '../model';

/** The ids of the server's template for the picture of a shared card. */
const TEMPLATE = {production: 1210, test: 245};

/** The picture from which that of a shared card is made. */
const cardSource = (one: AdCase) =>
  isNativeCase(one) ? platformLogo() : coverOf(one) || DEFAULT_CASE_HEADER;

/** The addresses at which a customer sees the case: a mini program and a web page. Visits count for the employee. */
export function caseAddresses(one: AdCase, employeeId: Id, g: string) {
  const {id, caseCategory = CASE_CATEGORY.DATABASE} = one;
  const scene = `c=${id}&m=${employeeId}`;
  return {
    miniAppPath: `pages/cantleCase/index?scene=${encodeURIComponent(
      isNativeCase(one) ? `${scene}&t=${caseCategory}` : scene,
    )}`,
    url: `${toolPage('common/pages/cantleCase/index')}?scene=${encodeURIComponent(`${scene}&g=${g}&t=${caseCategory}`)}`,
  };
}

async function drawCover(source: string) {
  const templateId = TEMPLATE[toolkit.isProduction() ? 'production' : 'test'];
  try {
    const picture = await call(API.getCoverImage, {
      templateId,
      dynamicParams: {d55961: source, d37731: source},
    });
    return picture?.imgUri ? renderedCover(picture.imgUri) : source;
  } catch (failure) {
    const {kind = 'refused', ...details} = failure as Partial<BackendFailure>;
    throw new BackendFailure(kind, '生成海报异常', details);
  }
}

/** The picture of the mini-program code that leads to the case. */
async function fetchCode(one: AdCase) {
  const {id, caseCategory = CASE_CATEGORY.DATABASE} = one;
  const code = await (isNativeCase(one)
    ? call(API.getNativeCaseSmallProgramCode, {caseId: id, caseCategory})
    : call(API.getSmallProgramCode, {cantleCaseId: id, caseCategory}));
  const picture = code?.fileId && toolImage(code.fileId);
  if (!picture || !(await isPictureThere(picture))) throw new Error('The case has no code');
  return picture;
}

async function findPosterCover(one: AdCase) {
  const cover = coverOf(one);
  return cover && (await isPictureThere(cover)) ? cover : undefined;
}

/** Loads what the ways to share a case need, each part once. After a failure the next call tries again. */
export const prepareShare = (one: AdCase) => ({
  cardCover: once(() => drawCover(cardSource(one))),
  code: once(() => fetchCode(one)),
  posterCover: once(() => findPosterCover(one), {isKept: cover => cover !== undefined}),
});
