/*
 * Builds the column descriptions of the customer table on one base, `textColumn`, which wraps what
 * a `write` callback returns in a text. The callback gets the column's value and the whole row, so
 * a cell can draw on fields besides its own key. The special columns supply just that callback and
 * write `DEFAULT_TEXT` where their value isn't valid.
 */
import type {SystemEnumItem} from '@library/shared/enums';
import type {ReactNode} from 'react';
import {colors, fonts, type TableColumn, Text} from 'vantel';
import {DEFAULT_TEXT} from '../../../../projects/constants';
import type {ProjectCustomerRow} from '../../../../projects/model/customerRow';
import {getEnumLabel} from '../../../../text/enums';
import {isValidValue} from '../../../../text/values';

export type CustomerColumn = TableColumn<ProjectCustomerRow>;

export const cellText = {color: colors.grey_11, ...fonts.h7} as const;

type Described = {title: string; key: string; width?: number | undefined};

/** Two lines at most; "--" for what isn't known. */
export const textColumn = (
  {title, key, width = 100}: Described,
  write: (value: unknown, row: ProjectCustomerRow) => ReactNode,
): CustomerColumn => ({
  title,
  key,
  width,
  // Keeps an amount and its unit on one line.
  style: {paddingHorizontal: 6},
  render: (value, row) => (
    <Text style={cellText} numberOfLines={2} ellipsizeMode="tail">
      {write(value, row)}
    </Text>
  ),
});

const orMissing = (value: unknown) => (isValidValue(value) ? (value as ReactNode) : DEFAULT_TEXT);

export const getCommonColConfig = (column: Described) => textColumn(column, orMissing);

/**
 * A valid code that `enums` doesn't list gives an empty cell rather than "--", which is kept for
 * rows without a code.
 */
export const getEnumColConfig = ({
  enums,
  ...column
}: Described & {enums: readonly SystemEnumItem[] | undefined}) =>
  textColumn(column, value =>
    isValidValue(value) ? getEnumLabel(enums, value as number | string) : DEFAULT_TEXT,
  );

/**
 * `industryTagDesc` decides whether there is anything to show, even though the finer name wins:
 * "护肤" without "美妆" gives "--".
 */
export const getIndustryCol = () =>
  textColumn({title: '行业类目', key: 'industryTagDesc'}, (industry, {secondIndustryTagDesc}) =>
    isValidValue(industry) ? secondIndustryTagDesc || String(industry) : DEFAULT_TEXT,
  );

/**
 * The id decides here: a name alone gives "--", an id alone gives "(7)".
 */
export const getSaleNameCol = () =>
  textColumn({title: '销售姓名(ID)', key: 'customerSale'}, (_sale, {customerSale}) =>
    isValidValue(customerSale?.employeeId)
      ? `${customerSale?.employeeName ?? ''}(${customerSale?.employeeId})`
      : DEFAULT_TEXT,
  );

/** All salespeople share the first levels, which say nothing. */
const SHARED_LEVELS = 2;

export const getSaleDeptName = () =>
  textColumn({title: '销售部门', key: 'customerSaleDepartmentName'}, (_name, {customerSale}) => {
    // "甲-乙-丙-丁" has four levels and becomes "丙-丁". With two levels or fewer nothing is cut, or
    // "甲-乙" would end up empty.
    const levels = (customerSale?.departmentName ?? '').split('-');
    return orMissing(levels.slice(levels.length > SHARED_LEVELS ? SHARED_LEVELS : 0).join('-'));
  });
