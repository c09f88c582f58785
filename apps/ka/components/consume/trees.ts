import {DepartmentNodeType, type DeptNode} from '@library/shared/org';
import type {IndustryItem} from './api';

const TITLE_LENGTH = 14;

/** The end of a long path of departments, which tells them apart. */
export const getDepartmentTitle = (text = ''): string =>
  text.length > TITLE_LENGTH ? `...${text.slice(-TITLE_LENGTH)}` : text;

/** Two levels, of which the second may be missing, in the form of departments, whose sheet shows them. */
export const formatIndustryTree = (items: readonly IndustryItem[]): readonly DeptNode[] =>
  items.map(({name, code, children}) => ({
    label: name,
    value: code,
    type: children?.length ? DepartmentNodeType.nomaral : DepartmentNodeType.lastDepartment,
    ...(children?.length && {
      children: formatIndustryTree(children.map(child => ({...child, children: null}))),
    }),
  }));
