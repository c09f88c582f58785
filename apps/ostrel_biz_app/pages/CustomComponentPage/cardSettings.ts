import {fetchCaller, listOf} from '@library/common/http';
import {pageInstance} from '@library/common/session';
import type {ConfigurableCardItem} from '@library/components/ConfigurableView';
import {Platform} from 'react-native';
import {USER_GET_CUSTOM_COMPONENT_CONFIG, USER_SAVE_CUSTOM_COMPONENT_CONFIG} from '../../api/paths';

export type Cards = readonly ConfigurableCardItem[];

/** The user's cards in an area, and the cards with which everybody starts. */
export type CustomComponentConfig = {employeeConfig: Cards; defaultConfig: Cards};

export type CardLists = {showList: Cards; hideList: Cards};

/** The cards that the user can move or hide. Those with an `order` of 0 stand fixed above the area. */
export function getListFromConfig(list: Cards): CardLists {
  const movable = list.filter(({order}) => order > 0);
  return {
    showList: movable.filter(({show}) => show === true),
    hideList: movable.filter(({show}) => show !== true),
  };
}

/** The cards to save: first the fixed ones, then the shown and the hidden ones, numbered through. */
export const toComponentList = (employeeConfig: Cards, {showList, hideList}: CardLists): Cards => [
  ...employeeConfig.filter(({order}) => order === 0),
  ...[...showList, ...hideList].map((card, at) => ({
    ...card,
    show: at < showList.length,
    order: at + 1,
  })),
];

type ModuleId = number | string;

export const cardSettingsApi = {
  async read(moduleId: ModuleId): Promise<CustomComponentConfig> {
    const {reqParams} = pageInstance.getHomePageLayout();
    const config = await fetchCaller.get(USER_GET_CUSTOM_COMPONENT_CONFIG, {
      params: {moduleId, ...reqParams},
    });
    return {
      employeeConfig: listOf(config?.employeeConfig),
      defaultConfig: listOf(config?.defaultConfig),
    };
  },
  save: (moduleId: ModuleId, componentList: Cards) =>
    fetchCaller.post<void>(
      USER_SAVE_CUSTOM_COMPONENT_CONFIG,
      {moduleId, componentList},
      {headers: {'x-platform': Platform.OS}},
    ),
};
