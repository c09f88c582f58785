import type {IndustryItem} from './api';
import type {Option} from './model';

const TITLE_LENGTH = 14;

/** The end of a long path of departments, which tells them apart. */
export const getDepartmentTitle = (text = ''): string =>
  text.length > TITLE_LENGTH ? `...${text.slice(-TITLE_LENGTH)}` : text;

/** Two levels, of which the second may be missing. */
export const formatIndustryTree = (items: readonly IndustryItem[]): readonly Option[] =>
  items.map(({name, code, children}) => ({
    label: name,
    value: code,
    ...(children?.length && {children: children.map(child => ({label: child.name, value: child.code}))}),
  }));
