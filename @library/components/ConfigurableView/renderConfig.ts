import {HOME_PAGE_HEADER_AUTH_CODES} from '@library/common/constants/homePage';
import type {ComponentMap} from '@library/core/embedManager';
import type {ConfigurableCardItem, ConfigurableViewConfig} from './types';

export const departmentPickerCodes = [
  'dataBoard_consumeBoard',
  'dataBoard_achievementBoard',
  'achievementBoard_dataBoard',
] as const;

/** Whether a card shows the figures of the chosen department. */
export const isDependenceDeptPicker = (code: string) =>
  (departmentPickerCodes as readonly string[]).includes(code) ||
  code.startsWith('dataBoard_with_dept_picker_');

type Surroundings = {
  isAuditorRole: boolean;
  currentName: string;
  /** The parts of the header that the home page's layout allows. */
  authCodes: readonly string[];
};

export type RenderConfig = {
  cards: readonly ConfigurableCardItem[];
  /** The index of the card above which the department picker stands; -1 if it isn't in this area. */
  pickerAt: number;
  /** The button for the area's settings. `isFirst` if there is no card yet. */
  edit: {show: boolean; title: string; isFirst: boolean};
};

/** The parts of an area: the cards that are lent, and what stands between them. */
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
  // True if there is only the invisible card.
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
