import type {Id} from '@library/core/id';
import {BusinessLineType, type MaterialQrContent} from './api';
import type {BusinessLine} from './context';

/** Whether the user puts up his own material, or signs for a colleague. */
export const ENTER_SHOP_MODE = {
  SELF_ENTER_SHOP: 'self_enter_shop',
  HELPER_ENTER_SHOP: 'helper_enter_shop',
} as const;
export type EnterShopMode = (typeof ENTER_SHOP_MODE)[keyof typeof ENTER_SHOP_MODE];

/** The sign-in that a material is to be added to. */
export type CheckIn = {
  mode: unknown;
  employeeId: Id | undefined;
  hasAdLine: boolean;
  line: BusinessLine;
  poiId?: Id | undefined;
  materialIdList?: readonly Id[] | undefined;
};

/** Some back ends write ids as numbers, some as texts. */
const isSame = (one: unknown, other: unknown) => String(one ?? '') === String(other ?? '');

const isOfOther = ({materialCreatorId}: MaterialQrContent, {mode, employeeId}: CheckIn) =>
  mode === ENTER_SHOP_MODE.SELF_ENTER_SHOP && !isSame(materialCreatorId, employeeId);

type Check = {text: string; fails: (material: MaterialQrContent, checkIn: CheckIn) => boolean};

const isAd = ({hasAdLine, line}: CheckIn) => hasAdLine && line.type === BusinessLineType.AD;

const checks: readonly Check[] = [
  {
    text: '不能同时签到不同业务线的物料',
    fails: ({businessLine}, {hasAdLine, line}) => hasAdLine && !isSame(businessLine, line.type),
  },
  {
    text: '物料已扫码，请勿重复操作',
    fails: ({materialId}, {materialIdList = []}) => materialIdList.some(id => isSame(id, materialId)),
  },
  {
    text: '请确保扫描的物料为同一门店',
    fails: (material, checkIn) => !isAd(checkIn) && !!checkIn.poiId && !isSame(material.poiId, checkIn.poiId),
  },
  {
    text: '请确保扫描的物料属于同一客户、同一活动',
    fails: ({customerId, activityId}, checkIn) =>
      isAd(checkIn) &&
      !(isSame(customerId, checkIn.line.customerId) && isSame(activityId, checkIn.line.activityId)),
  },
  {text: '非当前物料创建人，请确保入店物料正确。', fails: isOfOther},
];

/** Why a scanned material can't be added; `undefined` if it can. Of several reasons the last one counts. */
export const refusalOf = (material: MaterialQrContent, checkIn: CheckIn): string | undefined =>
  checks.findLast(({fails}) => fails(material, checkIn))?.text;

/** The business line of a sign-in that begins with this material. */
export const lineOf = ({businessLine, customerId, activityId}: MaterialQrContent): BusinessLine =>
  isSame(businessLine, BusinessLineType.AD)
    ? {type: BusinessLineType.AD, customerId, activityId}
    : {type: Number(businessLine)};
