/*
 * Turns the project's figures, tags and filter into named explanations for the data dialogs. One
 * function covers the columns on show and skips figures without a note; the other covers each
 * distinct figure of the project, and puts a salon's audience in front.
 */
import {type EnumLists, enumLabel} from '@library/shared/enums';
import {PROJECT_CATEGORY} from '../../../../projects/constants';
import type {CustomerFilterValue} from '../../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import type {ProjectDetailInfo} from '../../../../projects/record';
import {getLastLevelDeptName} from '../../../../text/values';
import type {DataNote} from '../columns/incentiveColumns';
import {getShowIndex} from '../columns/indexColumns';

/** The notes on the figures that the table shows. */
export const notesOfColumns = (
  indexList: readonly ProjectIndexItem[],
  displayCustomerType: number | undefined,
): DataNote[] =>
  getShowIndex(indexList, displayCustomerType).flatMap(({name, questionMark}) =>
    questionMark ? [{name, questionMark}] : [],
  );

type Codes = readonly (number | string)[] | null | undefined;

/**
 * Leaves out empty parts, so a missing label list causes no stray separator: '美妆个护', '头部,腰部' and
 * '' give '美妆个护 x 头部,腰部'.
 */
const describe = (...parts: readonly string[]) => parts.filter(part => part !== '').join(' x ');

export type AllNotesOptions = {
  detailInfo: ProjectDetailInfo;
  indexList: readonly ProjectIndexItem[];
  filterValue: Pick<CustomerFilterValue, 'customerType' | 'customerLevel'>;
  /** The names of all levels, with "-" between them. */
  fullDeptName: string | undefined;
  planningEnums: EnumLists;
};

/** For a salon its target customers and those they are compared with, then all figures of the project. */
export function allNotes({
  detailInfo,
  indexList,
  filterValue,
  fullDeptName,
  planningEnums,
}: AllNotesOptions): DataNote[] {
  // Missing codes and an empty list both give an empty string, which `describe` then drops.
  const labels = (type: string, codes: Codes) =>
    (codes ?? []).map(code => enumLabel(planningEnums[type], code)).join(',');
  const target = describe(
    labels('CONSUME_GOODS_INDUSTRY_TAG', detailInfo.industryTagList),
    labels('CUSTOMER_LEVEL', detailInfo.customerLevel),
    labels('CUSTOMER_TYPE', detailInfo.customerType),
  );
  // Built from the user's filter, whereas `target` comes from the project. With neither a
  // department nor filters it is empty, and the comparison note is left out.
  const market = describe(
    getLastLevelDeptName(fullDeptName),
    labels('CUSTOMER_TYPE', filterValue.customerType),
    labels('CUSTOMER_LEVEL', filterValue.customerLevel),
  );
  const ofSalon = [
    {name: '目标客户', questionMark: target},
    ...(market ? [{name: '当前大盘', questionMark: `${market}下的目标客户中，未参加本次活动的客户`}] : []),
  ];
  // The first figure with a key wins, and the map keeps the order of the list. Given `cost`,
  // `cost` and `active`, the result has two notes, the first with the text of the first `cost`. A
  // figure without a note gets an empty text here.
  const byKey = new Map<string, DataNote>();
  for (const {indexKey, name, questionMark = ''} of indexList) {
    if (!byKey.has(indexKey)) byKey.set(indexKey, {name, questionMark});
  }
  return [...(detailInfo.category === PROJECT_CATEGORY.CULTIVATE ? ofSalon : []), ...byKey.values()];
}
