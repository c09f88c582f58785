import {HOME_PAGE_HEADER_AUTH_CODES} from '@library/common/constants/homePage';
import type {ComponentMap} from '@library/core/embedManager';
import type {ConfigurableCardItem, ConfigurableViewConfig} from './types';

export const departmentPickerCodes = [
  'dataBoard_consumeBoard',
  'dataBoard_achievementBoard',
  'achievementBoard_dataBoard',
] as const;

/** Whether a card shows the figures of the department that is chosen. */
export const isDependenceDeptPicker = (code: string) =>
  (departmentPickerCodes as readonly string[]).includes(code) ||
  code.startsWith('dataBoard_with_dept_picker_');

type Surroundings = {
  isAuditorRole: boolean;
  currentName: string;
  /** What the home page's layout grants to its header. */
  authCodes: readonly string[];
};

export type RenderConfig = {
  cards: readonly ConfigurableCardItem[];
  /** The card above which the choice of department stands; -1: it doesn't stand here. */
  pickerAt: number;
  /** The way to the area's settings; `isFirst` when there is no card yet. */
  edit: {show: boolean; title: string; isFirst: boolean};
};

/** What an area draws: the cards that somebody lends, and what stands between them. */
export function getRenderConfig(
  config: ConfigurableViewConfig | undefined,
  components: ComponentMap,
  {isAuditorRole, currentName, authCodes}: Surroundings,
): RenderConfig {
  const lent = (config?.components ?? []).filter(({code}) => Object.hasOwn(components, code));
  const cards = isAuditorRole ? lent.filter(({code}) => !isDependenceDeptPicker(code)) : lent;
  const isPickerHere =
    !isAuditorRole &&
    currentName === 'HomePage' &&
    !authCodes.includes(HOME_PAGE_HEADER_AUTH_CODES.departmentPicker);
  // Only the card that nobody sees.
  const isFirst = cards.every(({order}) => order === -1);
  const name = config?.name ?? '';
  const {show, title, emptyTitle} = config?.editConfig ?? {};
  const text = isFirst ? emptyTitle || `添加${name}卡片` : title || `自定义${name}卡片`;
  return {
    cards,
    pickerAt: isPickerHere ? cards.findIndex(({code}) => isDependenceDeptPicker(code)) : -1,
    edit: {show: !!show && !isAuditorRole, title: text, isFirst},
  };
}
