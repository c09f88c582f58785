import {IMAGE_MODE_VIDEO_LARGE, IMAGE_MODE_VIDEO_VERTICAL} from '../model';
import {ALL} from './options';

/** A province with its cities. The first city stands for the whole province, and has its value. */
export type Region = {
  readonly label: string;
  readonly value: string;
  readonly children?: readonly Region[] | null;
};

/** The filters chosen above a list of cases. */
export type CaseFilterConfig = {
  readonly city: {readonly name: string; readonly value: readonly string[]};
  readonly sort: {readonly name: string; readonly value: number};
  readonly filter: {
    /** Lists of codes, [-1] for all. */
    readonly caseType: readonly number[];
    readonly caseStyle: readonly number[];
    readonly adLandingType: readonly number[];
    readonly externalAction: readonly number[];
    readonly precision: number;
  };
  readonly biz: {readonly name: string; readonly value: number | string};
};

export const initialFilterConfig: CaseFilterConfig = {
  city: {name: '全国', value: ['all']},
  sort: {name: '默认排序', value: 0},
  filter: {
    caseType: [ALL],
    caseStyle: [IMAGE_MODE_VIDEO_LARGE, IMAGE_MODE_VIDEO_VERTICAL],
    adLandingType: [ALL],
    externalAction: [ALL],
    precision: 80,
  },
  biz: {name: '全部行业', value: 'all'},
};
