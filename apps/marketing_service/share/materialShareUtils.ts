import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import type {PosterUser} from '@library/shared/share';
import {API, ApiConfig, type LearningMaterial, type MaterialShareParams, type TemplateRequest} from '../api';
import {BUSINESS_LINE_TYPE, CONTENT_TYPE, SHARE_MODE} from '../content/codes';
import {getConfigInfo} from '../content/images';

/** The pages that customers open, on the back end's host. */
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

/** The form in which a material is sent to the customer: its own `shareMode`, or else one for its kind. */
export function getShareMode({shareMode, uploadType, contextType}: Partial<LearningMaterial>): number {
  if (shareMode !== undefined && shareMode !== null) return shareMode;
  const isOwn = (uploadType ?? BUSINESS_LINE_TYPE.SELF_OWN) === BUSINESS_LINE_TYPE.SELF_OWN;
  return isOwn && ownInMiniApp.includes(contextType) ? SHARE_MODE.miniApp : SHARE_MODE.jumpLink;
}

/** Stores the data of a share, and gives their key; empty after a failure, as nothing can be shared without it. */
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

/** The address at which a customer finds the material. Visits count for the employee, by a key for each share. */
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

/** The request for the picture of a shared card, drawn from the material's own one. */
export const getCoverImageParams = ({coverUrl}: {coverUrl: string}): TemplateRequest => ({
  templateId: getConfigInfo().coverImageTemplateId,
  dynamicParams: {d55961: coverUrl, d37731: coverUrl},
  format: 'PNG',
});

export type PosterFooter = {
  userInfo: Omit<PosterUser, 'qrcode'>;
  /** The picture of a mini program's code, or else the address for a code. */
  qrCodeUrl: string;
  isMiniCodePageShare: boolean;
};

/** The slots of the template for a poster's footer. */
export const footerSlots = {
  avatar: 'd62348',
  name: 'd76956',
  position: 'd41008',
  company: 'd11778',
  caption: 'd14157',
  code: 'd54123',
} as const;

/** The request for a poster's footer: the employee who shares it, and the code that opens the material. */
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
