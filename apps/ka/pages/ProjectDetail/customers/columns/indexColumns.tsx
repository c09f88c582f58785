/*
 * Turns a project's configured figures into table columns. `getShowIndex` first drops those that
 * don't belong in a list, then `getIndexColumns` makes a column for each of the rest and merges
 * the amount and cost of packages into one. The cells look up their figure in the row's
 * `indexItemList` when they render, so a row that lacks it shows `DEFAULT_TEXT`. `sortable` and
 * `writeFigure` also serve the columns of incentive metrics.
 */
import {listOf} from '@library/shared/http';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import {renderIndexData} from '../../../../projects/model/indexValue';
import {DEFAULT_TEXT} from '../../../../projects/constants';
import {isValidValue} from '../../../../text/values';
import {type CustomerColumn, textColumn} from './cells';
import {WithMerchantInfo} from './WithMerchantInfo';

/** The first press on a header puts the highest values first. */
export const sortable = {sortabled: true, sortDirections: ['descend', 'ascend', '']} as const;

export const writeFigure = (value: unknown, formatType: number | undefined) =>
  isValidValue(value) ? renderIndexData(value, formatType) : DEFAULT_TEXT;

/** The figures that lists show. Some apply only to customers who have enrolled, or only to those who haven't. */
export const getShowIndex = (
  indexList: readonly ProjectIndexItem[],
  displayCustomerType?: number,
): readonly ProjectIndexItem[] =>
  indexList.filter(({singleSubIndexType, mainIndexConfig}) => {
    // An absent list means the same as an empty one: no limit on whom the figure is shown for.
    const shownFor = mainIndexConfig.displayCustomerType ?? [];
    return (
      (mainIndexConfig.singleSubIndexConfig ?? []).some(
        ({subIndexType}) => subIndexType === singleSubIndexType,
      ) &&
      (shownFor.length === 0 || displayCustomerType === undefined || shownFor.includes(displayCustomerType))
    );
  });

const AMOUNT = 'merchantAmountIndex';
const COST = 'merchantCostIndex';
const ofPackages: readonly string[] = [AMOUNT, COST];

const merchantColumn = (landSpaceScreen: boolean): CustomerColumn => ({
  key: '$$merchantInfo',
  title: '招商包信息',
  width: 200,
  render(_value, {indexItemList, extraIndexItemList}) {
    // Undefined when the row lacks the figure; `WithMerchantInfo` accepts that, since it takes
    // both as unknown.
    const figure = (key: string) => indexItemList?.find(({indexKey}) => indexKey === key)?.value;
    const list = extraIndexItemList?.find(({key}) => key === 'merchantList')?.value;
    return (
      <WithMerchantInfo
        landSpaceScreen={landSpaceScreen}
        amount={figure(AMOUNT)}
        cost={figure(COST)}
        merchantList={listOf<unknown>(list).filter(one => typeof one === 'string')}
      />
    );
  },
});

type ShownIndexes = {
  selectIndexList: readonly ProjectIndexItem[];
  displayCustomerItemType?: number | undefined;
};

/** A column for each figure. Those about packages stand together, in the place of the first one. */
export function getIndexColumns(
  {selectIndexList, displayCustomerItemType}: ShownIndexes,
  landSpaceScreen = false,
): readonly CustomerColumn[] {
  const shown = getShowIndex(selectIndexList, displayCustomerItemType);
  // Searched among the shown figures, so a hidden amount can't claim the place when the cost is
  // still visible.
  const firstOfPackages = shown.find(({indexKey}) => ofPackages.includes(indexKey));
  return shown.flatMap(index => {
    // Compares the object itself, not its key, so just one entry yields the merged column even if
    // a key occurs twice.
    if (index === firstOfPackages) return merchantColumn(landSpaceScreen);
    // An empty list makes `flatMap` leave the entry out.
    if (ofPackages.includes(index.indexKey)) return [];
    const {indexId, rowKey, name, formatType, listSupportSort} = index;
    // The title and format come from the project, the value from the row, matched by `indexId`.
    const column = textColumn({title: name, key: rowKey, width: 80}, (_value, {indexItemList}) =>
      writeFigure(indexItemList?.find(item => item.indexId === indexId)?.value, formatType),
    );
    // Spreading a false or missing flag adds nothing, which leaves the column without sorting.
    return {...column, ...(listSupportSort && sortable)};
  });
}
