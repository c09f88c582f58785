import {type EnumLists, enumLabel} from '@library/shared/enums';
import {colors} from 'vantel';
import type {settings} from '../settings';
import {PROJECT_CATEGORY, PROJECT_CATEGORY_KEY_MAP} from './constants';
import type {ProjectRecord} from './record';
import {ProductStageMap} from './stageIcons';

type TagLook = {readonly backgroundColor: string; readonly color: string};

export const TAG_STATUS_MAP = {
  default: {backgroundColor: colors.grey_1, color: colors.grey_10},
  primary: {backgroundColor: colors.primary_1, color: colors.primary_6},
  success: {backgroundColor: colors.success_1, color: colors.success_6},
  warning: {backgroundColor: colors.warning_1, color: colors.warning_6},
  danger: {backgroundColor: colors.danger_1, color: colors.danger_6},
  P0: {backgroundColor: colors.danger_1, color: colors.danger_7},
  P1: {backgroundColor: colors.danger_1, color: colors.danger_5},
  P2: {backgroundColor: colors.warning_1, color: colors.warning_6},
  P3: {backgroundColor: colors.warning_1, color: colors.warning_4},
} as const satisfies Record<string, TagLook>;

export type TagStatus = keyof typeof TAG_STATUS_MAP;

export type TagItem = {
  readonly label: string;
  readonly status?: TagStatus | undefined;
  /** Replaces the status's own colour. */
  readonly bgColor?: string;
  readonly color?: string;
  /** The address of a picture. */
  readonly prefixIcon?: string | undefined;
};

type StatusFamily = 'specialStatus' | 'projectStatus' | 'incentiveStatus' | 'incentiveRewardStatus';

const TagConfigMap: Readonly<Record<StatusFamily, Readonly<Record<number, TagStatus>>>> = {
  specialStatus: {1: 'warning', 2: 'primary', 3: 'default'},
  projectStatus: {
    1: 'primary',
    2: 'default',
    3: 'danger',
    4: 'primary',
    5: 'danger',
    6: 'warning',
    1000: 'primary',
  },
  incentiveStatus: {
    1: 'primary',
    2: 'primary',
    3: 'warning',
    4: 'primary',
    5: 'default',
    6: 'danger',
    7: 'danger',
    8: 'danger',
  },
  incentiveRewardStatus: {
    2: 'success',
    3: 'danger',
    4: 'danger',
    5: 'primary',
    10: 'warning',
    11: 'primary',
    12: 'default',
  },
};

/** Nothing for a code without a colour. */
export const tagStatusOf = (family: StatusFamily, code: number | undefined): TagStatus | undefined =>
  code === undefined ? undefined : TagConfigMap[family][code];

const NOT_REWARDED = 1;

function incentiveTags({activityProjectInfoVo}: ProjectRecord): TagItem[] {
  const {
    activityStatus = '',
    activityStatusCode: status,
    activityRewardStatus = '',
    activityRewardStatusCode: reward,
    activityGroupName,
  } = activityProjectInfoVo ?? {};
  return [
    ...(status ? [{status: tagStatusOf('incentiveStatus', status), label: activityStatus}] : []),
    ...(reward && reward > NOT_REWARDED
      ? [{status: tagStatusOf('incentiveRewardStatus', reward), label: activityRewardStatus}]
      : []),
    ...(activityGroupName ? [{status: 'default' as const, label: activityGroupName}] : []),
  ];
}

type Shown = {showCategoryLabel?: boolean; showSpecialName?: boolean};

/** The tags below a project's name, in this order. Tags without a label aren't shown. */
export function projectTags(
  project: ProjectRecord,
  enums: EnumLists,
  {showCategoryLabel = true, showSpecialName = true}: Shown = {},
): readonly TagItem[] {
  const {category, showStatus, promotionStage, promotionProduct} = project;
  if (category === PROJECT_CATEGORY.INCENTIVE) return incentiveTags(project);

  const labelOf = (type: keyof typeof settings.enumTypes, code: unknown) => enumLabel(enums[type], code);
  const state = {
    status: tagStatusOf('projectStatus', showStatus),
    label: labelOf('PROJECT_SHOW_STATUS', showStatus),
  };
  const plain = (label: string): TagItem => ({status: 'default', label});
  const marked = (label: string): TagItem => ({status: 'warning', label});

  if (category === PROJECT_CATEGORY.PRODUCT_PROMOTION) {
    const stage: TagItem = {
      status: 'primary',
      prefixIcon: ProductStageMap[promotionStage ?? 0],
      label: labelOf('PROMOTION_STAGE', promotionStage),
    };
    return [...(promotionStage ? [stage] : []), state, plain(labelOf('PROMOTION_PRODUCT', promotionProduct))];
  }

  const {activityType, specialTag, specialName, markFlag, tag} = project;
  return [
    state,
    ...(showCategoryLabel ? [marked(PROJECT_CATEGORY_KEY_MAP[category]?.label ?? '')] : []),
    ...(markFlag ? [marked('已关注')] : []),
    ...(category === PROJECT_CATEGORY.CULTIVATE && activityType
      ? [plain(labelOf('CULTIVATE_TYPE', activityType))]
      : []),
    ...(category === PROJECT_CATEGORY.SPECIAL_PROJECT && specialTag
      ? [plain(labelOf('SPECIAL_TAG', specialTag))]
      : []),
    ...(specialName && showSpecialName ? [plain(specialName)] : []),
    ...(tag ?? []).map(marked),
  ];
}
