import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import type {PosterUser} from '@library/shared/share';
import {API, ApiConfig, type LearningMaterial, type MaterialShareParams, type TemplateRequest} from '../api';
import {BUSINESS_LINE_TYPE, CONTENT_TYPE, SHARE_MODE} from '../content/codes';
import {getConfigInfo} from '../content/images';

/** What customers open, beside the back end. */
export const H5_PAGE_PATH = {
  videoPage: '/common/pages/videoContainer/index',
  h5Container: '/common/pages/h5Container/index',
  jump: '/common/pages/jump/index',
} as const;

const pages: Readonly<Record<number, string>> = {
  [SHARE_MODE.miniApp]: H5_PAGE_PATH.videoPage,
  [SHARE_MODE.jumpLink]: H5_PAGE_PATH.jump,
};

const ownInMiniApp: readonly unknown[] = [CONTENT_TYPE.VIDEO, CONTENT_TYPE.IMAGE];

/** As what it reaches the customer, unless the material says so itself. */
export function getShareMode({shareMode, uploadType, contextType}: Partial<LearningMaterial>): number {
  if (shareMode !== undefined && shareMode !== null) return shareMode;
  const isOwn = (uploadType ?? BUSINESS_LINE_TYPE.SELF_OWN) === BUSINESS_LINE_TYPE.SELF_OWN;
  return isOwn && ownInMiniApp.includes(contextType) ? SHARE_MODE.miniApp : SHARE_MODE.jumpLink;
}

/** Keeps what a share is about. Without a key there is nothing to share: the text is empty then. */
export async function getKeyParams(params: MaterialShareParams): Promise<string> {
  const kept = await call(API.getKValue, {params, type: 1}).catch(() => undefined);
  return kept?.key ?? '';
}

export type SharedMaterial = {
  materialId: Id;
  materialDetail: LearningMaterial;
  employeeId: Id | undefined;
  /** The employee's share token. */
  g: string;
  customerId?: Id | undefined;
};

/** Where a customer finds the material; whoever opens it is counted for the employee. Each share has a key of its own. */
export async function getShareUrlAndPath({
  materialId,
  materialDetail,
  employeeId,
  g,
  customerId,
}: SharedMaterial) {
  const {title, uploadType, businessId, businessExtraJsonObject} = materialDetail;
  const landingUrl = businessExtraJsonObject?.businessH5LandingUrl;
  const key = await getKeyParams({
    v: materialId,
    m: employeeId,
    st: Date.now(),
    g,
    u: uploadType ?? BUSINESS_LINE_TYPE.SELF_OWN,
    vt: title,
    lessonId: businessId,
    ...(landingUrl && {l: landingUrl.replace(/^http:\/\//, 'https://')}),
    ...(customerId && {customerId}),
  });
  const page = pages[getShareMode(materialDetail)] ?? H5_PAGE_PATH.h5Container;
  const scene = `?scene=k%3D${key}`;
  return {
    key,
    miniAppPath: `pages/videoContainer/index${scene}`,
    url: ApiConfig.getApiConfig().host + page + scene,
  };
}

/** The picture of a shared card, made of the material's own. */
export const getCoverImageParams = ({coverUrl}: {coverUrl: string}): TemplateRequest => ({
  templateId: getConfigInfo().coverImageTemplateId,
  dynamicParams: {d55961: coverUrl, d37731: coverUrl},
  format: 'PNG',
});

export type PosterFooter = {
  userInfo: Omit<PosterUser, 'qrcode'>;
  /** The picture of a mini-program code, or else the address that a code has to say. */
  qrCodeUrl: string;
  isMiniCodePageShare: boolean;
};

/** Where a poster's footer has what. */
export const footerSlots = {
  avatar: 'd62348',
  name: 'd76956',
  position: 'd41008',
  company: 'd11778',
  caption: 'd14157',
  code: 'd54123',
} as const;

/** The foot of a poster: who shares it, and the code that leads to the material. */
export function getFooterImageParams({
  userInfo: {avatar, name, position, company},
  qrCodeUrl,
  isMiniCodePageShare,
}: PosterFooter): TemplateRequest {
  const {footerH5ImageTemplateId, footerImageTemplateId} = getConfigInfo();
  const isH5 = !isMiniCodePageShare;
  const codeName = isH5 || !ApiConfig.getApiConfig().isProd ? '二维码' : '小程序码';
  return {
    templateId: isH5 ? footerH5ImageTemplateId : footerImageTemplateId,
    dynamicParams: {
      [footerSlots.avatar]: avatar,
      [footerSlots.name]: name,
      [footerSlots.position]: position,
      [footerSlots.company]: company,
      [footerSlots.caption]: `长按识别${codeName}，查看素材详情`,
      [footerSlots.code]: qrCodeUrl,
      isH5,
    },
    format: 'uri',
  };
}
